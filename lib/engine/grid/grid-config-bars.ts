/*
 * Turns a grid stored as counts into single bars that each name the region they split. Positions
 * become fractions of the leaf, bars of the first direction run through the root, and those of the
 * other direction are laid separately into each part that results. The parent ids must match the
 * numbering that the grid topology gives to the parts, 'root/0' onwards, or the bars would be left
 * out of it.
 */
import { clamp } from '@/lib/records/clamp';
import { GRID_ROOT_REGION_ID } from './grid-topology';
import type { GridBarType, GridConfig, RegionalBar } from '../types';

/** The bars of a stored grid. Older records hold only how many there are, and perhaps where. */
export function regionalBarsFromLegacyConfig(config: GridConfig, width: number, height: number): RegionalBar[] {
  // The stored array itself is returned, not a copy.
  if (config.regionalBars) return config.regionalBars;
  const lying = muntinRatios(config.intermediosH, config.posicionesH, height);
  const standing = muntinRatios(config.intermediosV, config.posicionesV, width);
  // Without a vertical the root is never split, and horizontals placed in 'root/0' would belong to
  // no region. Such a grid takes the other branch, where they go into the root.
  return config.firstType === 'V' && standing.length > 0
    ? [...barsThrough('V', standing), ...barsInColumns(lying, standing.length, config.hPerSection)]
    : [...barsThrough('H', lying), ...barsInEveryRow(standing, lying.length)];
}

function muntinRatios(count: number, positions: readonly number[] | undefined, size: number): number[] {
  if (positions && positions.length === count && size > 0) {
    // A position of 50 in a height of 200 gives 0.25. The limits keep a bar that was stored on or
    // past an edge just inside the leaf.
    return positions.map((position) => clamp(position / size, 0.0001, 0.9999));
  }
  return evenRatios(count);
}

/**
 * Two bars stand at 1/3 and 2/3.
 */
const evenRatios = (count: number): number[] => Array.from({ length: count }, (_, place) => (place + 1) / (count + 1));

/**
 * These ids don't contain the mark of an automatic layout, so bars made here count as drawn by
 * hand.
 */
const ID_START: Record<GridBarType, string> = { H: 'legacy-h-', V: 'legacy-v-' };

function barsThrough(type: GridBarType, ratios: readonly number[]): RegionalBar[] {
  return ratios.map((positionRatio, place) => {
    const id = `${ID_START[type]}${place}`;
    return { id, logicalId: id, type, positionRatio, order: place + 1, parentRegionId: GRID_ROOT_REGION_ID };
  });
}

/** The verticals are cut by every horizontal. */
function barsInEveryRow(ratios: readonly number[], horizontals: number): RegionalBar[] {
  // One piece in each row, all with the same logicalId: one horizontal and one vertical give
  // legacy-v-0-0 and legacy-v-1-0, which are both the muntin legacy-v-0. Without horizontals the
  // single row is the root itself.
  return Array.from({ length: horizontals + 1 }, (_, row) =>
    ratios.map((positionRatio, place): RegionalBar => ({
      id: `${ID_START.V}${row}-${place}`,
      logicalId: `${ID_START.V}${place}`,
      type: 'V',
      positionRatio,
      order: horizontals + place + 1,
      parentRegionId: horizontals > 0 ? `${GRID_ROOT_REGION_ID}/${row}` : GRID_ROOT_REGION_ID,
    })),
  ).flat();
}

/** The stored positions run through the columns one after another. */
function barsInColumns(ratios: readonly number[], verticals: number, perColumn: readonly number[] = []): RegionalBar[] {
  const counts =
    perColumn.length === verticals + 1 ? perColumn : Array.from({ length: verticals + 1 }, () => ratios.length);
  let taken = 0;
  return counts.flatMap((count, column) => {
    const next = ratios.slice(taken, taken + count);
    taken += count;
    // A column that finds too few positions left uses none of them. With counts 1 and 2 and ratios
    // 0.25 and 0.75, the first column takes 0.25, and the second spreads its two bars to 1/3 and
    // 2/3.
    return (next.length === count ? next : evenRatios(count)).map((positionRatio, place): RegionalBar => {
      const id = `${ID_START.H}${column}-${place}`;
      return {
        id,
        logicalId: id,
        type: 'H',
        positionRatio,
        order: verticals + place + 1,
        parentRegionId: `${GRID_ROOT_REGION_ID}/${column}`,
      };
    });
  });
}
