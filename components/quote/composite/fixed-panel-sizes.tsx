/*
 * Draws a measurement field for each size the chosen design asks for, and marks the one whose
 * panels take up the whole opening. Measures and edits pass straight through to the owner.
 */
import { MeasurementField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import type { CompositeDesignTypeOption, CompositeMeasures, FixedSize } from '@/lib/quote-design/composite-design';
import { sizeLabels, panelsFillOpening } from './fixed-panel-texts';

interface FixedPanelSizesProps {
  design: CompositeDesignTypeOption;
  measures: CompositeMeasures;
  /** The side of the opening that the panels fill. */
  fullSide: 'width' | 'height' | null;
  onChange: (size: FixedSize, length: number | null) => void;
  onEditingChange: (editing: boolean) => void;
}

export function FixedPanelSizes({ design, measures, fullSide, onChange, onEditingChange }: FixedPanelSizesProps) {
  const labels = sizeLabels(design);
  // Anything but width leads to the height here, even null, so the error below tests fullSide
  // first. With height given, altoFijo gets the message and anchoFijo none.
  const isFull = (size: FixedSize) => size === (fullSide === 'width' ? 'anchoFijo' : 'altoFijo');
  return (
    <SectionCard>
      {design.sizes.map((size) => (
        <MeasurementField
          key={size}
          label={labels[size]}
          valueCm={measures[size]}
          onValueCmChange={(length) => onChange(size, length)}
          onEditingChange={onEditingChange}
          error={fullSide && isFull(size) ? panelsFillOpening(design, fullSide) : undefined}
        />
      ))}
    </SectionCard>
  );
}
