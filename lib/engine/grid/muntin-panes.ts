/*
 * Computes the glass panes that muntins leave in national windows and light doors. Evenly spread
 * panes go through evenPanes, whether one grid serves all leaves or each leaf has its own; only
 * calcMuntinLeafPanes also handles bars drawn by hand, which it passes to regionalPanes. For even
 * panes a sash window is turned on its side first, and each pane is turned back afterwards.
 */
import { roundTo } from '@/lib/records/rounding';
import { isSashWindow, turnGrid, turnOpening, turnPane } from '../cuts/sash-window';
import type {
  GlassCutDetail,
  GridConfig,
  GridPerSheet,
  HorizontalProfiles,
  ProductId,
  ProfileInches,
  TwoLeafConfig,
} from '../types';
import { handDrawnBars } from './grid-layout';
import { getGridLeafOpeningMetrics } from './grid-openings';
import type { GridPieceInput } from './grid-types';
import { gridsOfLeaves } from './leaf-grids';
import {
  muntinLeaf,
  muntinLeaves,
  muntinOpeningOf,
  muntinProfile,
  type MuntinLeaves,
  type MuntinOpening,
  type MuntinProfile,
} from './muntin-leaves';
import { regionalPanes, sectionPlace } from './regional-panes';

/** The panes of a national window or a light door whose leaves all have these muntins, evenly spread. */
export function calcVidriosCuadricula(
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
  rails?: HorizontalProfiles | null,
): GlassCutDetail[] {
  const opening = { width: width - fixedWidth, height: height - fixedHeight, leaves, pulgadas, product, config, rails };
  // Panes are grouped by kind of leaf, because fixed and sliding leaves differ in height and so in
  // glass.
  const panes = (part: MuntinOpening, columns: number, rows: number) =>
    muntinLeaves(part).map((alike) => {
      const name = alike.kind === 'puerta' ? 'Vidrio sección' : `Vidrio sección ${alike.kind}`;
      return evenPanes(`${name} (${columns}x${rows})`, alike, columns, rows, muntinProfile(part));
    });
  // The counts change places together with the opening: in a sash window the horizontals part what
  // is computed as the width.
  return isSashWindow(opening)
    ? panes(turnOpening(opening), intermediosH + 1, intermediosV + 1).map(turnPane)
    : panes(opening, intermediosV + 1, intermediosH + 1);
}

/** The panes of each leaf with its own muntins, evenly spread; a leaf without any has one pane. */
export function calcVidriosCuadriculaPorHoja(
  width: number,
  height: number,
  gridPerSheet: GridPerSheet,
  pulgadas: ProfileInches,
  leaves = 2,
  product: ProductId = 'ventana_corrediza',
  fixedHeight = 0,
  fixedWidth = 0,
  config: TwoLeafConfig = 'fija_corrediza',
  rails?: HorizontalProfiles | null,
): GlassCutDetail[] {
  const opening = { width: width - fixedWidth, height: height - fixedHeight, leaves, pulgadas, product, config, rails };
  return Array.from({ length: leaves }, (_, index) => evenPanesOfLeaf(opening, gridPerSheet[index], index)).flat();
}

/** The panes of one leaf as they are cut: between bars that were drawn by hand, or evenly spread. */
export function calcMuntinLeafPanes(piece: GridPieceInput, leafIndex: number): GlassCutDetail[] {
  const opening = muntinOpeningOf(piece);
  // Grids whose two counts are both zero are already gone here, even if they hold regionalBars, so
  // such a leaf gets one whole pane.
  const grid = gridsOfLeaves(piece, piece.hojas).get(leafIndex);
  const bars = handDrawnBars(grid?.regionalBars);
  if (!bars) return evenPanesOfLeaf(opening, grid, leafIndex);
  // Drawn bars are measured in the opening of the leaf as it stands, so a sash window is not
  // turned on this path.
  return regionalPanes(bars, getGridLeafOpeningMetrics(piece, leafIndex)).map((pane) => ({
    label: `Vidrio ${sectionPlace(leafIndex, pane)}`,
    ancho: pane.ancho,
    alto: pane.alto,
    cantidad: 1,
  }));
}

function evenPanesOfLeaf(opening: MuntinOpening, grid: GridConfig | undefined, leafIndex: number): GlassCutDetail[] {
  // Calls itself once with everything turned. This ends because a turned opening no longer counts
  // as a sash window.
  if (isSashWindow(opening)) {
    return evenPanesOfLeaf(turnOpening(opening), grid && turnGrid(grid), leafIndex).map(turnPane);
  }
  const { intermediosH = 0, intermediosV = 0, firstType, hPerSection } = grid ?? {};
  const leaf = muntinLeaf(opening, leafIndex);
  const name = `Vidrio ${leaf.kind} ${leafIndex + 1}`;
  const columns = intermediosV + 1;
  const muntin = muntinProfile(opening);
  // The counts per column apply only if there is one for each column; otherwise intermediosH holds
  // for all of them. The columns stay equally wide, whatever posicionesV says.
  if (firstType === 'V' && hPerSection?.length === columns) {
    // The quantity after the spread replaces that of evenPanes, which counts the panes of all
    // columns. With [1, 0] in a leaf 134 high, the first column has two panes of (134 - 3.6) / 2 +
    // 2 = 67.2 and the second one of 136.
    return hPerSection.map((horizontals, column) => ({
      ...evenPanes(`${name}, columna ${column + 1}`, leaf, columns, horizontals + 1, muntin),
      cantidad: horizontals + 1,
    }));
  }
  return [evenPanes(`${name} (${columns}x${intermediosH + 1})`, leaf, columns, intermediosH + 1, muntin)];
}

function evenPanes(
  label: string,
  leaf: MuntinLeaves,
  columns: number,
  rows: number,
  muntin: MuntinProfile,
): GlassCutDetail {
  // Three panes across 91 with muntins of 3.6 and an increase of 2: (91 - 7.2) / 3 + 2 = 29.93.
  // Where the muntins leave no room the side is 0, but the pane stays in the list with its
  // quantity.
  const side = (length: number, panes: number) =>
    Math.max(0, roundTo((length - (panes - 1) * muntin.width) / panes + muntin.glassIncrease, 2));
  return {
    label,
    ancho: side(leaf.width, columns),
    alto: side(leaf.height, rows),
    cantidad: columns * rows * leaf.leaves,
  };
}
