import { uiText } from '@/lib/localization/ui-text';
import type { SavedPieceData } from '@/lib/quote/types';

/**
 * Why the quotation can't be saved or printed yet, for the user to read; null when it can. A custom-line piece that was
 * edited or copied before its line was loaded stands among the others without cuts and at price 0. A piece without size
 * is none: the browser opens the summary without a quotation when its page is loaded again.
 */
export function missingCalculation(customError: string | null, piecesInOrder: SavedPieceData[]): string | null {
  if (customError !== null) return customErrorText(customError);
  const position = piecesInOrder.findIndex(isUncalculated) + 1;
  if (position === 0) return null;
  return `${uiText('La pieza ')}${position}${uiText(' no está calculada. Edítala o elimínala.')}`;
}

/** A custom line can lack several things, each told on a line of its own. */
export const customErrorText = (customError: string): string =>
  customError
    .split('\n')
    .map((message) => uiText(message))
    .join('\n');

const isUncalculated = ({ pieza, cortes, costoTotal }: SavedPieceData): boolean =>
  !(pieza.ancho > 0 && pieza.alto > 0) || (pieza.producto === 'custom_line' && cortes.length === 0 && costoTotal === 0);
