import { getDuelaSectionAreas } from '@/lib/engine/fill/section-areas';
import { asDrawnByHand, countRegionalIntermediates } from '@/lib/engine/grid/grid-layout';
import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import { gridSystemOf } from '@/lib/engine/grid/grid-openings';
import { calcGridSectionAreas } from '@/lib/engine/grid/grid-sections';
import type { GridLeafOpeningMetrics, GridPieceInput, GridSectionArea } from '@/lib/engine/grid/grid-types';
import { gridsOfLeaves, hasPartingMuntins } from '@/lib/engine/grid/leaf-grids';
import type { GridBarType, GridPerSheet, GridSectionChoice, GridSections, RegionalBar } from '@/lib/engine/types';
import type { QuoteState } from '@/lib/quote/types';
import {
  automaticCounts,
  distributeAutomaticGrid,
  laidAnew,
  standAlike,
  type LeafBars,
  type MuntinCounts,
} from './automatic-grid';
import { keptPlanks } from './kept-planks';
import { restoreLegacyGridBars } from './restored-grid-bars';
import { buildStoredGridConfig } from './stored-grid';

/** The grid of a piece while its step is open. */
export interface GridDesign {
  bars: LeafBars;
  /** Choices of panes that are gone stay, but nobody sees or counts them. */
  sections: GridSections;
  /** What the two counters of the automatic grid show. */
  counts: MuntinCounts;
}

const NO_COUNTS = { H: 0, V: 0 };

/** The grid that the quotation holds. Bars of leaves that the piece has no more are dropped. */
export function storedGridDesign(
  { gridPerSheet, gridConfig, gridSections }: Pick<QuoteState, 'gridPerSheet' | 'gridConfig' | 'gridSections'>,
  leaves: readonly GridLeafOpeningMetrics[],
): GridDesign {
  const grids = gridsOfLeaves({ gridPerSheet, gridConfig }, leaves.length);
  const bars = leaves.flatMap((leaf, index) => {
    const grid = grids.get(index);
    return grid ? [[index, restoreLegacyGridBars(grid, leaf, index)]] : [];
  });
  const stored = { bars: Object.fromEntries(bars), sections: { ...gridSections }, counts: NO_COUNTS };
  return withEvenGridsLaidAnew(stored, leaves);
}

/** For leaves of other measures, or muntins of another system. The panes keep their places, and so their planks. */
export const withEvenGridsLaidAnew = (design: GridDesign, leaves: readonly GridLeafOpeningMetrics[]): GridDesign => ({
  ...design,
  bars: Object.fromEntries(
    leaves.flatMap((leaf, index) => {
      const bars = design.bars[index];
      return bars ? [[index, laidAnew(bars, leaf, index)]] : [];
    }),
  ),
});

/**
 * For the two counters, which show the grid that the leaves share. Leaves without any get it too: they are new ones, as
 * the counters leave none out. Leaves with grids of their own stay until a counter is pressed.
 */
export function withSharedGrid(
  design: GridDesign,
  leaves: readonly GridLeafOpeningMetrics[],
  stamp: number,
): GridDesign {
  const gridded = Object.entries(design.bars).filter(([, bars]) => bars.length > 0);
  const [counts, ...others] = gridded.map(([, bars]) => automaticCounts(bars));
  const isShared = counts && others.every((other) => other?.H === counts.H && other.V === counts.V);
  if (!isShared) return { ...design, counts: NO_COUNTS };
  const everywhere = distributeAutomaticGrid(counts.H, counts.V, leaves, stamp);
  return { ...design, counts, bars: { ...everywhere, ...Object.fromEntries(gridded) } };
}

/**
 * One more or one less in every leaf. The panes are new ones, so all of them are glass again. Where the counter stands at
 * 0, one less changes nothing.
 */
export function withCountStep(
  design: GridDesign,
  type: GridBarType,
  step: 1 | -1,
  leaves: readonly GridLeafOpeningMetrics[],
  stamp: number,
): GridDesign {
  const count = Math.max(0, design.counts[type] + step);
  if (count === design.counts[type]) return design;
  const counts = { ...design.counts, [type]: count };
  return { bars: distributeAutomaticGrid(counts.H, counts.V, leaves, stamp), sections: {}, counts };
}

/** What the editor reports of one leaf. A bar that was only touched changes nothing. */
export function withLeafBars(
  design: GridDesign,
  leafIndex: number,
  bars: readonly RegionalBar[],
  leaves: readonly GridLeafOpeningMetrics[],
): GridDesign {
  const before = design.bars[leafIndex] ?? [];
  const leaf = leaves[leafIndex];
  if (!leaf || isSameLayout(before, bars)) return design;
  const drawn = withMuntinsInLine(asDrawnByHand(bars));
  const otherPanes = Object.entries(design.sections).filter(([key]) => !key.startsWith(`${leafIndex}-`));
  return {
    ...design,
    bars: { ...design.bars, [leafIndex]: drawn },
    sections: {
      ...Object.fromEntries(otherPanes),
      ...keptPlanks(design.sections, { leafIndex, leaf, before, after: drawn }),
    },
  };
}

/** As a fraction of the leaf: half a millimetre in a metre. */
const IN_LINE = 0.0005;

/**
 * Muntins of different rows that look in line get the very same place. They make one column in every measure: the quotation
 * keeps planks by row and column.
 */
function withMuntinsInLine(bars: readonly RegionalBar[]): RegionalBar[] {
  const lines: RegionalBar[] = [];
  return bars.map((bar) => {
    const line = lines.find(
      ({ type, positionRatio }) => type === bar.type && Math.abs(positionRatio - bar.positionRatio) < IN_LINE,
    );
    if (!line) lines.push(bar);
    return line ? { ...bar, positionRatio: line.positionRatio } : bar;
  });
}

const isSameLayout = (before: readonly RegionalBar[], after: readonly RegionalBar[]): boolean =>
  standAlike(before, after) && before.every(({ id }, index) => id === after[index]?.id);

/** Glass, then planks that lie, then planks that stand. */
export const withNextMaterial = (design: GridDesign, sectionKey: string): GridDesign => ({
  ...design,
  sections: { ...design.sections, [sectionKey]: nextMaterial(design.sections[sectionKey]) },
});

function nextMaterial(choice: GridSectionChoice | undefined): GridSectionChoice {
  if (choice?.tipo !== 'duela') return { tipo: 'duela', orientacionDuela: 'horizontal' };
  return choice.orientacionDuela === 'horizontal'
    ? { tipo: 'duela', orientacionDuela: 'vertical' }
    : { tipo: 'vidrio' };
}

/** The leaves that have bars, as the quotation stores them. */
export const gridPerSheetOf = (bars: LeafBars, leaves: readonly GridLeafOpeningMetrics[]): GridPerSheet =>
  Object.fromEntries(
    leaves.flatMap((leaf, index) => {
      const leafBars = bars[index] ?? [];
      return leafBars.length > 0 ? [[index, buildStoredGridConfig(leafBars, leaf)]] : [];
    }),
  );

/** The panes of all leaves that have bars. */
export const gridSectionsOf = (
  piece: GridPieceInput,
  gridPerSheet: GridPerSheet,
  gridSections: GridSections,
): GridSectionArea[] => calcGridSectionAreas({ ...piece, gridConfig: null, gridPerSheet, gridSections });

/**
 * Whether panes are cut one by one, as large as their spaces. The muntins of most series lie on the one pane of a leaf,
 * unless planks stand in one of the spaces.
 */
export const cutsPanesApart = (piece: GridPieceInput, panes: readonly GridSectionArea[]): boolean =>
  hasPartingMuntins(piece) || gridSystemOf(piece) !== null || getDuelaSectionAreas(panes).length > 0;

/** Muntins of each direction, and panes of each material. */
export function gridTotals(bars: LeafBars, panes: readonly GridSectionArea[]) {
  const muntins = (type: GridBarType) =>
    Object.values(bars).reduce((sum, leafBars) => sum + countRegionalIntermediates(leafBars, type), 0);
  const totalDuelas = getDuelaSectionAreas(panes).length;
  return { totalH: muntins('H'), totalV: muntins('V'), totalDuelas, totalVidrios: panes.length - totalDuelas };
}

/** What the quotation takes over when the step is left. */
export function quotedGrid(
  gridPerSheet: GridPerSheet,
  panes: readonly GridSectionArea[],
  sections: GridSections,
): Pick<QuoteState, 'gridPerSheet' | 'gridConfig' | 'gridSections'> {
  // Records count the leaves upwards, so this is the first one with bars: readers of the earlier form know only that.
  const [gridConfig] = Object.values(gridPerSheet);
  if (!gridConfig) return { gridPerSheet: null, gridConfig: null, gridSections: null };
  const planks = planksOfLeaves(gridPerSheet, sections);
  const hasPlanks = Object.keys(planks).length > 0;
  return { gridPerSheet, gridConfig, gridSections: hasPlanks ? { ...planks, ...materialsOf(panes) } : null };
}

/** Also those of panes without room, which no list of panes has: a digit may be missing in the width. */
const planksOfLeaves = (gridPerSheet: GridPerSheet, sections: GridSections): GridSections =>
  Object.fromEntries(
    Object.entries(sections).filter(([key, { tipo }]) => tipo === 'duela' && Number.parseInt(key, 10) in gridPerSheet),
  );

/** Planks that were chosen for single panes go with the last of these. */
export const fillUnderGrid = (
  held: Pick<QuoteState, 'panelFillType' | 'gridSections'>,
  gridSections: GridSections | null,
): QuoteState['panelFillType'] =>
  !gridSections && summarizeGridMaterials(held.gridSections).hasDuela ? 'vidrio' : held.panelFillType;

const materialsOf = (panes: readonly GridSectionArea[]): GridSections =>
  Object.fromEntries(
    panes.map(({ sectionKey, material, orientacionDuela }) => [
      sectionKey,
      material === 'duela' ? { tipo: material, orientacionDuela } : { tipo: material },
    ]),
  );
