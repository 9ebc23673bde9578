import { uiText } from '@/lib/localization/ui-text';
import { doorPanelSizes, type DoorDesign, type DoorPanelSize } from '@/lib/quote/door-panels';
import type { WindowPanelKind } from '@/lib/quote/window-panels';

/** What the fields for fixed panels are called, and what is wrong with them: the line over the button says it too. */
export function windowPanelLabels(kind: WindowPanelKind): Record<'height' | 'lowerHeight', string> {
  // Ends in a space so that the position can follow. For 'fijo_ambos' the Spanish labels read
  // "Alto del fijo superior" and "Alto del fijo inferior"; lowerHeight is filled in for the other
  // kinds too.
  const height = uiText('Alto del fijo ');
  return { height: kind === 'fijo_ambos' ? `${height}superior` : height, lowerHeight: `${height}inferior` };
}

/**
 * A side pane is called the left one only where the design has a right one as well; alone it is
 * just lateral. All three labels are returned whatever the design, so callers pick by size name.
 */
export const doorPanelLabels = (design: DoorDesign): Record<DoorPanelSize, string> => ({
  altoFijo: uiText('Alto antepecho'),
  anchoFijo: uiText(doorPanelSizes(design).includes('anchoFijoDer') ? 'Ancho fijo izquierdo' : 'Ancho fijo lateral'),
  anchoFijoDer: uiText('Ancho fijo derecho'),
});

export const panelsFillWindow = (): string => uiText('Los fijos deben medir menos que el alto total de la ventana.');

/**
 * A full height can only come from the pane above the door, a full width from those beside it, so
 * the side alone settles the wording.
 */
export const panelsFillDoor = (side: 'width' | 'height'): string =>
  side === 'height'
    ? uiText('El antepecho debe medir menos que el alto total de la puerta.')
    : uiText('Los fijos laterales deben medir menos que el ancho total de la puerta.');
