/*
 * Shows a weight that has already been worked out and calculates nothing but the rounding of each
 * figure. The total weight appears only for more than one pane, since it would repeat the tile
 * above; the total area is shown in either case.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { FigureTile } from '@/components/ui/figure-tile';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import type { weighGlass } from '@/lib/tools/glass-weight';

/** The weight of one pane and of all, and how it comes about. */
export function GlassWeightResult({ weight }: { weight: ReturnType<typeof weighGlass> }) {
  const { measure } = useFormats();
  // The factors of the breakdown come with the weight instead of from the typed texts, so they
  // match the result beside them. The 2.5 in that line is plain text, as in the calculator's
  // notice: a change to the factor in the calculation has to be made in both texts, too.
  const { panes, paneArea, paneWeight, totalArea, totalWeight, baseCm, heightCm, thicknessMm } = weight;
  return (
    <SectionCard title="Resultado">
      <View className="flex-row gap-2">
        <FigureTile value={paneArea.toFixed(2)} label={uiText('m² por vidrio')} />
        <FigureTile value={paneWeight.toFixed(2)} label={uiText('kg por vidrio')} accented />
      </View>
      {panes > 1 ? (
        <Line label={`${uiText('Total (')}${panes} vidrios):`} value={`${totalWeight.toFixed(2)} kg`} />
      ) : null}
      <Line label={uiText('Área total:')} value={`${totalArea.toFixed(2)} m²`} />
      <View className="gap-1 rounded-xl bg-background p-3">
        <AppText look="label">{uiText('Desglose del cálculo:')}</AppText>
        <AppText look="caption">
          {`${measure(baseCm)} × ${measure(heightCm)} × ${thicknessMm}mm × 2.5 = ${paneWeight.toFixed(2)} kg`}
        </AppText>
      </View>
    </SectionCard>
  );
}

/**
 * The value arrives as finished text with its unit, so weights and areas share the same row.
 */
const Line = ({ label, value }: { label: string; value: string }) => (
  <View className="flex-row justify-between gap-3">
    <AppText look="label" tone="muted">
      {label}
    </AppText>
    <AppText look="heading">{value}</AppText>
  </View>
);
