import { isSwingDoorProduct } from '@/lib/engine/door-accessories';
import type { GridSystem1400 } from '@/lib/engine/types';
import type { QuoteState } from '@/lib/quote/types';

type GridPiece = Pick<QuoteState, 'producto' | 'linea' | 'gridSystem1400'>;

const GRID_SYSTEMS: readonly GridSystem1400[] = [
  'barrotillo_recercado',
  'pilastra_ventana',
  'pilastra_puerta',
  'pilastra_monumental',
];

/** What the grid of a series 1400 piece can be built with: pilasters are for doors. */
export const offeredGridSystems = (piece: GridPiece): readonly GridSystem1400[] =>
  isWindow1400(piece) ? ['barrotillo_recercado'] : GRID_SYSTEMS;

/** The system that the piece's grid is built with. One that only an earlier door could have doesn't count. */
export function effectiveGridSystem(piece: GridPiece): GridSystem1400 | null {
  return isWindow1400(piece) && piece.gridSystem1400 !== 'barrotillo_recercado' ? null : piece.gridSystem1400;
}

const isWindow1400 = ({ linea, producto }: GridPiece): boolean =>
  linea === 'serie_1400' && !isSwingDoorProduct(producto);
