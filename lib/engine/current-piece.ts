import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import { calculateStandardPiece } from './standard-piece';
import type { ProductId } from './types';
import { withoutCalculation } from './without-calculation';

export { defaultPieceHardware } from './default-hardware';

/** Everything about one unit of the piece that is being configured. It never fails: `customError` says what is missing. */
export function calculateCurrentPiece(input: CurrentPieceInput): PieceCalculation {
  const missing = missingCalculation(input.state);
  return missing ? withoutCalculation(input.settings, missing) : calculateStandardPiece(input);
}

const CALCULATED_PRODUCTS: readonly ProductId[] = [
  'ventana_corrediza',
  'ventana_fija',
  'puerta_abatible',
  'cancel_bano',
];

/** No price is better than one without the profiles that are still to come. */
function missingCalculation({ producto, gridConfig, gridPerSheet }: CurrentPieceInput['state']): string | null {
  if (producto === 'custom_line') return 'Cargando la definición de la Línea Personalizada…';
  if (!CALCULATED_PRODUCTS.includes(producto)) return 'Esta línea todavía no se puede calcular.';
  const takesGrid = producto === 'ventana_corrediza' || producto === 'puerta_abatible';
  if (takesGrid && (gridConfig || gridPerSheet)) return 'Las piezas con cuadrícula todavía no se pueden calcular.';
  return null;
}
