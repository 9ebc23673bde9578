import { panelsFillDoor, panelsFillWindow } from '@/components/quote/measures/panel-texts';
import { MeasurementField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { CompositeDesignTypeOption, CompositeMeasures, FixedSize } from '@/lib/quote-design/composite-design';

interface FixedPanelSizesProps {
  design: CompositeDesignTypeOption;
  measures: CompositeMeasures;
  /** The side of the opening that the panels fill. */
  fullSide: 'width' | 'height' | null;
  onChange: (size: FixedSize, length: number | null) => void;
  onEditingChange: (editing: boolean) => void;
}

export function FixedPanelSizes({ design, measures, fullSide, onChange, onEditingChange }: FixedPanelSizesProps) {
  const labels: Record<FixedSize, string> = {
    altoFijo: `${uiText('Alto del fijo ')}${design.sizes.includes('altoFijoInferior') ? 'superior' : ''}`,
    altoFijoInferior: uiText('Alto del fijo inferior'),
    anchoFijo: uiText('Ancho del panel fijo'),
  };
  const errorOf = (size: FixedSize): string | undefined => {
    if (!fullSide || size !== (fullSide === 'width' ? 'anchoFijo' : 'altoFijo')) return undefined;
    return design.isWindow ? panelsFillWindow() : panelsFillDoor(fullSide);
  };
  return (
    <SectionCard>
      {design.sizes.map((size) => (
        <MeasurementField
          key={size}
          label={labels[size]}
          valueCm={measures[size]}
          onValueCmChange={(length) => onChange(size, length)}
          onEditingChange={onEditingChange}
          error={errorOf(size)}
        />
      ))}
    </SectionCard>
  );
}
