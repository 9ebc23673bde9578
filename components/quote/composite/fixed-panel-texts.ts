import { panelsFillDoor, panelsFillWindow } from '@/components/quote/measures/panel-texts';
import { uiText } from '@/lib/localization/ui-text';
import type { CompositeDesignTypeOption, CompositeMeasures } from '@/lib/quote-design/composite-design';

/** What the fields are called, and what is wrong with those of the fixed panels: the line over the button says it too. */
export const sizeLabels = ({ sizes }: CompositeDesignTypeOption): Record<keyof CompositeMeasures, string> => ({
  width: uiText('Ancho total'),
  height: uiText('Alto total'),
  altoFijo: `${uiText('Alto del fijo ')}${sizes.includes('altoFijoInferior') ? 'superior' : ''}`,
  altoFijoInferior: uiText('Alto del fijo inferior'),
  anchoFijo: uiText('Ancho del panel fijo'),
});

export const panelsFillOpening = ({ isWindow }: CompositeDesignTypeOption, side: 'width' | 'height'): string =>
  isWindow ? panelsFillWindow() : panelsFillDoor(side);
