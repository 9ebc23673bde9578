/*
 * Derives the editor's counters from the regions that the bars create. The topology comes first,
 * then a count of bars for each split region, and from both a flat list of controls that is
 * finally sorted by role into primary and section ones. Bars that the topology leaves out are not
 * counted.
 */
import { joined } from '@/lib/records/joined';
import { buildGridTopology, parentRegionOf, regionDepth } from './grid-topology';
import type { GridDivision, GridEditorControl, GridEditorControlModel, GridRegion } from './grid-types';
import type { GridBarType, RegionalBar } from '../types';

/** The counters of the grid editor: for every region that is split, and for every part that could be, across. */
export function buildGridEditorControlModel(
  bars: readonly RegionalBar[],
  width = 1,
  height = 1,
): GridEditorControlModel {
  const topology = buildGridTopology(bars, width, height);
  const splits = splitsByRegion(topology.divisions);
  // One split anywhere changes the whole set: the pair of counters for an undivided leaf gives way
  // to one counter for each region.
  const controls = splits.size > 0 ? sectionControls(topology.allRegions, splits) : initialControls(topology.regions);
  return {
    topology,
    primaryControls: controls.filter(({ role }) => role !== 'section'),
    sectionControls: controls.filter(({ role }) => role === 'section'),
  };
}

interface Split {
  type: GridBarType;
  bars: number;
}

function splitsByRegion(divisions: readonly GridDivision[]): Map<string, Split> {
  const splits = new Map<string, Split>();
  for (const division of divisions) {
    const region = parentRegionOf(division);
    // The type may be overwritten each time, because the topology keeps bars of only one direction
    // in a region.
    splits.set(region, { type: division.type, bars: (splits.get(region)?.bars ?? 0) + 1 });
  }
  return splits;
}

/** An undivided leaf can be split either way. */
const initialControls = (regions: readonly GridRegion[]): GridEditorControl[] =>
  regions.flatMap((region) => [
    { region, type: 'H', count: 0, label: 'Horizontales', depth: 0, role: 'initial' },
    { region, type: 'V', count: 0, label: 'Verticales', depth: 0, role: 'initial' },
  ]);

/** Parents stand before their parts, so that a part's name can begin with its parent's. */
function sectionControls(regions: readonly GridRegion[], splits: ReadonlyMap<string, Split>): GridEditorControl[] {
  // Filled while the regions are walked, so each part finds its parent's name ready. The root puts
  // none in, which is why its parts are called 'Superior' and not 'Principales · Superior'.
  const names = new Map<string, string>();
  return regions.flatMap((region): GridEditorControl[] => {
    // The root has no parent, and the empty id in its place matches no split.
    const { id, parentRegionId = '' } = region;
    const split = splits.get(id);
    const around = splits.get(parentRegionId);
    if (around) {
      const label = joined([names.get(parentRegionId), placeName(region, around)]);
      names.set(id, label);
      // A part that isn't split yet is offered the other direction with a count of 0, since more
      // bars in its parent's direction belong to the parent's counter.
      const type = split?.type ?? (around.type === 'H' ? 'V' : 'H');
      return [{ region, type, count: split?.bars ?? 0, label, depth: regionDepth(id), role: 'section' }];
    }
    // Only the root gets this far, as every other region came out of a split parent.
    return split
      ? [{ region, type: split.type, count: split.bars, label: 'Principales', depth: 0, role: 'primary' }]
      : [];
  });
}

const ENDS: Record<GridBarType, readonly [first: string, last: string]> = {
  H: ['Superior', 'Inferior'],
  V: ['Izquierda', 'Derecha'],
};

function placeName({ id }: GridRegion, { type, bars }: Split): string {
  // The last number of the id is the place among its siblings: 'root/1/2' gives 2.
  const place = Number(id.slice(id.lastIndexOf('/') + 1));
  if (place === 0) return ENDS[type][0];
  // Places run from 0 to the number of bars, so the last part has that number. Three horizontals
  // give Superior, Centro 1, Centro 2 and Inferior; with two there is a single middle part, which
  // needs no number.
  if (place === bars) return ENDS[type][1];
  return bars === 2 ? 'Centro' : `Centro ${place}`;
}
