import { hasRoomForPanes } from '@/lib/engine/fill/piece-areas';
import { uiText } from '@/lib/localization/ui-text';
import { hasPiece } from '@/lib/quote/pieces';
import type { SavedPieceData } from '@/lib/quote/types';

/** Why the quotation can't be saved or printed yet, for the user to read; null when it can. */
export function missingCalculation(customError: string | null, piecesInOrder: SavedPieceData[]): string | null {
  if (customError !== null) return customErrorText(customError);
  const problems = piecesInOrder.map(problemOf);
  const position = problems.findIndex((problem) => problem !== null);
  const problem = problems[position];
  return problem ? `${uiText('La pieza ')}${position + 1}${problem}` : null;
}

/** A custom line can lack several things, each told on a line of its own. */
export const customErrorText = (customError: string): string =>
  customError
    .split('\n')
    .map((message) => uiText(message))
    .join('\n');

function problemOf(piece: SavedPieceData): string | null {
  if (isUncalculated(piece)) return uiText(' no está calculada. Edítala o elimínala.');
  if (hasImpossibleCut(piece) || !hasRoomForPanes(piece.pieza))
    return uiText(' es menor que sus perfiles. Corrige sus medidas.');
  return null;
}

/**
 * A custom-line piece that was edited or copied before its line was loaded stands among the others without cuts and at
 * price 0. A piece without size is none: a link can open the summary while the next one is still to be measured.
 */
const isUncalculated = ({ pieza, cortes, costoTotal }: SavedPieceData): boolean =>
  !hasPiece(pieza) || (pieza.producto === 'custom_line' && cortes.length === 0 && costoTotal === 0);

/** 12 typed for 120: what the profiles take is more than there is. */
const hasImpossibleCut = ({ cortes }: SavedPieceData): boolean =>
  cortes.some(({ medida, presentacion }) => medida <= 0 && presentacion !== 'solo_cantidad');
