/*
 * Adds the bars of a piece's grids to its cut list. The grids are first sorted out by leaf, and
 * the product line then picks one of three ways: muntins that part the panes, a frame set into
 * each leaf, or the grid of the other series with its pilastras. The grid's finish is put on the
 * new lines before they meet the existing ones, so the cuts of the piece itself keep theirs.
 */
import { sameJson } from '@/lib/records/same-json';
import { joinEqualCuts } from '../cuts/cut-line';
import { openingPart } from '../cuts/fixed-panels';
import { gridSystemOf } from './grid-openings';
import { gridsOfLeaves, hasPartingMuntins } from './leaf-grids';
import { cutsOfMuntins } from './muntin-cuts';
import { muntinLeaf, muntinLeaves, muntinOpeningOf } from './muntin-leaves';
import type { ConfiguredPiece } from '../piece-types';
import { leavesOf } from '../cuts/product-cuts';
import { frameBeads1400 } from './pilastra-cuts';
import { recercadoCuts } from './recercado-cuts';
import { calcMedidasRecercadoPorProducto } from './recercado-size';
import { calcCortesIntermedioSeries, combinarCortesConCuadriculaSerie1400, hasPilastras } from './series-grid-cuts';
import type { CutLine, GridConfig } from '../types';

/** The cut list with the bars of the leaves' grids, in the grid's own finish. */
export function withGridCuts(cuts: CutLine[], piece: ConfiguredPiece): CutLine[] {
  const { producto, linea, ancho, alto, hojas, gridProfileColor } = piece;
  if (producto === 'ventana_fija' || producto === 'cancel_bano' || producto === 'custom_line') return cuts;
  const grids = gridsOfLeaves(piece, leavesOf(piece));
  if (grids.size === 0) return cuts;
  const inItsFinish = (gridCuts: CutLine[]) => withGridProfileColor(gridCuts, gridProfileColor);

  // This comes first because it settles the sliding windows: those of serie_4600 do not part their
  // panes and go on to the branch for that line.
  if (hasPartingMuntins(piece)) return [...cuts, ...inItsFinish(muntinCuts(piece, grids))];
  const gridPerSheet = Object.fromEntries(grids);
  const system = gridSystemOf(piece);
  if (linea === 'serie_4600') {
    const { width, height } = openingPart(piece);
    const inner = calcMedidasRecercadoPorProducto(producto, width, height, hojas, linea);
    return [...cuts, ...inItsFinish(recercadoCuts(inner, gridPerSheet, system))];
  }
  const gridCuts = calcCortesIntermedioSeries(producto, ancho, alto, hojas, gridPerSheet, system);
  // The cuts of the pilastras hold only the beads along them, so each leaf with a grid gets those
  // at its frame here.
  const frameBeads = hasPilastras(producto, system)
    ? [...grids.keys()].flatMap((leaf) => frameBeads1400(producto, ancho, alto, hojas, leaf))
    : [];
  return combinarCortesConCuadriculaSerie1400(cuts, inItsFinish([...gridCuts, ...frameBeads]), producto, system);
}

/** Of a national window or a light door. Leaves with the same plain grid share their lines. */
function muntinCuts(piece: ConfiguredPiece, grids: ReadonlyMap<number, GridConfig>): CutLine[] {
  const opening = muntinOpeningOf(piece);
  const [first, ...others] = grids.values();
  // Every leaf must have a grid, and the same one. If one of two leaves has none, the shared way
  // would cut bars for both.
  const isSameForAll = grids.size === leavesOf(piece) && others.every((grid) => sameJson(grid, first));
  if (first && isSameForAll && !first.regionalBars?.length) return cutsOfMuntins(opening, first, muntinLeaves);
  // Each leaf is cut by its index, so it gets the height of its own kind; equal lines of different
  // leaves are joined afterwards. Grids with regionalBars take this way even when they are the
  // same in all leaves.
  return joinEqualCuts(
    [...grids].flatMap(([leaf, grid]) => cutsOfMuntins(opening, grid, (part) => [muntinLeaf(part, leaf)])),
  );
}

/** The bars of a grid in the finish that was chosen for it, if any. */
export function withGridProfileColor(cuts: CutLine[], colour: string | null | undefined): CutLine[] {
  // Copies the lines instead of changing them; without a colour the same array comes back.
  return colour ? cuts.map((cut) => ({ ...cut, colorAluminio: colour })) : cuts;
}
