import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { ProfessionalKey } from '@/lib/settings/professional-defaults';
import type { ProductId } from '../types';

export interface LeafSize {
  anchoHoja: number;
  altoHoja: number;
}

/** The leaf that grids start from, as it is cut; null for products whose cut list tells it. */
export function getHojaMedidasPorProducto(
  product: ProductId,
  width: number,
  height: number,
  leaves = 2,
): LeafSize | null {
  const leaf = leafOfProduct(product, width, height, leaves);
  return leaf && { anchoHoja: roundTo(leaf.width, 2), altoHoja: roundTo(leaf.height, 2) };
}

/** Not rounded yet. */
interface Leaf {
  width: number;
  height: number;
}

function leafOfProduct(product: ProductId, width: number, height: number, leaves: number): Leaf | null {
  if (product === 'fijo_tubular_3500') return { width, height };
  if (product === 'corrediza_8500') return calcHoja8500(width, height, leaves);
  if (product === 'corrediza_serie80') return calcHojaSerie80(width, height, leaves);
  return isHinged(product) ? calcHojaAbatible(product, width, height) : null;
}

/** What the frame takes of all leaves together, across and down. */
const HINGED_LEAVES = {
  ventana_abatible_1400: { leaves: 1, across: 's1400.v1_hoja_h', down: 's1400.v1_hoja_v' },
  proyectante_1400: { leaves: 1, across: 's1400.v1_hoja_h', down: 's1400.v1_hoja_v' },
  ventana_2hojas_1400: { leaves: 2, across: 's1400.v2_hoja_h', down: 's1400.v2_hoja_v' },
  puerta_1hoja_1400: { leaves: 1, across: 's1400.p1_hoja_h', down: 's1400.p1_hoja_v' },
  puerta_2hojas_1400: { leaves: 2, across: 's1400.p2_hoja_h', down: 's1400.p2_hoja_v' },
  puerta_monumental_1400: { leaves: 1, across: 's1400.pm_hoja_h', down: 's1400.pm_hoja_v' },
  ventana_1hoja_4000: { leaves: 1, across: 's4000.v1_hoja_h', down: 's4000.v1_hoja_v' },
  ventana_2hojas_4000: { leaves: 2, across: 's4000.v2_hoja_h', down: 's4000.v2_hoja_v' },
  puerta_1hoja_4000: { leaves: 1, across: 's4000.p1_hoja_h', down: 's4000.p1_hoja_v' },
  puerta_oscilobatiente_4000: { leaves: 1, across: 's4000.p1_hoja_h', down: 's4000.p1_hoja_v' },
  puerta_2hojas_4000: { leaves: 2, across: 's4000.p2_hoja_h', down: 's4000.p2_hoja_v' },
} as const satisfies Partial<Record<ProductId, { leaves: number; across: ProfessionalKey; down: ProfessionalKey }>>;

export type HingedSeriesProduct = keyof typeof HINGED_LEAVES;

const isHinged = (product: ProductId): product is HingedSeriesProduct => Object.hasOwn(HINGED_LEAVES, product);

/** A leaf of a window or door of series 1400 or 4000. */
export function calcHojaAbatible(product: HingedSeriesProduct, width: number, height: number): Leaf {
  const { leaves, across, down } = HINGED_LEAVES[product];
  return { width: (width - getProfessionalValue(across)) / leaves, height: height - getProfessionalValue(down) };
}

/** Sliding leaves of series 8500 overlap, so together they are wider than the opening. */
export function calcHoja8500(width: number, height: number, leaves: number): Leaf {
  const shares = leaves === 3 || leaves === 4 || leaves === 6 ? leaves : 2;
  return {
    width: (width + getProfessionalValue(`s8500.hoja_horizontal_${shares}`)) / shares,
    height: height - getProfessionalValue('s8500.hoja_vertical'),
  };
}

/** Two leaves of series 80 are narrower than their share of the opening, three and four overlap. */
export function calcHojaSerie80(width: number, height: number, leaves: number): Leaf {
  const overlapping = leaves === 3 || leaves === 4;
  return {
    width: overlapping
      ? width / leaves + getProfessionalValue(`s80.hoja_horizontal_${leaves}`)
      : width / 2 - getProfessionalValue('s80.hoja_horizontal_2'),
    height: height - getProfessionalValue('s80.hoja_vertical'),
  };
}
