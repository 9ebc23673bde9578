/*
 * Checks that fractions are dropped before the limits apply, and that unusable input gives 1.
 */
import { expect, test } from 'vitest';
import { clampEqualPieces } from './equal-pieces';

test.each([
  [3.999, 3],
  [1000.9, 1000],
  [5000, 1000],
  [0, 1],
  [-2, 1],
  [Infinity, 1],
  [NaN, 1],
  ['7', 1],
  [undefined, 1],
])('%s counts as %i equal pieces', (value, pieces) => {
  expect(clampEqualPieces(value)).toBe(pieces);
});
