/*
 * Gives the grid step bars with regions, whatever form a grid was stored in. Bars that were stored
 * are copied as they are; otherwise counts or positions become muntins with ratios of the opening,
 * and these are then laid into regions. The muntins that run through the leaf come first and get
 * the lowest orders, since the regions named by the others exist only once these have split the
 * root.
 */
import { toLength } from '@/lib/engine/grid/grid-openings';
import { GRID_ROOT_REGION_ID } from '@/lib/engine/grid/grid-topology';
import type { GridLeafOpeningMetrics } from '@/lib/engine/grid/grid-types';
import type { GridBarType, GridConfig, RegionalBar } from '@/lib/engine/types';

/** The bars of a stored grid, for the grid step. Older records hold only how many muntins there are, perhaps where. */
export function restoreLegacyGridBars(
  config: GridConfig,
  leaf: GridLeafOpeningMetrics,
  leafIndex: number,
): RegionalBar[] {
  if (config.regionalBars?.length) return config.regionalBars.map((bar) => ({ ...bar }));
  const lying = muntins(leafIndex, 'H', config.posicionesH, config.intermediosH, leaf.alto, leaf.altoExterior);
  const standing = muntins(leafIndex, 'V', config.posicionesV, config.intermediosV, leaf.ancho, leaf.anchoExterior);
  // Horizontals run through unless the record says V, so also where it says nothing.
  if (config.firstType !== 'V') return [...throughLeaf(lying), ...throughParts(standing, lying.length)];

  // Counts per column that are missing or all 0 say nothing: the horizontals then cross every
  // column.
  const counted = config.hPerSection?.some((count) => count > 0) ? config.hPerSection : null;
  return [
    ...throughLeaf(standing),
    ...(counted ? inColumns(lying, counted, standing.length) : throughParts(lying, standing.length)),
  ];
}

/**
 * One muntin before it is cut; its pieces share the logicalId and differ in the copy number of
 * their id.
 */
interface Muntin {
  logicalId: string;
  type: GridBarType;
  positionRatio: number;
}

/** Stored positions count in the leaf's exterior; without any the muntins are evenly spread. */
function muntins(
  leafIndex: number,
  type: GridBarType,
  stored: readonly number[] = [],
  count = 0,
  opening: number,
  exterior: number,
): Muntin[] {
  // With an exterior of 160 and an opening of 150, a stored 80 becomes 75, a ratio of 0.5.
  const scale = exterior > 0 ? opening / exterior : 1;
  const positions =
    stored.length > 0
      ? stored.map((position) => toLength(position * scale))
      : Array.from({ length: count }, (_, place) => (opening * (place + 1)) / (count + 1));
  return positions.map((position, place) => ({
    logicalId: `${type}-legacy-${leafIndex}-${place}`,
    type,
    positionRatio: position / Math.max(1, opening),
  }));
}

const barOf = (muntin: Muntin, order: number, parentRegionId = GRID_ROOT_REGION_ID, copy = 0): RegionalBar => ({
  id: `${muntin.logicalId}-${copy}`,
  ...muntin,
  order,
  parentRegionId,
});

const part = (place: number): string => `${GRID_ROOT_REGION_ID}/${place}`;

const throughLeaf = (bars: readonly Muntin[]): RegionalBar[] => bars.map((muntin, place) => barOf(muntin, place + 1));

/** Each is cut by the muntins that run through the leaf. */
function throughParts(bars: readonly Muntin[], cuts: number): RegionalBar[] {
  return bars.flatMap((muntin, place) => {
    const order = cuts + place + 1;
    // With nothing to cut it, the muntin stays in the root, which has no parts.
    if (cuts === 0) return [barOf(muntin, order)];
    return Array.from({ length: cuts + 1 }, (_, copy) => barOf(muntin, order, part(copy), copy));
  });
}

/** The horizontals are stored one column after another. */
function inColumns(bars: readonly Muntin[], counts: readonly number[], verticals: number): RegionalBar[] {
  // Counts of [0, 2] give root/1 twice, one region for each horizontal in turn.
  const columns = counts.flatMap((count, column) => Array.from({ length: count }, () => part(column)));
  // Muntins beyond the counted ones are dropped; without a column they would fall back to the root
  // region.
  return bars.slice(0, columns.length).map((muntin, place) => barOf(muntin, verticals + place + 1, columns[place]));
}
