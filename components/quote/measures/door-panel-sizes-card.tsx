import { MeasurementField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import { doorPanelSizes, type DoorPanels, type DoorPanelSize } from '@/lib/quote/door-panels';

interface DoorPanelSizesCardProps {
  panels: DoorPanels;
  /** The side of the opening that the panels leave no door in. */
  fullSide: 'width' | 'height' | null;
  onChange: (size: DoorPanelSize, length: number | null) => void;
  onEditingChange: (editing: boolean) => void;
}

/** How large the fixed panes of the chosen design are. */
export function DoorPanelSizesCard({ panels, fullSide, onChange, onEditingChange }: DoorPanelSizesCardProps) {
  const sizes = doorPanelSizes(panels.design);
  if (sizes.length === 0) return null;
  const labels: Record<DoorPanelSize, string> = {
    altoFijo: uiText('Alto antepecho'),
    anchoFijo: uiText(sizes.includes('anchoFijoDer') ? 'Ancho fijo izquierdo' : 'Ancho fijo lateral'),
    anchoFijoDer: uiText('Ancho fijo derecho'),
  };
  const lastOfWidth = sizes.at(-1);
  const errorOf = (size: DoorPanelSize) => {
    if (fullSide === 'height' && size === 'altoFijo') {
      return uiText('El antepecho debe medir menos que el alto total de la puerta.');
    }
    if (fullSide === 'width' && size === lastOfWidth) {
      return uiText('Los fijos laterales deben medir menos que el ancho total de la puerta.');
    }
  };
  return (
    <SectionCard title={uiText('Medidas de Fijos')}>
      {sizes.map((size) => (
        <MeasurementField
          key={size}
          label={labels[size]}
          valueCm={panels.sizes[size]}
          onValueCmChange={(length) => onChange(size, length)}
          onEditingChange={onEditingChange}
          error={errorOf(size)}
        />
      ))}
    </SectionCard>
  );
}
