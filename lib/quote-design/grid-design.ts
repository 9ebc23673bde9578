import { getDuelaSectionAreas } from '@/lib/engine/fill/section-areas';
import { asDrawnByHand, countRegionalIntermediates } from '@/lib/engine/grid/grid-layout';
import { summarizeGridMaterials } from '@/lib/engine/grid/grid-materials';
import { calcGridSectionAreas } from '@/lib/engine/grid/grid-sections';
import type { GridLeafOpeningMetrics, GridPieceInput, GridSectionArea } from '@/lib/engine/grid/grid-types';
import { gridsOfLeaves } from '@/lib/engine/grid/leaf-grids';
import type { GridBarType, GridPerSheet, GridSectionChoice, GridSections, RegionalBar } from '@/lib/engine/types';
import type { QuoteState } from '@/lib/quote/types';
import { distributeAutomaticGrid, type LeafBars } from './automatic-grid';
import { restoreLegacyGridBars } from './restored-grid-bars';
import { buildStoredGridConfig } from './stored-grid';

/** The grid of a piece while its step is open. */
export interface GridDesign {
  bars: LeafBars;
  /** Choices of panes that are gone stay, but nobody sees or counts them. */
  sections: GridSections;
  /** What the two counters of the automatic grid show. */
  counts: Readonly<Record<GridBarType, number>>;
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
  return { bars: Object.fromEntries(bars), sections: { ...gridSections }, counts: NO_COUNTS };
}

/** One more or one less in every leaf. The panes are new ones, so all of them are glass again. */
export function withCountStep(
  design: GridDesign,
  type: GridBarType,
  step: 1 | -1,
  leaves: readonly GridLeafOpeningMetrics[],
  stamp: number,
): GridDesign {
  const counts = { ...design.counts, [type]: Math.max(0, design.counts[type] + step) };
  return { bars: distributeAutomaticGrid(counts.H, counts.V, leaves, stamp), sections: {}, counts };
}

/** What the editor reports of one leaf, whose panes are glass again. A bar that was only touched changes nothing. */
export function withLeafBars(design: GridDesign, leafIndex: number, bars: readonly RegionalBar[]): GridDesign {
  if (isSameLayout(design.bars[leafIndex] ?? [], bars)) return design;
  const otherPanes = Object.entries(design.sections).filter(([key]) => !key.startsWith(`${leafIndex}-`));
  return {
    ...design,
    bars: { ...design.bars, [leafIndex]: asDrawnByHand(bars) },
    sections: Object.fromEntries(otherPanes),
  };
}

/** As fractions of the leaf: far less than a saw can tell. */
const SAME_PLACE = 0.000001;

const isSameLayout = (before: readonly RegionalBar[], after: readonly RegionalBar[]): boolean =>
  before.length === after.length &&
  before.every((bar, index) => {
    const other = after[index];
    return (
      other?.id === bar.id &&
      other.parentRegionId === bar.parentRegionId &&
      Math.abs(other.positionRatio - bar.positionRatio) <= SAME_PLACE
    );
  });

export const withoutBars = (design: GridDesign): GridDesign => ({ ...design, bars: {}, counts: NO_COUNTS });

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
): Pick<QuoteState, 'gridPerSheet' | 'gridConfig' | 'gridSections'> {
  // Records count the leaves upwards, so this is the first one with bars: readers of the earlier form know only that.
  const [gridConfig] = Object.values(gridPerSheet);
  if (!gridConfig) return { gridPerSheet: null, gridConfig: null, gridSections: null };
  const hasPlanks = panes.some(({ material }) => material === 'duela');
  return { gridPerSheet, gridConfig, gridSections: hasPlanks ? materialsOf(panes) : null };
}

/** Planks that were chosen for single panes go with the last of these, or they would fill the whole piece. */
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
