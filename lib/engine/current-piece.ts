/*
 * Picks the calculator for a piece by its product and by which definition of its line the caller
 * has passed. Where no calculator can run, the result is one without a price that carries a
 * message.
 */
import { calculateCustomPiece } from './custom-piece';
import { calculateEarlierLinePiece } from './earlier-line-piece';
import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import { calculateStandardPiece } from './standard-piece';
import { withoutCalculation } from './without-calculation';

export { defaultPieceHardware } from './default-hardware';

/** Everything about one unit of the piece that is being configured. It never fails: `customError` says what is missing. */
export function calculateCurrentPiece(input: CurrentPieceInput): PieceCalculation {
  const { state, settings, customLine, earlierLine } = input;
  if (state.producto !== 'custom_line') return calculateStandardPiece(input);
  // Tested before the definitions, so one that is passed without a chosen line is not used.
  if (!state.customLineId) return withoutCalculation(settings, 'Elige la Línea Personalizada de esta pieza.');
  if (customLine) return calculateCustomPiece(input, customLine);
  if (earlierLine) return calculateEarlierLinePiece(input, earlierLine);
  return withoutCalculation(settings, 'Cargando la definición de la Línea Personalizada…');
}
