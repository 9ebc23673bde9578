import type { GridBounds, GridDivision, GridRegion, GridTopology } from './grid-types';
import type { RegionalBar } from './types';

/** The whole clear opening of a leaf. */
export const GRID_ROOT_REGION_ID = 'root';

/** Bars stay at least so far inside the region that they split. */
const EDGE = 0.0001;

/** The regions of a free layout, and its bars in their places; bars of regions that don't exist are left out. */
export function buildGridTopology(bars: readonly RegionalBar[], width = 1, height = 1): GridTopology {
  const topology: GridTopology = { regions: [], allRegions: [], divisions: [] };

  const visit = (region: GridRegion) => {
    topology.allRegions.push(region);
    const divisions = splitRegion(
      region.bounds,
      bars.filter((bar) => (bar.parentRegionId ?? GRID_ROOT_REGION_ID) === region.id),
      width,
      height,
    );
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
