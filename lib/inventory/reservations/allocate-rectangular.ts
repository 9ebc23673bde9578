import { fitsOnSheet, placeGlassPiecesOnSingleSheet } from '@/lib/engine/glass/glass-sheets';
import type { GlassSheetPane, GlassSheetSize, SingleGlassSheetResult } from '@/lib/engine/glass/glass-sheet-types';
import type {
  GlassRequirement,
  InventoryLot,
  InventorySettings,
  InventoryState,
  RectangularAllocation,
  RequirementRectangle,
} from '../types';
import { freeUnits, type FreeUnits } from './free-units';
import type { AllocationResult } from './types';

/** Places panes on free sheets and offcuts. */
export function allocateRectangularRequirement(
  state: InventoryState,
  { materialId, rectangles }: Pick<GlassRequirement, 'materialId' | 'rectangles'>,
): AllocationResult<RectangularAllocation> {
  const panes = rectangles.flatMap(singlePanes).sort((one, other) => area(other) - area(one));
  if (materialId === null) return { allocations: [], shortage: panes.length };
  const sheets = freeUnits(state, {
    materialId,
    leftover: 'glass_remnant',
    whole: 'sheet',
    sizeOf: (lot) => area(sheetSize(lot)),
    most: panes.length,
  });
  const allocations: RectangularAllocation[] = [];
  let open = panes;
  const fill = (free: FreeUnits, candidates: readonly GlassSheetPane[]): FreeUnits => {
    const filled = fillSheets(free, candidates, state.settings);
    allocations.push(...filled);
    const placed = new Set(candidates.slice(0, countCuts(filled)));
    if (placed.size > 0) open = open.filter((pane) => !placed.has(pane));
    return { ...free, unitIndexes: free.unitIndexes.slice(filled.length) };
  };

  const untouched = sheets.map((free) => fill(free, open));
  // A sheet is closed at the first pane without a place. One large pane must not keep the others from sheets that
  // take them, so what is still free gets only what fits on it.
  for (const free of untouched) {
    if (open.length > 0)
      fill(
        free,
        open.filter((pane) => fitsOnSheet(pane, sheetSize(free.lot))),
      );
  }
  return { allocations, shortage: open.length };
}

/** Every pane for itself, so that a sheet can take some of them. */
const singlePanes = ({ id, widthCm, heightCm, quantity }: RequirementRectangle): GlassSheetPane[] =>
  Array.from({ length: Math.max(0, Math.floor(quantity)) }, (_, copy) => ({
    id: `${id}-${copy}`,
    base: widthCm,
    altura: heightCm,
    cantidad: 1,
  }));

const area = ({ base, altura }: GlassSheetSize): number => base * altura;

const sheetSize = ({ widthCm = 0, heightCm = 0 }: InventoryLot): GlassSheetSize => ({
  base: widthCm,
  altura: heightCm,
});

const countCuts = (allocations: readonly RectangularAllocation[]): number =>
  allocations.reduce((sum, { cuts }) => sum + cuts.length, 0);

/** Fills the sheets of one lot until one of them takes nothing. The panes come largest first and leave in this order. */
function fillSheets(
  { lot, unitIndexes }: FreeUnits,
  panes: readonly GlassSheetPane[],
  settings: InventorySettings,
): RectangularAllocation[] {
  const sheet = sheetSize(lot);
  const allocations: RectangularAllocation[] = [];
  let placed = 0;
  for (const lotUnitIndex of unitIndexes) {
    const { result } = placeGlassPiecesOnSingleSheet(panesForSheet(panes, placed, area(sheet)), sheet);
    if (result.pieces.length === 0) break;
    placed += result.pieces.length;
    allocations.push({ kind: 'rectangular', lotId: lot.id, lotUnitIndex, ...cutsAndRemnants(result, settings) });
  }
  return allocations;
}

/**
 * No more of the panes than the sheet's area can hold, and the one that closes it. Each sheet sorts what it is given,
 * and a thousand windows have thousands of panes.
 */
function panesForSheet(panes: readonly GlassSheetPane[], first: number, sheetArea: number): GlassSheetPane[] {
  let end = first;
  for (let covered = 0; covered <= sheetArea && end < panes.length; end += 1) covered += area(panes[end] ?? NO_PANE);
  return panes.slice(first, end);
}

const NO_PANE: GlassSheetSize = { base: 0, altura: 0 };

function cutsAndRemnants(
  { pieces, sobrantes }: SingleGlassSheetResult['result'],
  { minimumGlassRemnantWidthCm, minimumGlassRemnantHeightCm }: InventorySettings,
): Pick<RectangularAllocation, 'cuts' | 'remnants'> {
  return {
    cuts: pieces.map(({ pieceId, base, altura }) => ({ id: pieceId, widthCm: base, heightCm: altura, quantity: 1 })),
    remnants: sobrantes
      .filter(({ base, altura }) => base >= minimumGlassRemnantWidthCm && altura >= minimumGlassRemnantHeightCm)
      .map(({ base, altura }) => ({ widthCm: base, heightCm: altura })),
  };
}
