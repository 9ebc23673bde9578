/*
 * Shows one measurement field for each pane size that the chosen door design needs, and puts the
 * message about panes that fill the opening under a single one of them. Which fields appear and
 * what they are called both follow from the design, while the lengths and fullSide come from the
 * parent.
 */
import { MeasurementField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import { doorPanelSizes, type DoorPanels, type DoorPanelSize } from '@/lib/quote/door-panels';
import { doorPanelLabels, panelsFillDoor } from './panel-texts';

interface DoorPanelSizesCardProps {
  panels: DoorPanels;
  /** The side of the opening that the panels leave no door in. */
  fullSide: 'width' | 'height' | null;
  onChange: (size: DoorPanelSize, length: number | null) => void;
  onEditingChange: (editing: boolean) => void;
}

/** How large the fixed panes of the chosen design are. */
export function DoorPanelSizesCard({ panels, fullSide, onChange, onEditingChange }: DoorPanelSizesCardProps) {
  // A design without panes yields an empty list, and the whole card is left out rather than shown
  // with a bare title.
  const sizes = doorPanelSizes(panels.design);
  if (sizes.length === 0) return null;
  const labels = doorPanelLabels(panels.design);
  // A full height is blamed on 'altoFijo', a full width on the last size of the design. With
  // fullSide null this still names a field, but the error stays undefined.
  const wrongSize = fullSide === 'height' ? 'altoFijo' : sizes.at(-1);
  return (
    <SectionCard title={uiText('Medidas de Fijos')}>
      {sizes.map((size) => (
        <MeasurementField
          key={size}
          label={labels[size]}
          valueCm={panels.sizes[size]}
          onValueCmChange={(length) => onChange(size, length)}
          onEditingChange={onEditingChange}
          error={fullSide && size === wrongSize ? panelsFillDoor(fullSide) : undefined}
        />
      ))}
    </SectionCard>
  );
}
