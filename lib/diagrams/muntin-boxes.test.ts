/*
 * Checks where muntin bars land on a pane, for free layouts and for bars that cross the whole
 * pane.
 */
import { expect, test } from 'vitest';
import { muntinBoxes } from './muntin-boxes';

const pane = { x: 10, y: 20, width: 100, height: 200 };
const leaf = { widthCm: 50, heightCm: 100 };

test('a bar of a free layout crosses its own region only', () => {
  const bars = [
    { id: 'a', type: 'H' as const, position: 50, positionRatio: 0.5, order: 1, parentRegionId: 'root' },
    { id: 'b', type: 'V' as const, position: 10, positionRatio: 0.2, order: 2, parentRegionId: 'root/1' },
  ];
  // Bar a has its centre at 20 + 0.5 × 200 = 120, so it starts at 118. Bar b belongs to the part
  // below it and runs from 120 down for 100.
  expect(muntinBoxes(bars, pane, 4, leaf).map(({ box }) => box)).toEqual([
    { x: 10, y: 118, width: 100, height: 4 },
    { x: 28, y: 120, width: 4, height: 100 },
  ]);

  // One bar without a fraction, and all of them cross the pane.
  const [across, upright] = bars;
  const mixed = [across, { ...upright, positionRatio: undefined }].filter((bar) => bar !== undefined);
  expect(muntinBoxes(mixed as typeof bars, pane, 4, leaf)[1]?.box).toEqual({ x: 28, y: 20, width: 4, height: 200 });
});

test('a bar beyond its leaf lies on the edge', () => {
  const [bar] = muntinBoxes([{ type: 'H', position: 130, order: 0 }], pane, 4, leaf);
  // 130 of 100 cm is cut to the full height, which centres the bar on the lower edge at 220.
  expect(bar?.box).toEqual({ x: 10, y: 218, width: 100, height: 4 });
});
