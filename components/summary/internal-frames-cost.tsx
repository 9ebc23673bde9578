/*
 * Shows which part of the aluminium and glass costs comes from a door's internal frames, with the
 * number and sizes of their panes. The calculation describes one unit, and counts and costs are
 * scaled by `units` here.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { CostLine } from '@/components/ui/cost-line';
import { useFormats } from '@/components/ui/use-formats';
import type { PieceCalculation } from '@/lib/engine/piece-types';
import { formatMeasurement } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';

interface InternalFramesCostProps {
  calculation: PieceCalculation;
  units: number;
}

/** What the framed lights of a door take of the aluminium and the glass above; it adds nothing to the sum. */
export function InternalFramesCost({ calculation, units }: InternalFramesCostProps) {
  const { money } = useFormats();
  const { measurementPreferences } = useApp().settings;
  // A calculation without frame data falls back to an empty list and zero costs. The empty list
  // then ends the component with nothing rendered.
  const { internalFrameGlassDetails: panes = [], costoPerfilesMarcos = 0, costoVidrioMarcos = 0 } = calculation;
  if (panes.length === 0) return null;
  const measure = (centimeters: number) => formatMeasurement(centimeters, measurementPreferences);
  // Panes are summed over the details first and scaled afterwards: details of 2 and 1 panes in 3
  // units give (2 + 1) × 3 = 9.
  const paneCount = panes.reduce((sum, { cantidad }) => sum + cantidad, 0) * units;
  // One entry per detail and not per pane; a detail of 2 panes in 3 units reads "6 × width ×
  // height · type". Only the count is scaled, never the measures.
  const sizes = panes.map(
    ({ cantidad, ancho, alto, tipo }) => `${cantidad * units} × ${measure(ancho)} × ${measure(alto)} · ${tipo}`,
  );
  return (
    <View className="gap-1 rounded-xl bg-background p-3" testID="internal-frames-cost-summary">
      <AppText look="label">{uiText('Marcos internos')}</AppText>
      <CostLine
        label={uiText('Perfiles y Junquillos · incluidos en aluminio')}
        amount={money(costoPerfilesMarcos * units)}
      />
      <CostLine
        label={`${paneCount}${uiText(' vidrio(s) · incluidos en vidrio')}`}
        amount={money(costoVidrioMarcos * units)}
      />
      <AppText look="caption" tone="muted">
        {sizes.join('  ·  ')}
      </AppText>
    </View>
  );
}
