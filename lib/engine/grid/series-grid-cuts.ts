import { withBars } from './leaf-grids';
import { calcCortesPilastra1400, supportsPilastraGrid1400 } from './pilastra-cuts';
import { recercadoCuts } from './recercado-cuts';
import { calcMedidasRecercadoPorProducto } from './recercado-size';
import type { CutLine, GridPerSheet, GridSystem1400, PilastraSystem, ProductId } from '../types';

/** The grid bars of every leaf of a series product; series 4600 has a size of its own. */
export function calcCortesIntermedioSeries(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
  gridPerSheet: GridPerSheet,
  system: GridSystem1400 | null = null,
): CutLine[] {
  if (hasPilastras(product, system)) {
    return calcCortesPilastra1400(product, width, height, leaves, gridPerSheet, system);
  }
  const inner = calcMedidasRecercadoPorProducto(product, width, height, leaves);
  return recercadoCuts(inner, withBars(gridPerSheet), system);
}

/** A grid of pilastras brings beads of its own, in place of those that held the one pane of its leaf. */
export function combinarCortesConCuadriculaSerie1400(
  cuts: CutLine[],
  gridCuts: CutLine[],
  product: ProductId,
  system: GridSystem1400 | null = null,
): CutLine[] {
  const griddedLeaves = hasPilastras(product, system) ? gridCuts.filter(isBeadCount).length : 0;
  if (griddedLeaves === 0) return [...cuts, ...gridCuts];
  const leaves = product === 'puerta_2hojas_1400' ? 2 : 1;
  const bareShare = Math.max(0, leaves - griddedLeaves) / leaves;
  const remaining = cuts.flatMap((cut) => {
    if (!isLeafBead(cut)) return [cut];
    return bareShare > 0 ? [{ ...cut, cantidad: cut.cantidad * bareShare }] : [];
  });
  return [...remaining, ...gridCuts];
}

export const hasPilastras = (product: ProductId, system: GridSystem1400 | null): system is PilastraSystem =>
  supportsPilastraGrid1400(product) && system !== null && system !== 'barrotillo_recercado';

/** Each gridded leaf has one such line. */
const isBeadCount = ({ perfil, presentacion }: CutLine): boolean =>
  perfil.startsWith('Junquillo cuadrícula') && presentacion === 'solo_cantidad';

const isLeafBead = ({ perfil }: CutLine): boolean => /^\s*junquillo (horizontal|vertical)\s*$/i.test(perfil);
