/*
 * Shows how the bars of one profile are cut: a folding card with purchase, use and cost on top and
 * one block per bar below. The optimizer supplies the bars, and the insights supply efficiency,
 * reusable length and cost. A negative leftover is the sign of a cut that is too long, and it
 * decides both whether the card starts open and whether a bar shows an alert in place of its
 * leftover.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { FoldingCard } from '@/components/ui/folding-card';
import { useFormats } from '@/components/ui/use-formats';
import type { OptimizedBar, ProfileBarInsights } from '@/lib/engine/bars/bar-types';
import { FRAME_LINES, HEAD_TRIM } from '@/lib/engine/bars/bars';
import { overlongCutMessage } from '@/lib/engine/bars/overlong-cut';
import { uiText } from '@/lib/localization/ui-text';
import { finishLabel } from '@/lib/quote/labels';

/** The bars of one profile with the cuts of each. */
export function ProfileBarsCard({ row }: { row: ProfileBarInsights }) {
  const { measure, money } = useFormats();
  const { perfil, color, sourceProfileCategory, optimizer, insights } = row;
  // The category is added in brackets when the row has one, which keeps apart rows that share a
  // profile name.
  const profile = sourceProfileCategory ? `${perfil} (${FRAME_LINES[sourceProfileCategory]})` : perfil;
  // A cut that no bar can give must be seen before the quotation is sent.
  const [open, setOpen] = useState(optimizer.barras.some(hasOverlongCut));
  // The totals of the row are in metres, but `measure` expects centimetres: 5.8 becomes 580. Cuts
  // and leftovers of a bar are already in centimetres and go to `measure` directly.
  const meters = (length: number) => measure(length * 100);
  // The check for overlong cuts only sets the first value of `open`; from then on the toggle alone
  // changes it, so a user can fold a card with an alert.
  return (
    <FoldingCard
      title={color ? `${profile} · ${finishLabel(color)}` : profile}
      summary={`${optimizer.totalBarras}${uiText(' barra(s) · ')}${insights.efficiencyPercent.toFixed(1)}${uiText('% · retazo ')}${meters(insights.reusableLength)}`}
      open={open}
      onToggle={() => setOpen(!open)}
    >
      <View className="flex-row gap-3">
        <Figure label={uiText('Comprado: ')} value={meters(insights.totalPurchased)} />
        <Figure label={uiText('Usado: ')} value={meters(optimizer.totalUtilizado)} />
        <Figure label={uiText('Costo de barras: ')} value={money(insights.totalPurchasedCost)} />
      </View>
      {optimizer.barras.map((bar, index) => (
        <Bar key={bar.barraIndex} bar={bar} number={index + 1} row={row} />
      ))}
    </FoldingCard>
  );
}

/**
 * Zero is not overlong: it means that the cuts use the bar up exactly.
 */
const hasOverlongCut = ({ sobrante }: OptimizedBar): boolean => sobrante < 0;

const Figure = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-1">
    <AppText look="caption" tone="muted">
      {label}
    </AppText>
    <AppText look="label">{value}</AppText>
  </View>
);

interface BarProps {
  bar: OptimizedBar;
  number: number;
  row: ProfileBarInsights;
}

/**
 * The bar brings its cuts and leftover, while `row` brings what its bars have in common: profile
 * name, bar length and reuse threshold.
 */
function Bar({ bar, number, row }: BarProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const { cortes, sobrante } = bar;
  // The limit itself counts as reusable: with a threshold of 50, a leftover of 50 is "Retazo" and
  // 49.9 is waste.
  const isReusable = sobrante >= row.reusableThresholdCm;
  // An overlong bar shows no leftover, since a negative length would mean nothing to the user. Its
  // alert names the longest cut and the usable length, which is the bar length less the trim at
  // its head.
  return (
    <View className="gap-0.5 border-t border-border pt-2">
      <View className="flex-row justify-between gap-3">
        <AppText look="label">{`${t('optimizer.bar')} ${number}`}</AppText>
        {hasOverlongCut(bar) ? null : (
          <AppText look="label" tone={isReusable ? 'success' : 'error'}>
            {`${isReusable ? uiText('Retazo') : t('optimizer.waste')}: ${measure(sobrante)}`}
          </AppText>
        )}
      </View>
      <AppText look="caption" tone="muted">
        {`${uiText('Cortes: ')}${cortes.map(measure).join(' + ')}`}
      </AppText>
      {hasOverlongCut(bar) ? (
        <AppText look="caption" tone="error" role="alert">
          {overlongCutMessage(row.perfil, Math.max(...cortes), row.barLengthCm - HEAD_TRIM)}
        </AppText>
      ) : null}
    </View>
  );
}
