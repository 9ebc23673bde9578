import type { TwoLeafConfig } from '@/lib/engine/types';
import { isHingedWindow } from './hinged-window';
import type { QuoteState } from './types';

/** What the measures step of the standard lines asks, by the product that was chosen before. */
type ChosenProduct = Pick<QuoteState, 'producto' | 'linea' | 'pulgadas'>;

export const isNationalSlidingWindow = ({ producto, linea }: ChosenProduct): boolean =>
  linea === 'linea_nacional' && producto === 'ventana_corrediza';

/** Two leaves of the national line can be arranged in more than one way. */
export const hasTwoLeafChoice = ({ linea }: ChosenProduct, leaves: number): boolean =>
  leaves === 2 && linea === 'linea_nacional';

/** The leaves of a sash window move up and down, which only 2-inch profiles allow. */
export const canBeSashWindow = (product: ChosenProduct, leaves: number): boolean =>
  hasTwoLeafChoice(product, leaves) && isNationalSlidingWindow(product) && product.pulgadas === '2_pulgadas';

/** The arrangement chosen on the screen, as far as the piece can have it. */
export function twoLeafConfigOf(product: ChosenProduct, leaves: number, chosen: TwoLeafConfig): TwoLeafConfig {
  const allowed = hasTwoLeafChoice(product, leaves) && (chosen !== 'guillotina' || canBeSashWindow(product, leaves));
  return allowed ? chosen : 'fija_corrediza';
}

export const hasOpeningChoice = ({ producto }: ChosenProduct): boolean => isHingedWindow(producto);

export const takesFixedPanels = ({ linea }: ChosenProduct, twoLeafConfig: TwoLeafConfig): boolean =>
  (linea === 'linea_nacional' || linea === 'serie_4600') && twoLeafConfig !== 'guillotina';
