import { clamp } from '@/lib/records/clamp';
import { buildGridTopology, parentRegionOf } from './grid-topology';
import type { GridRegion } from './grid-types';
import type { GridBarType, RegionalBar } from '../types';

/**
 * Gives one region of a leaf this many bars, evenly spread. What lies in its parts stays in the part that is then
 * nearest; with fewer bars than before it goes. A region that is split the other way stays as it is.
 */
export function redistributeRegionalBars(
  bars: readonly RegionalBar[],
  region: GridRegion,
  type: GridBarType,
  count: number,
  width: number,
  height: number,
  /** Makes the ids of new bars unique: the time, for example. */
  stamp: string,
  profileWidth = 0,
): readonly RegionalBar[] {
  const own = bars.filter((bar) => parentRegionOf(bar) === region.id).sort((a, b) => a.positionRatio - b.positionRatio);
  if (own[0] && own[0].type !== type) return bars;

  const isNested = (bar: RegionalBar) => parentRegionOf(bar).startsWith(`${region.id}/`);
  const others = bars.filter((bar) => parentRegionOf(bar) !== region.id && !isNested(bar));
  const axis = axisOf(type, width, height);
  const spread = spreadBars({ bars, own, region, count, stamp, profileWidth, axis });
  const divided = inOrder([...others, ...spread]);

  const nested = bars.filter(isNested);
  const parts = partsOf(region, bars, width, height);
  if (nested.length === 0 || parts.length === 0 || spread.length < own.filter((bar) => bar.type === type).length) {
    return divided;
  }
  const newParts = partsOf(region, divided, width, height);
  return inOrder([...divided, ...nested.flatMap((bar) => moveToNewPart(bar, parts, newParts, axis))]);
}

/** The centres of bars that leave equal openings between them. */
export function distributeProfilePositions(start: number, end: number, count: number, profileWidth = 0): number[] {
  const bars = Math.max(0, Math.floor(count));
  const span = Math.max(0, end - start);
  const barWidth = Math.max(0, Math.min(profileWidth, span / bars));
  const gap = Math.max(0, (span - bars * barWidth) / (bars + 1));
  return Array.from({ length: bars }, (_, place) => start + gap * (place + 1) + barWidth * (place + 0.5));
}

/** The direction in which bars of one type are moved. */
interface Axis {
  type: GridBarType;
  from: 'left' | 'top';
  to: 'right' | 'bottom';
  /** Of the whole leaf, which ratios count from. */
  scale: number;
}

const axisOf = (type: GridBarType, width: number, height: number): Axis =>
  type === 'H'
    ? { type, from: 'top', to: 'bottom', scale: Math.max(1, height) }
    : { type, from: 'left', to: 'right', scale: Math.max(1, width) };

interface Spread {
  bars: readonly RegionalBar[];
  own: readonly RegionalBar[];
  region: GridRegion;
  count: number;
  stamp: string;
  profileWidth: number;
  axis: Axis;
}

/** The bars that the region has keep their names, so that an editor still knows them. */
function spreadBars({ bars, own, region, count, stamp, profileWidth, axis }: Spread): RegionalBar[] {
  const { type, from, to, scale } = axis;
  const kept = own.filter((bar) => bar.type === type);
  const lastOrder = bars.reduce((last, bar) => Math.max(last, bar.order), 0);
  return distributeProfilePositions(region.bounds[from], region.bounds[to], count, profileWidth).map(
    (position, place) => {
      const id = `${type}-${region.id.replaceAll('/', '-')}-${stamp}-${place}`;
      const { id: barId, logicalId, order } = kept[place] ?? { id, logicalId: id, order: lastOrder + place + 1 };
      return { id: barId, logicalId, type, positionRatio: position / scale, order, parentRegionId: region.id };
    },
  );
}

/** From the left or from the top. */
const partsOf = (region: GridRegion, bars: readonly RegionalBar[], width: number, height: number): GridRegion[] =>
  buildGridTopology(bars, width, height).allRegions.filter(({ parentRegionId }) => parentRegionId === region.id);

/** Only bars that lie as the region's own do must move with their part. */
function moveToNewPart(
  bar: RegionalBar,
  parts: readonly GridRegion[],
  newParts: readonly GridRegion[],
  { type, from, to, scale }: Axis,
): RegionalBar[] {
  const parentId = parentRegionOf(bar);
  const index = parts.findIndex(({ id }) => parentId === id || parentId.startsWith(`${id}/`));
  const part = parts[index];
  const newPart = newParts[Math.min(newParts.length - 1, Math.floor(((index + 0.5) * newParts.length) / parts.length))];
  if (!part || !newPart) return [];
  const moved = { ...bar, parentRegionId: newPart.id + parentId.slice(part.id.length) };
  if (bar.type !== type) return [moved];
  const length = (region: GridRegion) => region.bounds[to] - region.bounds[from];
  const place = (bar.positionRatio * scale - part.bounds[from]) / Math.max(0.0001, length(part));
  const position = newPart.bounds[from] + clamp(place, 0.001, 0.999) * length(newPart);
  return [{ ...moved, positionRatio: position / scale }];
}

const inOrder = (bars: readonly RegionalBar[]): RegionalBar[] => [...bars].sort((a, b) => a.order - b.order);
