/*
 * Checks the least insets at the first drawing, with and without reported metrics.
 */
import { expect, test } from 'vitest';
import { firstMetrics } from './safe-area';

test('the first insets leave room at the top and bottom of every window', () => {
  expect(firstMetrics(null).insets).toEqual({ top: 16, bottom: 12, left: 0, right: 0 });
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  // The top of 24 exceeds 16 and stays, the bottom of 0 rises to 12, and the sides pass unchanged.
  expect(firstMetrics({ frame, insets: { top: 24, bottom: 0, left: 3, right: 0 } })).toEqual({
    frame,
    insets: { top: 24, bottom: 12, left: 3, right: 0 },
  });
});
