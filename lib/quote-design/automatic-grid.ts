import { countRegionalIntermediates, isAutomaticGridLayout } from '@/lib/engine/grid/grid-layout';
import { distributeProfilePositions } from '@/lib/engine/grid/grid-redistribution';
import { GRID_ROOT_REGION_ID } from '@/lib/engine/grid/grid-topology';
import type { GridLeafOpeningMetrics } from '@/lib/engine/grid/grid-types';
import type { GridBarType, RegionalBar } from '@/lib/engine/types';

/** Leaf index from 0 to the bars of that leaf. */
export type LeafBars = Readonly<Record<number, readonly RegionalBar[]>>;

/** The same number of bars in every leaf, with equal panes between them. */
export const distributeAutomaticGrid = (
  horizontals: number,
  verticals: number,
  leaves: readonly GridLeafOpeningMetrics[],
  /** The time in milliseconds: each grid gets ids of its own. */
  stamp: number,
): LeafBars =>
  Object.fromEntries(leaves.map((leaf, index) => [index, evenBars(horizontals, verticals, leaf, `${index}-${stamp}`)]));

/** How many muntins of each direction. */
export type MuntinCounts = Readonly<Record<GridBarType, number>>;

/** What the counters laid in a leaf; null where a hand did. */
export const automaticCounts = (bars: readonly RegionalBar[]): MuntinCounts | null =>
  isAutomaticGridLayout(bars)
    ? { H: countRegionalIntermediates(bars, 'H'), V: countRegionalIntermediates(bars, 'V') }
    : null;

/**
 * In other measures, or of other profiles, equal panes have their bars elsewhere. Those of a hand stay, and so do bars that
 * stand right already, with their ids: a piece that is only looked at doesn't change.
 */
export function laidAnew(
  bars: readonly RegionalBar[],
  leaf: GridLeafOpeningMetrics,
  leafIndex: number,
): readonly RegionalBar[] {
  const counts = automaticCounts(bars);
  if (!counts) return bars;
  const even = evenBars(counts.H, counts.V, leaf, `${leafIndex}-0`);
  return standAlike(bars, even) ? bars : even;
}

/** As fractions of the leaf: far less than a saw can tell. */
const SAME_PLACE = 0.000001;

/** Whether two leaves have their bars in the same places. */
export const standAlike = (bars: readonly RegionalBar[], others: readonly RegionalBar[]): boolean =>
  bars.length === others.length &&
  bars.every((bar, index) => {
    const other = others[index];
    return (
      other?.type === bar.type &&
      other.parentRegionId === bar.parentRegionId &&
      Math.abs(other.positionRatio - bar.positionRatio) <= SAME_PLACE
    );
  });

/** The mark "-auto-" tells the engine to cut this grid by its counts. */
function evenBars(
  horizontals: number,
  verticals: number,
  { alto, ancho, separatorHeight, separatorWidth }: GridLeafOpeningMetrics,
  idEnd: string,
): RegionalBar[] {
  const lying = distributeProfilePositions(0, alto, horizontals, separatorHeight).map((center, place): RegionalBar => {
    const id = `H-auto-${place + 1}-${idEnd}`;
    const positionRatio = center / Math.max(1, alto);
    return { id, logicalId: id, type: 'H', positionRatio, order: place + 1, parentRegionId: GRID_ROOT_REGION_ID };
  });
  const standing = distributeProfilePositions(0, ancho, verticals, separatorWidth).flatMap((center, place) => {
    const logicalId = `V-auto-${place + 1}-${idEnd}`;
    return Array.from({ length: horizontals + 1 }, (_, row): RegionalBar => ({
      id: `${logicalId}-${row}`,
      logicalId,
      type: 'V',
      positionRatio: center / Math.max(1, ancho),
      order: horizontals + place + 1,
      parentRegionId: horizontals > 0 ? `${GRID_ROOT_REGION_ID}/${row}` : GRID_ROOT_REGION_ID,
    }));
  });
  return [...lying, ...standing];
}
