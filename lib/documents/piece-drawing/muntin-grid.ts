/*
 * Divides the pane of a leaf by its muntins and fills the sections between them that hold planks.
 * A grid is described in one of two ways, by regional bars, each bounded by a parent region, or by
 * counts of horizontal and vertical bars; sections and bars must be taken from the same
 * description. Both ways end in technicalProfileLine, which strokes a bar. A leaf without a grid
 * gets an undivided fill or nothing.
 */
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { buildGridTopology, GRID_ROOT_REGION_ID } from '@/lib/engine/grid/grid-topology';
import type { GridConfig, RegionalBar } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';
import { html, type Html, type HtmlValue } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { countedGrid, type GridLine } from './counted-grid';
import { countedPlankSections, plankSection, regionalPlankSections } from './plank-sections';
import { inked, lineAt, rectAt } from './shapes';

/** The muntins of a leaf, over the sections that planks fill. */
export function muntinGrid(context: PieceDrawingContext, { index, glassBox }: ProductVisualGeometryLeaf): HtmlValue {
  // An entry without bars in either direction is treated like no grid at all. The negated
  // comparison also catches counts that are undefined or NaN.
  const grid = gridOfLeaf(context.piece, index);
  if (!grid || !(grid.intermediosH > 0 || grid.intermediosV > 0)) return undividedFill(context, index, glassBox);
  // Regional bars win over the counts when there are any, but they are reached only if at least
  // one count is above zero.
  const sections = grid.regionalBars?.length
    ? regionalPlankSections(context, index)
    : countedPlankSections(context, index, grid);
  // Sections are painted before the bars, so that planks end beneath the muntins.
  return html`<g data-pdf-grid-bounds="glass-box" data-pdf-grid-leaf="${index}"
    >${[
      sections.map((section) => plankSection(context, glassBox, section)),
      grid.regionalBars?.length
        ? regionalBars(context, glassBox, grid.regionalBars)
        : countedGrid(context.piece, grid).map((line) => muntin(context, glassBox, line)),
    ]}</g
  >`;
}

/** A leaf without muntins can be filled with planks or plastic too: those of a bath enclosure are. */
function undividedFill(context: PieceDrawingContext, leafIndex: number, pane: ProductVisualBox): HtmlValue {
  // Plastic is looked for first and returns at once, so a leaf with such a fill shows no planks.
  // Without it, a leaf that has no plank sections yields an empty list.
  const plastic = context.scene.regionFills.find(
    (fill) => fill.leafIndex === leafIndex && fill.material === 'plastico',
  );
  if (plastic) {
    const { fill, opacity } = plastic.appearance;
    return html`<rect data-pdf-plastic-fill="true" ${rectAt(pane)} fill="${fill}" fill-opacity="${opacity}" />`;
  }
  return regionalPlankSections(context, leafIndex).map((section) => plankSection(context, pane, section));
}

/** In a piece with grids for single leaves the others are plain. */
function gridOfLeaf({ gridPerSheet, gridConfig }: QuotePiece, leafIndex: number): GridConfig | undefined {
  // Once gridPerSheet is set, gridConfig is not consulted, not even for leaves without an entry.
  return gridPerSheet ? ownValue(gridPerSheet, String(leafIndex)) : gridConfig;
}

function regionalBars(context: PieceDrawingContext, box: ProductVisualBox, bars: RegionalBar[]): Html[] {
  // The topology is built in the size of the pane with its origin at 0, hence box.x and box.y are
  // added to every coordinate. A bar runs from one side of its parent region to the other and not
  // across the whole pane.
  return buildGridTopology(bars, box.width, box.height).divisions.map((bar) => {
    const { left, top, right, bottom } = bar.parentBounds;
    const line =
      bar.type === 'H'
        ? technicalProfileLine(context, box.x + left, box.y + bar.position, box.x + right, box.y + bar.position)
        : technicalProfileLine(context, box.x + bar.position, box.y + top, box.x + bar.position, box.y + bottom);
    return html`<g
      data-regional-bar="${bar.id}"
      data-regional-axis="${bar.type}"
      data-parent-region="${bar.parentRegionId ?? GRID_ROOT_REGION_ID}"
      data-parent-left="${left}"
      data-parent-top="${top}"
      data-parent-right="${right}"
      data-parent-bottom="${bottom}"
      >${line}</g
    >`;
  });
}

/**
 * The line is given in fractions of the pane. In a pane at 10, 20 that measures 100 by 200, a
 * horizontal line at 0.25 from 0 to 0.5 runs from 10, 70 to 60, 70.
 */
function muntin(context: PieceDrawingContext, { x, y, width, height }: ProductVisualBox, line: GridLine): Html {
  const [from, to] = [line.from, line.to];
  return line.type === 'H'
    ? technicalProfileLine(context, x + width * from, y + height * line.at, x + width * to, y + height * line.at)
    : technicalProfileLine(context, x + width * line.at, y + height * from, x + width * line.at, y + height * to);
}

function technicalProfileLine(context: PieceDrawingContext, x1: number, y1: number, x2: number, y2: number): Html {
  // Strokes of shrinking width on one line make the bar: the edge colour shows 0.7 on either side
  // of the fill. At the minimum width of 1.4 the fill is held at 0.8, which leaves 0.3. The
  // highlight needs a bar of at least 4 and a scene finish that is neither matte nor light.
  const { gridFinish, gridBarWidth, scene, matte, soft } = context;
  const place = lineAt(x1, y1, x2, y2);
  return html`<g data-grid-profile-face-cm="${scene.profiles.gridFaceCm}" data-grid-finish="${gridFinish.id}"
    >${[
      html`<line ${place} ${inked(gridFinish.edge, gridBarWidth)} />`,
      html`<line ${place} ${inked(gridFinish.fill, Math.max(0.8, gridBarWidth - 1.4))} />`,
      gridBarWidth >= 4 && !matte && !soft && html`<line ${place} ${inked(gridFinish.highlight, 0.55, 0.34)} />`,
    ]}</g
  >`;
}
