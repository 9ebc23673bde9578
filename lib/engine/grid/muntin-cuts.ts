/*
 * Turns the grid of a national window or light door into cut lines for its muntins. Callers enter
 * through cutsOfMuntins, directly or by way of calcCortesIntermedio, and a callback tells which
 * leaves get the grid. Bars drawn by hand are measured one by one in their gaps; otherwise the
 * counts decide, with either the horizontals or the verticals running through. Lines without
 * length or quantity are dropped at the very end, so the helpers may return zero or negative ones.
 */
import { cut, joinEqualCuts } from '../cuts/cut-line';
import { gridColumns } from './grid-columns';
import { handDrawnBars } from './grid-layout';
import { buildGridTopology, clearGridBounds } from './grid-topology';
import {
  muntinLeaf,
  muntinLeaves,
  muntinProfile,
  type MuntinLeaves,
  type MuntinOpening,
  type MuntinProfile,
} from './muntin-leaves';
import { isSashWindow, turnCut, turnGrid, turnOpening } from '../cuts/sash-window';
import type {
  CutLine,
  GridBarType,
  GridConfig,
  HorizontalProfiles,
  ProductId,
  ProfileInches,
  RegionalBar,
  TwoLeafConfig,
} from '../types';

/** The muntins of the leaves of a national window or a light door that have this grid. */
export function cutsOfMuntins(
  opening: MuntinOpening,
  grid: GridConfig,
  leavesOf: (opening: MuntinOpening) => MuntinLeaves[],
): CutLine[] {
  // A sash window is computed on its side: grid and opening have to be turned together, and
  // turnCut gives the results their real direction again. One horizontal in a sash window is
  // therefore computed as a vertical. The profile depends on product and inches alone, so it needs
  // no turning.
  const cuts = isSashWindow(opening)
    ? muntinCuts(turnGrid(grid), leavesOf(turnOpening(opening)), muntinProfile(opening)).map(turnCut)
    : muntinCuts(grid, leavesOf(opening), muntinProfile(opening));
  return cuts.filter(({ medida, cantidad }) => medida > 0 && cantidad > 0);
}

/** Of one leaf when `quantity` is given, with the bars of that leaf, else of all leaves, which then share the grid. */
export function calcCortesIntermedio(
  width: number,
  height: number,
  intermediosH: number,
  intermediosV: number,
  pulgadas: ProfileInches,
  leaves = 2,
  product: ProductId = 'ventana_corrediza',
  fixedHeight = 0,
  fixedWidth = 0,
  config: TwoLeafConfig = 'fija_corrediza',
  firstType: GridBarType = 'H',
  hPerSection?: number[],
  posicionesV?: number[],
  quantity?: number,
  rails?: HorizontalProfiles | null,
  regionalBars?: RegionalBar[],
  leafIndex?: number,
): CutLine[] {
  const opening = { width: width - fixedWidth, height: height - fixedHeight, leaves, pulgadas, product, config, rails };
  const grid: GridConfig = { intermediosH, intermediosV, firstType, hPerSection, posicionesV, regionalBars };
  // The callback receives the opening already turned where that is needed, so the leaves must be
  // worked out from `part` and not from `opening`.
  return cutsOfMuntins(opening, grid, (part) =>
    quantity === undefined ? muntinLeaves(part) : [{ ...muntinLeaf(part, leafIndex), leaves: quantity }],
  );
}

function muntinCuts(grid: GridConfig, leaves: MuntinLeaves[], muntin: MuntinProfile): CutLine[] {
  const bars = handDrawnBars(grid.regionalBars);
  if (bars) return leaves.flatMap((leaf) => drawnMuntins(bars, leaf, muntin));
  // With firstType 'V' but no verticals the other branch is taken, which still cuts the
  // horizontals.
  const verticalsRunThrough = grid.firstType === 'V' && grid.intermediosV > 0;
  return verticalsRunThrough ? throughVerticals(grid, leaves, muntin) : throughHorizontals(grid, leaves, muntin);
}

/** Each bar is as long as the gap that it splits, between the faces of the bars that it meets. */
function drawnMuntins(bars: readonly RegionalBar[], leaf: MuntinLeaves, muntin: MuntinProfile): CutLine[] {
  const height = Math.max(0, leaf.height);
  const cuts = buildGridTopology(bars, leaf.width, height).divisions.map(({ type, parentBounds }) => {
    // A horizontal at 0.4 of a leaf 134 high lies at 53.6. Half of its 3.6 face goes off the gap
    // below, so a vertical there is 134 - 53.6 - 1.8 = 78.6 long.
    const gap = clearGridBounds(parentBounds, leaf.width, height, muntin.width, muntin.width);
    return type === 'H'
      ? cut(`${muntin.name} horizontal`, gap.right - gap.left, leaf.leaves)
      : cut(verticalLabel(muntin, leaf), gap.bottom - gap.top, leaf.leaves);
  });
  return joinEqualCuts(cuts);
}

/** The verticals are cut between the horizontals. */
function throughHorizontals(grid: GridConfig, leaves: MuntinLeaves[], muntin: MuntinProfile): CutLine[] {
  const { intermediosH, intermediosV } = grid;
  // One horizontal and two verticals in a leaf 135 high give (135 - 3.6) / 2 = 65.7, in 2 × 2 = 4
  // pieces.
  const verticals = leaves.map((leaf) =>
    cut(
      verticalLabel(muntin, leaf),
      (leaf.height - intermediosH * muntin.width) / (intermediosH + 1),
      intermediosV * (intermediosH + 1) * leaf.leaves,
    ),
  );
  // The width of the first leaf serves for all, because fixed and sliding leaves are equally wide.
  return [cut(`${muntin.name} horizontal`, leaves[0]?.width ?? 0, intermediosH * countOf(leaves)), ...verticals];
}

/** The horizontals are cut in each column between the verticals. */
function throughVerticals(grid: GridConfig, leaves: MuntinLeaves[], muntin: MuntinProfile): CutLine[] {
  const columns = gridColumns(grid, leaves[0]?.width ?? 0, muntin.width);
  // A column without horizontals gets quantity 0 and is dropped later, yet the others keep their
  // number: hPerSection [0, 2] leaves only sec2.
  return [
    ...leaves.map((leaf) => cut(verticalLabel(muntin, leaf), leaf.height, grid.intermediosV * leaf.leaves)),
    ...columns.map(({ width, horizontals }, column) =>
      cut(`${muntin.name} horizontal sec${column + 1}`, width, horizontals * countOf(leaves)),
    ),
  ];
}

const countOf = (leaves: MuntinLeaves[]): number => leaves.reduce((count, leaf) => count + leaf.leaves, 0);

/** Fixed and sliding leaves differ in height. */
const verticalLabel = ({ name }: MuntinProfile, { kind }: MuntinLeaves): string =>
  kind === 'puerta' ? `${name} vertical` : `${name} vertical (${kind})`;
