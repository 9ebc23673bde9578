/*
 * Checks the grid editor's geometry without a screen, from laying out the leaf to finding,
 * dragging and counting bars. The tests share one leaf and its drawing, and positions go through
 * the grid topology, which turns ratios into centimetres before a bar is searched for or its range
 * is measured. Expected values are centimetres for ranges and panes, and screen units for the
 * drawing, touches and badges.
 */
import { expect, test } from 'vitest';
import { fixtureBar } from '@/lib/engine/grid/grid-fixture';
import { buildGridTopology, getGridClearRegions } from '@/lib/engine/grid/grid-topology';
import type { RegionalBar } from '@/lib/engine/types';
import { getGridClearDimensionPresentation, layOutGridDrawing } from './regional-grid-drawing';
import { changeBarCount, dragRange, gridBarAt, withBarMoved } from './regional-grid-editing';

const LEAF = { anchoCm: 100, altoCm: 150, profileWidthCm: 1.2, profileHeightCm: 1.2 };
/**
 * The window leaves 342 for the drawing and 278 for the leaf; the height of 390 is the tighter
 * limit, so the leaf is 260 wide and a centimetre is 2.6 units.
 */
const DRAWING = layOutGridDrawing(LEAF, 390, 390);

const inPlace = (bars: RegionalBar[]) => buildGridTopology(bars, LEAF.anchoCm, LEAF.altoCm).divisions;

test('the leaf fills the drawing in its own proportions, on narrow windows too', () => {
  expect(DRAWING).toMatchObject({ width: 342, height: 450, leaf: { x: 41, y: 28, width: 260, height: 390 } });
  const wide = layOutGridDrawing({ ...LEAF, anchoCm: 300 }, 390);
  expect(wide.leaf).toEqual({ x: 32, y: 28, width: 278, height: 139 });
  expect(layOutGridDrawing({ ...LEAF, anchoCm: 0 }, 390).leaf.width).toBe(278);
});

// H1 is drawn at y = 28 + 75 × 2.6 = 223 and V2 at x = 41 + 50 × 2.6 = 171, in the lower half
// only.
test('a finger takes the nearest bar, by its handle too, and none in the margin', () => {
  const bars = inPlace([fixtureBar('H', 0.5, 1), fixtureBar('V', 0.5, 2, 'root/1')]);
  const at = (x: number, y: number) => gridBarAt(bars, DRAWING, x, y)?.id;
  const middle = { x: 171, y: 223 };
  expect([at(middle.x + 5, middle.y + 9), at(middle.x + 9, middle.y + 5)]).toEqual(['V2', 'H1']);
  // The handle stands 10 beyond the leaf's edge.
  expect([at(311, middle.y), at(330, middle.y), at(middle.x, 428), at(60, 60)]).toEqual([
    'H1',
    undefined,
    'V2',
    undefined,
  ]);
});

// A limit keeps 3 for the pane and half a bar, 0.6, from an edge: 3.6. From another bar's centre
// it is 4.2, as that bar's half counts too: 30 + 4.2 = 34.2. In the last case 76.2 would exceed
// 73.8, so the bar keeps its 75.
test.each([
  ['the edges of its region', [fixtureBar('H', 0.5, 1)], [3.6, 146.4]],
  ['its neighbours', [fixtureBar('H', 0.5, 1), fixtureBar('H', 0.2, 2), fixtureBar('H', 0.8, 3)], [34.2, 115.8]],
  [
    'bars of its direction within the regions beside it, at any depth',
    [
      fixtureBar('H', 0.5, 1),
      fixtureBar('V', 0.5, 2, 'root/0'),
      fixtureBar('H', 0.3, 3, 'root/0/1'),
      fixtureBar('H', 0.9, 4, 'root/1'),
    ],
    [49.2, 130.8],
  ],
  [
    'nothing that lies elsewhere',
    [fixtureBar('H', 0.5, 1), fixtureBar('H', 0.8, 2), fixtureBar('H', 0.9, 3, 'root/2')],
    [3.6, 115.8],
  ],
  [
    'where there is no room it stays',
    [fixtureBar('H', 0.5, 1), fixtureBar('H', 0.48, 2), fixtureBar('H', 0.52, 3)],
    [75, 75],
  ],
])('a dragged bar is stopped by %s', (_case, bars, range) => {
  // The range takes neighbours from the order of the divisions, so the topology must sort siblings
  // by position: H1 is listed first here though H2 lies above it.
  const divisions = inPlace(bars);
  const dragged = divisions.find(({ id }) => id === 'H1');
  const limits = dragged && dragRange(dragged, divisions, LEAF);
  expect(limits?.map((limit) => Number(limit.toFixed(6)))).toEqual(range);
});

// Two bars of 1.2 leave three openings of 49.2 in 150, which puts the first centre at 49.8. Only a
// step down clears parts, and only where a bar lies deeper than the region.
test('a counter spreads the bars of its region, and says when it would clear the parts of it', () => {
  const one = changeBarCount([], 'root', 'H', 1, LEAF, 'now').bars;
  const two = changeBarCount(one, 'root', 'H', 1, LEAF, 'later');
  expect(two.bars.map(({ positionRatio }) => Number((positionRatio * 150).toFixed(6)))).toEqual([49.8, 100.2]);
  const split = [...two.bars, fixtureBar('V', 0.5, 9, 'root/1')];
  const clears = (step: 1 | -1, bars = split) => changeBarCount(bars, 'root', 'H', step, LEAF, 'now').clearsParts;
  expect([clears(1), clears(-1), clears(-1, [...two.bars])]).toEqual([false, true, false]);
  expect(withBarMoved(split, 'V9', 30, LEAF)[2]?.positionRatio).toBe(0.3);
});

// The bar at 75 takes 0.6 from the upper part, and (74.4 − 1.2) / 2 is 36.6.
test('panes of one part are equal, though the bar below that part takes some of its room', () => {
  const top = [fixtureBar('H', 0.5, 1), fixtureBar('V', 0.5, 2, 'root/0')];
  const { bars } = changeBarCount(top, 'root/0/0', 'H', 1, LEAF, 'now');
  const [upper, lower] = getGridClearRegions(bars, LEAF.anchoCm, LEAF.altoCm, 1.2);
  expect(upper?.alto).toBeCloseTo(36.6);
  expect(lower?.alto).toBeCloseTo(36.6);
});

// The second row meets both thresholds exactly; one unit less in width hides the measures.
test.each([
  [100, 50, 86, 36, true],
  [64, 39, 54, 29, true],
  [63, 39, 53, 29, false],
  [5, 5, 16, 16, false],
])('a space of %i × %i', (width, height, badgeWidth, badgeHeight, canShowMeasures) =>
  expect(getGridClearDimensionPresentation(width, height)).toEqual({ badgeWidth, badgeHeight, canShowMeasures }),
);
