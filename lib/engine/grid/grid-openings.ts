/*
 * Works out the opening of one leaf in which grid bars are laid, and what the bars and the glass
 * take from it or add to it. getLeafOpening picks the source of the size by line, product and grid
 * system; getGridLeafOpeningMetrics then takes off the border of an inner frame and adds the
 * exterior size of the leaf. Both sizes are returned together because bars are laid out in the
 * clear opening, while stored positions count from the exterior.
 */
import { roundTo } from '@/lib/records/rounding';
import { openingPart } from '../cuts/fixed-panels';
import { clearLeafSize, isSashWindow } from '../cuts/sash-window';
import { panePlay1400 } from '../glass/series-panes';
import type { GridSystem1400 } from '../types';
import type { GridLeafOpeningMetrics, GridPieceInput, LeafOpening } from './grid-types';
import { muntinOpeningOf, muntinProfile } from './muntin-leaves';
import { getMedidasBasePilastra1400, PILASTRA_PROFILES } from './pilastra-cuts';
import { calcMedidasRecercadoPorProducto, drawnRecercado } from './recercado-size';

/** The part of a leaf in which the grid editor lays bars. */
export function getGridLeafOpeningMetrics(piece: GridPieceInput, leafIndex: number): GridLeafOpeningMetrics {
  // What is left after the four sizes are the separator widths and the glass increase, which pass
  // through unchanged. The border comes off once per dimension.
  const { ancho, alto, borderWidth, borderHeight, ...separators } = getLeafOpening(piece, leafIndex);
  const exterior = leafExterior(piece);
  return {
    ancho: toLength(ancho - borderWidth),
    alto: toLength(alto - borderHeight),
    anchoExterior: toLength(exterior.width),
    altoExterior: toLength(exterior.height),
    ...separators,
  };
}

/** A leaf's share of the opening. Stored positions count from its edges. */
export function leafExterior(piece: GridPieceInput): { width: number; height: number } {
  const { width, height } = openingPart(piece);
  // At least one leaf, so that a count of 0 can't divide by zero.
  const leaves = Math.max(1, piece.hojas);
  // Leaves of a sash window share the height, others the width: with two leaves, a sash window of
  // 100 × 150 gives 100 × 75, a sliding one of 200 × 150 gives 100 × 150.
  const standOnEachOther = isSashWindow(muntinOpeningOf(piece));
  return standOnEachOther ? { width, height: height / leaves } : { width: width / leaves, height };
}

export function getLeafOpening(piece: GridPieceInput, leafIndex: number): LeafOpening {
  if (piece.linea === 'linea_nacional' || piece.producto === 'puerta_abatible') return muntinOpening(piece, leafIndex);
  // The order matters: recercadoOpening doesn't turn away a pilastra system, so pilastraOpening
  // must be asked first. A null hands the piece on to the next source.
  return pilastraOpening(piece) ?? recercadoOpening(piece) ?? wholeLeaf(piece);
}

/** Only doors and windows of series 1400 have one; another line may keep that of the product before it. */
export const gridSystemOf = ({ linea, gridSystem1400 }: GridPieceInput): GridSystem1400 | null =>
  (linea === 'serie_1400' && gridSystem1400) || null;

function muntinOpening(piece: GridPieceInput, leafIndex: number): LeafOpening {
  const opening = muntinOpeningOf(piece);
  const { width, height } = clearLeafSize(opening, leafIndex);
  const muntin = muntinProfile(opening);
  return leafOpening(width, height, muntin.width, muntin.glassIncrease);
}

function pilastraOpening(piece: GridPieceInput): LeafOpening | null {
  const system = gridSystemOf(piece);
  if (!system || system === 'barrotillo_recercado') return null;
  const { width, height } = openingPart(piece);
  const base = getMedidasBasePilastra1400(piece.producto, width, height, piece.hojas);
  const separator = PILASTRA_PROFILES[system].face;
  // The play is negated because the pane is smaller than its gap here: a play of 0.8 becomes a
  // glass increase of -0.8.
  return base && leafOpening(base.horizontal, base.vertical, separator, -panePlay1400(piece.producto));
}

function recercadoOpening(piece: GridPieceInput): LeafOpening | null {
  const { width, height } = openingPart(piece);
  const size = calcMedidasRecercadoPorProducto(piece.producto, width, height, piece.hojas, piece.linea);
  if (!size) return null;
  // Null for other lines than series 1400; such a piece still gets its size from here, but no
  // glass increase.
  const system = gridSystemOf(piece);
  const { border, muntin } = drawnRecercado(system);
  return leafOpening(size.ancho, size.alto, muntin, system === 'barrotillo_recercado' ? 1.5 : 0, border);
}

/**
 * The last resort takes nothing off the leaf and counts bars as 2 wide.
 */
function wholeLeaf(piece: GridPieceInput): LeafOpening {
  const { width, height } = leafExterior(piece);
  return leafOpening(width, height, 2);
}

const leafOpening = (width: number, height: number, separator: number, glassIncrease = 0, border = 0): LeafOpening => ({
  ancho: toLength(width),
  alto: toLength(height),
  separatorWidth: separator,
  separatorHeight: separator,
  glassIncrease,
  borderWidth: border,
  borderHeight: border,
});

/** Nothing is shorter than 0, however small the piece. */
export const toLength = (value: number): number => (Number.isFinite(value) ? Math.max(0, roundTo(value, 2)) : 0);
