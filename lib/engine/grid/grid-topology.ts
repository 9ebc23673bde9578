import { grouped } from '@/lib/records/grouped';
import type { ClearGridRegion, GridBounds, GridDivision, GridRegion, GridTopology } from './grid-types';
import type { RegionalBar } from '../types';

/** The whole clear opening of a leaf. */
export const GRID_ROOT_REGION_ID = 'root';

/** Bars stay at least so far inside the region that they split; an edge so near to the leaf's border lies on it. */
const EDGE = 0.0001;

export const parentRegionOf = (bar: RegionalBar): string => bar.parentRegionId ?? GRID_ROOT_REGION_ID;

/** The regions of a free layout, and its bars in their places; bars of regions that don't exist are left out. */
export function buildGridTopology(bars: readonly RegionalBar[], width = 1, height = 1): GridTopology {
  const topology: GridTopology = { regions: [], allRegions: [], divisions: [] };
  const barsByRegion = grouped(bars, parentRegionOf);

  const visit = (region: GridRegion) => {
    topology.allRegions.push(region);
    const divisions = splitRegion(region.bounds, barsByRegion.get(region.id) ?? [], width, height);
    if (divisions.length === 0) topology.regions.push(region);
    topology.divisions.push(...divisions);
    childBounds(region.bounds, divisions).forEach((bounds, place) =>
      visit({ id: `${region.id}/${place}`, parentRegionId: region.id, bounds }),
    );
  };
  visit({ id: GRID_ROOT_REGION_ID, bounds: { left: 0, top: 0, right: width, bottom: height } });
  return topology;
}

/** The oldest bar decides which way a region is split; bars of the other direction don't count. */
function splitRegion(bounds: GridBounds, bars: readonly RegionalBar[], width: number, height: number): GridDivision[] {
  const byAge = [...bars].sort((a, b) => a.order - b.order || a.positionRatio - b.positionRatio);
  const type = byAge[0]?.type;
  const [start, end, scale] = type === 'H' ? [bounds.top, bounds.bottom, height] : [bounds.left, bounds.right, width];
  return byAge
    .filter((bar) => bar.type === type)
    .map((bar) => ({
      ...bar,
      parentBounds: bounds,
      position: Math.max(start + EDGE, Math.min(end - EDGE, bar.positionRatio * scale)),
    }))
    .sort((a, b) => a.position - b.position);
}

function childBounds(bounds: GridBounds, divisions: readonly GridDivision[]): GridBounds[] {
  if (divisions.length === 0) return [];
  const [from, to] = divisions[0]?.type === 'H' ? (['top', 'bottom'] as const) : (['left', 'right'] as const);
  const cuts = [bounds[from], ...divisions.map((division) => division.position), bounds[to]];
  return cuts.slice(1).map((cut, place) => ({ ...bounds, [from]: cuts[place], [to]: cut }));
}

/** What a finger at this point means: the smallest region there, however deep it lies. */
export function findDeepestGridRegionAtPoint(
  regions: readonly GridRegion[],
  x: number,
  y: number,
): GridRegion | undefined {
  return regions
    .filter(
      ({ bounds }) =>
        x >= bounds.left - EDGE && x <= bounds.right + EDGE && y >= bounds.top - EDGE && y <= bounds.bottom + EDGE,
    )
    .sort(
      (a, b) => regionDepth(b.id) - regionDepth(a.id) || area(a.bounds) - area(b.bounds) || (a.id < b.id ? -1 : 1),
    )[0];
}

/** How many regions it lies in. */
export const regionDepth = (regionId: string): number => regionId.split('/').length - 1;

const area = ({ left, top, right, bottom }: GridBounds): number => (right - left) * (bottom - top);

/** What bars of this width leave open of each region. */
export function getGridClearRegions(
  bars: readonly RegionalBar[],
  width: number,
  height: number,
  separatorWidth = 0,
  separatorHeight = separatorWidth,
): ClearGridRegion[] {
  return buildGridTopology(bars, width, height).regions.map((region) =>
    clearGridRegion(region, width, height, separatorWidth, separatorHeight),
  );
}

/** The region between the bars around it, whatever splits it further. */
export function clearGridRegion(
  region: GridRegion,
  width: number,
  height: number,
  separatorWidth: number,
  separatorHeight: number,
): ClearGridRegion {
  const clearBounds = clearGridBounds(region.bounds, width, height, separatorWidth, separatorHeight);
  return {
    ...region,
    clearBounds,
    ancho: Math.max(0, clearBounds.right - clearBounds.left),
    alto: Math.max(0, clearBounds.bottom - clearBounds.top),
  };
}

/** Only edges inside the leaf are bars, and a region loses half of each. */
export function clearGridBounds(
  { left, top, right, bottom }: GridBounds,
  width: number,
  height: number,
  separatorWidth: number,
  separatorHeight: number,
): GridBounds {
  const across = Math.max(0, separatorWidth) / 2;
  const along = Math.max(0, separatorHeight) / 2;
  return {
    left: left > EDGE ? left + across : left,
    top: top > EDGE ? top + along : top,
    right: right < width - EDGE ? right - across : right,
    bottom: bottom < height - EDGE ? bottom - along : bottom,
  };
}
