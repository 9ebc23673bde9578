/*
 * Shows the result of the bar optimisation as tiles, an explanation of each tile, the process
 * losses and one card per profile. The totals are derived from the rows at each drawing, and one
 * list of figures feeds both the tiles and the help, so the two keep the same terms and order. The
 * section is memoised: it is drawn again for new props, by reference, or when a hook or its own
 * state changes.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { FigureTile } from '@/components/ui/figure-tile';
import { FoldingCard } from '@/components/ui/folding-card';
import { Icon } from '@/components/ui/icon';
import { SectionCard } from '@/components/ui/section-card';
import type { ThemeToken } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import type { ProfileBarInsights } from '@/lib/engine/bars/bar-types';
import type { ManualAccessoryBar } from '@/lib/engine/cost-types';
import { uiText } from '@/lib/localization/ui-text';
import { optimizerTotals } from '@/lib/summary/optimizer-totals';
import { ProfileBarsCard } from './profile-bars-card';

interface BarOptimizationSectionProps {
  /**
   * One entry per card at the bottom, and the source of all totals. `key` has to be unique among
   * them.
   */
  rows: ProfileBarInsights[];
  /** Bars that the optimised profiles need. */
  barCount: number;
  /** Whole bars that the user added for a door's accessories. */
  accessoryBars: ManualAccessoryBar[];
}

/** Which bars to buy for the current piece, and what is left of them. */
export const BarOptimizationSection = memo(function BarOptimizationSection({
  rows,
  barCount,
  accessoryBars,
}: BarOptimizationSectionProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  const colors = useColors();
  // Local state, so the help is folded again whenever the section is mounted anew.
  const [optimizerHelpOpen, setOptimizerHelpOpen] = useState(false);
  const totals = optimizerTotals(rows);
  // Accessory bars count in the number to buy: with 5 optimised bars and accessory entries of 2
  // and 1, the tile shows 8. They don't enter `totals`, which is made from the rows alone.
  const figures = useFigures(totals, barCount + accessoryBars.reduce((sum, { quantity }) => sum + quantity, 0));
  // Shown as a sum and then separately, below the tiles: a trim of 0.5 m and cuts of 0.25 m read
  // as 0.75 m in all.
  const { headTrimLoss, cutLoss } = totals;
  // The totals are in metres, while `measure` takes centimetres: 1.5 becomes 150 before it is
  // formatted.
  const meters = (length: number) => measure(length * 100);
  return (
    <SectionCard
      title={t('optimizer.title')}
      description={`${uiText('Barra completa y retazo reutilizable desde ')}${measure(30)}.`}
      aside={<Icon name="content-cut" color={colors.primary} />}
    >
      <View className="flex-row flex-wrap gap-2">
        {figures.map(({ term, value, tone }) => (
          // Two beside each other on a phone, three where there is room.
          <FigureTile
            key={term}
            value={value}
            label={term}
            color={colors[tone]}
            className="min-w-[138px] flex-1 basis-[30%] px-2"
          />
        ))}
      </View>
      {accessoryBars.length > 0 ? <AccessoryBars bars={accessoryBars} /> : null}
      <FoldingCard
        icon="help-outline"
        title={uiText('¿Qué significa cada resultado?')}
        open={optimizerHelpOpen}
        onToggle={() => setOptimizerHelpOpen(!optimizerHelpOpen)}
      >
        {figures.map(({ term, meaning }) => (
          <View key={term} className="gap-0.5">
            <AppText look="label">{term}</AppText>
            <AppText look="caption">{meaning}</AppText>
          </View>
        ))}
      </FoldingCard>
      <AppText look="caption" tone="muted">
        {`${uiText('Pérdida de proceso separada: ')}${meters(headTrimLoss + cutLoss)}${uiText(' — despunte ')}${meters(headTrimLoss)}${uiText(' + cortes ')}${meters(cutLoss)}.`}
      </AppText>
      {rows.map((row) => (
        <ProfileBarsCard key={row.key} row={row} />
      ))}
    </SectionCard>
  );
});

/**
 * One result, ready to draw. Numbers are formatted before they get here, so the section does no
 * rounding of its own.
 */
interface Figure {
  /**
   * Already translated. It is also the React key in the tiles and in the help, so two figures must
   * not share a term.
   */
  term: string;
  /**
   * Appears in the folding help, not on the tile.
   */
  meaning: string;
  value: string;
  /**
   * A name from the theme, looked up in the current colours when the tile is drawn, so the figure
   * holds no colour value.
   */
  tone: ThemeToken;
}

/**
 * A hook, because the texts and formats come from other hooks; it has to be called
 * unconditionally. `barsToBuy` comes in separately as it includes the accessory bars.
 */
function useFigures(totals: ReturnType<typeof optimizerTotals>, barsToBuy: number): Figure[] {
  const { t } = useLocalization();
  const { measure, money } = useFormats();
  const meters = (length: number) => measure(length * 100);
  // The order here is the order on the screen. The percentage is expected on a scale to 100 and
  // gets one decimal: 87.46 reads as 87.5%. Lengths go through `meters` and costs through `money`,
  // so both follow the user's formats.
  return [
    {
      term: uiText('Barras necesarias'),
      meaning: uiText('Cantidad de barras comerciales que se deben comprar para ejecutar los cortes.'),
      value: String(barsToBuy),
      tone: 'primary',
    },
    {
      term: uiText('Aprovechamiento de compra'),
      meaning: uiText('Porcentaje de la longitud comprada que termina dentro de las piezas cortadas.'),
      value: `${totals.efficiencyPercent.toFixed(1)}%`,
      tone: 'success',
    },
    {
      term: uiText('Longitud total comprada'),
      meaning: uiText('Suma de la longitud completa de todas las barras necesarias.'),
      value: meters(totals.totalPurchased),
      tone: 'warning',
    },
    {
      term: uiText('Longitud usada en cortes'),
      meaning: uiText('Material que queda incorporado físicamente en los perfiles de la pieza.'),
      value: meters(totals.totalUsed),
      tone: 'success',
    },
    {
      term: t('optimizer.remnant'),
      meaning: uiText('Sobrante que supera el mínimo configurado y puede regresar al inventario.'),
      value: meters(totals.reusableLength),
      tone: 'warning',
    },
    {
      term: uiText('Sobrante no reutilizable'),
      meaning: uiText('Resto final que no alcanza el mínimo configurado para conservarse.'),
      value: meters(totals.realWaste),
      tone: 'error',
    },
    {
      term: uiText('Costo del desperdicio'),
      meaning: uiText(
        'Valor proporcional del sobrante no reutilizable; no incluye el retazo que vuelve al inventario.',
      ),
      value: money(totals.realWasteCost),
      tone: 'error',
    },
    {
      term: uiText('Costo de barras compradas'),
      meaning: uiText('Importe total de las barras comerciales requeridas según sus precios configurados.'),
      value: money(totals.totalPurchasedCost),
      tone: 'success',
    },
    {
      term: uiText('Valor estimado del retazo'),
      meaning: uiText('Valor proporcional del material reutilizable que queda disponible para trabajos futuros.'),
      value: money(totals.reusableValue),
      tone: 'warning',
    },
  ];
}

/**
 * Lists the bars added by hand. Rows are keyed by `kind`, so each kind may appear once. The label
 * is translated, while the finish is printed as its id.
 */
function AccessoryBars({ bars }: { bars: ManualAccessoryBar[] }) {
  // The price is per whole bar and is multiplied before it is formatted: 2 bars at 450 show as the
  // amount 900.
  const { money } = useFormats();
  return (
    <View className="gap-2 rounded-xl border border-border p-3">
      <AppText look="label">{uiText('Barras manuales de accesorios')}</AppText>
      <AppText look="caption" tone="muted">
        {uiText('Se contabilizan como barras completas de 6.10 m. La app no calcula ni acomoda sus cortes.')}
      </AppText>
      {bars.map(({ kind, label, finishId, quantity, unitPrice }) => (
        <View key={kind}>
          <AppText look="label">{`${uiText(label)} · ${finishId}`}</AppText>
          <AppText look="label" tone="primary">
            {`${quantity}${uiText(' barra(s) · ')}${money(quantity * unitPrice)}`}
          </AppText>
        </View>
      ))}
    </View>
  );
}
