/*
 * Pins down how a grid preview's counts become drawable: fractions are cut off, large counts stop
 * at their limits, unusable ones become 1, and the single-leaf flag changes the leaves but not
 * columns or rows.
 */
import { expect, test } from 'vitest';
import { getCustomGridPreviewLayout } from './grid-preview-layout';

test.each([
  [{ baseSpaces: 3, heightSpaces: 2 }, 2, { columns: 3, rows: 2, leaves: 2 }],
  [{ baseSpaces: 20, heightSpaces: 0 }, 9, { columns: 12, rows: 1, leaves: 6 }],
  [{ baseSpaces: NaN, heightSpaces: 2.7 }, '4', { columns: 1, rows: 2, leaves: 4 }],
  [undefined, Infinity, { columns: 1, rows: 1, leaves: 1 }],
])('a design of %j over %s leaves can be drawn', (template, leafCount, layout) => {
  expect(getCustomGridPreviewLayout(template, leafCount)).toEqual(layout);
  expect(getCustomGridPreviewLayout(template, leafCount, true)).toEqual({ ...layout, leaves: 1 });
});
