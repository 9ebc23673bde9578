/*
 * Sums up a finished run in eight tiles, with a button that hands saving to `onSave` and a closing
 * line on reusable value and process loss. The figures are ready in `plan.totals`; here they are
 * only formatted and given a colour.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { FigureTile } from '@/components/ui/figure-tile';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import type { BarPlan } from '@/lib/tools/bar-run';

/** What a run buys, uses and wastes in all. */
export function PlanTotals({ plan, onSave }: { plan: BarPlan; onSave: () => unknown }) {
  const colors = useColors();
  const { measure, money } = useFormats();
  const { totals, totalBars } = plan;
  // The tiles show metres with two decimals, 12.5 as "12.50m". The closing line uses `measure`
  // instead, which takes centimetres, hence its factor of 100.
  const meters = (length: number) => `${length.toFixed(2)}m`;
  // Value, label and colour, in the order drawn. The label is also the React key, so no two may be
  // alike; `as const` keeps each entry a fixed triple for the destructuring below.
  const figures = [
    [String(totalBars), uiText('Barras Total'), colors.primary],
    [`${totals.efficiencyPercent.toFixed(1)}%`, 'Eficiencia', colors.success],
    [meters(totals.totalPurchased), uiText('Material comprado'), colors.primary],
    [meters(totals.totalUsed), uiText('Material utilizado'), colors.success],
    [meters(totals.reusableLength), uiText('Retazo reutilizable'), colors.primary],
    [meters(totals.realWaste), uiText('Desperdicio real'), colors.error],
    [money(totals.realWasteCost), uiText('Costo desperdicio'), colors.warning],
    [money(totals.totalPurchasedCost), uiText('Valor comprado'), colors.success],
  ] as const;
  return (
    <View className="gap-4 pb-3 pt-6">
      <Button kind="success" icon="picture-as-pdf" label={uiText('Guardar PDF')} onPress={onSave} />
      <AppText look="title" role="heading">
        {uiText('Resultado General')}
      </AppText>
      <View className="flex-row flex-wrap gap-2">
        {figures.map(([value, label, color]) => (
          <FigureTile key={label} value={value} label={label} color={color} className="min-w-[45%] flex-1 px-2" />
        ))}
      </View>
      <AppText look="caption" tone="muted" className="text-center">
        {`Valor reutilizable: ${money(totals.reusableValue)} · Pérdida de proceso separada: ${measure(totals.cutLoss * 100)}${uiText(' por cortes + ')}${measure(totals.headTrimLoss * 100)}${uiText(' por despunte.')}`}
      </AppText>
    </View>
  );
}
