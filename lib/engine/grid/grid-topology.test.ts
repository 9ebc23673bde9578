/*
 * Checks how free bars divide a leaf into regions, which region a point belongs to, and how much
 * the bars leave open. The bars are built by hand with their order, since age and not position
 * decides which way a region is split.
 */
import { expect, test } from 'vitest';
import { buildGridTopology, findDeepestGridRegionAtPoint, getGridClearRegions } from './grid-topology';
import type { RegionalBar } from '../types';

const bar = (type: 'H' | 'V', positionRatio: number, order: number, parentRegionId?: string): RegionalBar => ({
  id: `${type}${order}`,
  type,
  positionRatio,
  order,
  parentRegionId,
});

test('a bar splits its own region only, and bars across the first one or without a region are left out', () => {
  // H1 is the oldest in the root, so V3 across it is dropped; H5 names a region that doesn't
  // exist. H2 and H1 cut the height of 200 at 50 and 150, and V4 halves the part between them.
  const bars = [
    bar('V', 0.5, 4, 'root/1'),
    bar('H', 0.75, 1),
    bar('H', 0.25, 2),
    bar('V', 0.3, 3),
    bar('H', 0.5, 5, 'root/7'),
  ];
  const { regions, allRegions, divisions } = buildGridTopology(bars, 100, 200);
  expect(regions.map((region) => region.id)).toEqual(['root/0', 'root/1/0', 'root/1/1', 'root/2']);
  // The root, its three parts and the two parts of root/1.
  expect(allRegions).toHaveLength(6);
  expect(regions[2]?.bounds).toEqual({ left: 50, top: 50, right: 100, bottom: 150 });
  expect(divisions.map((division) => [division.id, division.position])).toEqual([
    ['H2', 50],
    ['H1', 150],
    ['V4', 50],
  ]);
  // A point on the edge of two parts belongs to the deeper one, and between equals to the smaller.
  const regionAt = (x: number, y: number) => findDeepestGridRegionAtPoint(allRegions, x, y)?.id;
  expect([regionAt(70, 100), regionAt(70, 50), regionAt(70, 10), regionAt(70, 201)]).toEqual([
    'root/1/1',
    'root/1/1',
    'root/0',
    undefined,
  ]);
});

test('a bar on the border stays inside its region', () => {
  // A ratio of 1 would lie at 100 and leave a part without width, so the bar is held 0.0001
  // inside.
  expect(buildGridTopology([bar('V', 1, 1)], 100, 200).divisions[0]?.position).toBeCloseTo(99.9999, 6);
  expect(buildGridTopology([]).regions).toEqual([{ id: 'root', bounds: { left: 0, top: 0, right: 1, bottom: 1 } }]);
});

test('a pane ends at the face of each bar beside it, not at its centre', () => {
  // Half a bar goes at each inner edge: 50 - 3.6 / 2 = 48.2 in width and 100 - 2 / 2 = 99 in
  // height. The right half has no lying bar and keeps its 200.
  const panes = getGridClearRegions([bar('V', 0.5, 1), bar('H', 0.5, 2, 'root/0')], 100, 200, 3.6, 2);
  expect(panes.map(({ ancho, alto }) => [ancho, alto])).toEqual([
    [48.2, 99],
    [48.2, 99],
    [48.2, 200],
  ]);
});
