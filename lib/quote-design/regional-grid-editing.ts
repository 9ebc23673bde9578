import { redistributeRegionalBars } from '@/lib/engine/grid/grid-redistribution';
import { buildGridTopology, clearGridBounds, parentRegionOf } from '@/lib/engine/grid/grid-topology';
import type { GridBounds, GridDivision } from '@/lib/engine/grid/grid-types';
import type { GridBarType, RegionalBar } from '@/lib/engine/types';
import { boxOfBounds, type EditedLeaf, type GridDrawing } from './regional-grid-drawing';

/** Around a bar and its handle: fingers are thick. Screen units. */
const NEAR = 16;
const BEFORE_START = 4;
const BEYOND_HANDLE = 18;

/** The bar under a finger: of several the nearest. */
export function gridBarAt(
  divisions: readonly GridDivision[],
  drawing: GridDrawing,
  x: number,
  y: number,
): GridDivision | undefined {
  const [nearest] = divisions
    .map((bar) => ({ bar, distance: distanceTo(bar, drawing, x, y) }))
    .filter(({ distance }) => distance <= NEAR)
    .sort((a, b) => a.distance - b.distance);
  return nearest?.bar;
}

function distanceTo(
  { type, parentBounds, position }: GridDivision,
  drawing: GridDrawing,
  x: number,
  y: number,
): number {
  const region = boxOfBounds(drawing, parentBounds);
  const [along, start, length, distance] =
    type === 'H'
      ? [x, region.x, region.width, Math.abs(y - drawing.leaf.y - position * drawing.scaleY)]
      : [y, region.y, region.height, Math.abs(x - drawing.leaf.x - position * drawing.scaleX)];
  return along >= start - BEFORE_START && along <= start + length + BEYOND_HANDLE ? distance : Infinity;
}

/** The narrowest pane that a drag leaves, in centimetres. */
const NARROWEST_PANE = 3;

/**
 * Where a bar may be dragged to. Bars of its direction stop it, also those within the two regions beside it. Where there
 * is no room it stays.
 */
export function dragRange(
  bar: GridDivision,
  divisions: readonly GridDivision[],
  leaf: EditedLeaf,
): [least: number, most: number] {
  const region = parentRegionOf(bar);
  const parallel = divisions.filter(({ type }) => type === bar.type);
  const siblings = parallel.filter((other) => parentRegionOf(other) === region);
  const place = siblings.findIndex(({ id }) => id === bar.id);
  const within = (part: number) =>
    parallel.filter((other) => `${parentRegionOf(other)}/`.startsWith(`${region}/${part}/`));

  const { left, top, right, bottom } = clearBounds(bar.parentBounds, leaf);
  const [start, end, thickness] =
    bar.type === 'H' ? [top, bottom, leaf.profileHeightCm] : [left, right, leaf.profileWidthCm];
  const half = thickness / 2;
  const before = [...siblings.slice(0, place), ...within(place)].map(({ position }) => position + half);
  const after = [...siblings.slice(place + 1), ...within(place + 1)].map(({ position }) => position - half);
  const least = Math.max(start, ...before) + NARROWEST_PANE + half;
  const most = Math.min(end, ...after) - NARROWEST_PANE - half;
  return least <= most ? [least, most] : [bar.position, bar.position];
}

const clearBounds = (bounds: GridBounds, leaf: EditedLeaf): GridBounds =>
  clearGridBounds(bounds, leaf.anchoCm, leaf.altoCm, leaf.profileWidthCm, leaf.profileHeightCm);

/** Its own centre line only: bars within the regions beside it keep their places. */
export const withBarMoved = (
  bars: readonly RegionalBar[],
  barId: string,
  position: number,
  leaf: EditedLeaf,
): RegionalBar[] =>
  bars.map((bar) => {
    const size = bar.type === 'H' ? leaf.altoCm : leaf.anchoCm;
    return bar.id === barId ? { ...bar, positionRatio: position / Math.max(1, size) } : bar;
  });

export interface BarCountChange {
  bars: readonly RegionalBar[];
  /** What splits the parts of the region further is lost: the user is asked first. */
  clearsParts: boolean;
}

/** One bar more or less in a region. The others are spread anew, with equal openings. */
export function changeBarCount(
  bars: readonly RegionalBar[],
  regionId: string,
  type: GridBarType,
  step: 1 | -1,
  leaf: EditedLeaf,
  stamp: string,
): BarCountChange {
  const region = buildGridTopology(bars, leaf.anchoCm, leaf.altoCm).allRegions.find(({ id }) => id === regionId);
  if (!region) return { bars, clearsParts: false };
  const held = bars.filter((bar) => bar.type === type && parentRegionOf(bar) === regionId).length;
  const count = Math.max(0, held + step);
  const thickness = type === 'H' ? leaf.profileHeightCm : leaf.profileWidthCm;
  // Between the faces of the bars around the region: so the panes are equal.
  const open = { ...region, bounds: clearBounds(region.bounds, leaf) };
  return {
    bars: redistributeRegionalBars(bars, open, type, count, leaf.anchoCm, leaf.altoCm, stamp, thickness),
    clearsParts: count < held && bars.some((bar) => parentRegionOf(bar).startsWith(`${regionId}/`)),
  };
}
