import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import { calculateStandardPiece } from './standard-piece';
import { withoutCalculation } from './without-calculation';

export { defaultPieceHardware } from './default-hardware';

/** Everything about one unit of the piece that is being configured. It never fails: `customError` says what is missing. */
export function calculateCurrentPiece(input: CurrentPieceInput): PieceCalculation {
  if (input.state.producto !== 'custom_line') return calculateStandardPiece(input);
  return withoutCalculation(input.settings, 'Cargando la definición de la Línea Personalizada…');
}
