/*
 * Turns a plan into one flat run of rows, the head of a profile followed by its bars, and draws
 * either kind through `PlanRow`. Flat rows let a list mount only those in sight. Bar rows carry
 * the plan as well, since its bar length scales the strip and its threshold sets the colour of the
 * remnant.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import type { OptimizedBar } from '@/lib/engine/bars/bar-types';
import { uiText } from '@/lib/localization/ui-text';
import { remnantText, type BarPlan, type BarPlanProfile } from '@/lib/tools/bar-run';

interface ProfileRow {
  /**
   * Built from the profile's place in the plan, not its name, which users type and may repeat. The
   * first profile with bars 1 and 2 gives "0", "0-1" and "0-2".
   */
  key: string;
  profile: BarPlanProfile;
}

interface BarRow extends ProfileRow {
  bar: OptimizedBar;
  plan: BarPlan;
}

/** A row for the head of each profile and for each of its bars: a list draws those in sight. */
export function planRows(plan: BarPlan | null): (ProfileRow | BarRow)[] {
  // Before a run there is no plan, and the list is simply empty.
  if (!plan) return [];
  return plan.profiles.flatMap((profile, index) => [
    { key: String(index), profile },
    ...profile.result.barras.map((bar) => ({ key: `${index}-${bar.barraIndex}`, profile, bar, plan })),
  ]);
}

/**
 * `memo` compares `row` by identity and `planRows` builds new objects on each call, so drawing is
 * spared only while the caller keeps the same array.
 */
export const PlanRow = memo(function PlanRow({ row }: { row: ProfileRow | BarRow }) {
  // The presence of `bar` tells the two kinds apart; a head row must never carry that property.
  return 'bar' in row ? <BarCuts {...row} /> : <ProfileHead profile={row.profile} />;
});

function ProfileHead({ profile: { nombre, finish, result, totals } }: { profile: BarPlanProfile }) {
  const { measure } = useFormats();
  // The totals are in metres and `measure` takes centimetres: 5.8 becomes 580.
  const meters = (length: number) => measure(length * 100);
  return (
    <View className="mt-4 flex-row gap-3 border-t border-border pt-4">
      <View className="flex-1 gap-0.5">
        <AppText look="heading" tone="primary" role="heading">
          {nombre}
        </AppText>
        <AppText look="label">{finish}</AppText>
        <AppText look="caption" tone="muted">
          {`Comprado ${meters(totals.totalPurchased)}${uiText(' · Utilizado ')}${meters(totals.totalUsed)}`}
        </AppText>
        <AppText look="caption" tone="muted">
          {`Reutilizable ${meters(totals.reusableLength)}${uiText(' · Desperdicio ')}${meters(totals.realWaste)}`}
        </AppText>
      </View>
      <AppText look="heading">{`${result.totalBarras} barra${result.totalBarras === 1 ? '' : 's'}`}</AppText>
    </View>
  );
}

function BarCuts({ bar, plan, profile }: BarRow) {
  const { measure } = useFormats();
  // A negative remnant means the cuts need more than the bar holds; the text then gets the alert
  // role.
  const overlong = bar.sobrante < 0;
  // With a threshold of 30, a remnant of 30 counts as reusable and 29.9 doesn't. An overlong bar
  // is an error whatever the threshold.
  const tone = !overlong && bar.sobrante >= plan.thresholdCm ? 'success' : 'error';
  return (
    <View className="gap-1 pt-3">
      <View className="flex-row flex-wrap justify-between gap-x-3">
        <AppText look="label">{`${uiText('Barra ')}${bar.barraIndex}`}</AppText>
        <AppText look="label" tone={tone} className="shrink" role={overlong ? 'alert' : undefined}>
          {remnantText(bar, profile.nombre, plan, measure)}
        </AppText>
      </View>
      <BarStrip cuts={bar.cortes} barLengthCm={plan.barLengthCm} />
      <AppText look="caption" tone="muted">
        {bar.cortes.map(measure).join(' + ')}
      </AppText>
    </View>
  );
}

/** The whole bar; what stays faint is head trim, saw cuts and remnant. */
function BarStrip({ cuts, barLengthCm }: { cuts: readonly number[]; barLengthCm: number }) {
  const colors = useColors();
  const { measure } = useFormats();
  // Each cut takes its share of the bar's length: 150 of 600 gives 25%. Equal cuts can repeat
  // within a bar, so their position is the key. The `40` added to a six-digit hex colour is its
  // alpha, about a quarter opaque. The strip is hidden from screen readers, as the caption under
  // it gives the same lengths in text.
  return (
    <View
      aria-hidden
      className="h-8 flex-row overflow-hidden rounded-md"
      style={{ backgroundColor: `${colors.border}40` }}
    >
      {cuts.map((cut, place) => (
        <View
          key={place}
          className="items-center justify-center overflow-hidden border-r border-background"
          style={{ width: `${(cut / barLengthCm) * 100}%`, backgroundColor: colors.primary }}
        >
          <AppText look="caption" tone="onFill" numberOfLines={1}>
            {measure(cut)}
          </AppText>
        </View>
      ))}
    </View>
  );
}
