/*
 * Pins down that typed text counts by its leading number, so "12,5" gives 12, and that text
 * without one gives the fallback.
 */
import { expect, test } from 'vitest';
import { normalizeQuantity, readTestOpening } from './typed-numbers';

test.each([
  ['', '0', 120, 150],
  ['abc', '0.0', 120, 150],
  ['12,5', '80cm', 12, 80],
  ['-10', ' 1e2', -10, 100],
])('the test opening "%s" × "%s"', (typedBase, typedHeight, base, height) => {
  expect(readTestOpening(typedBase, typedHeight)).toEqual({ base, height });
});

// "2.7" is cut to 2, while "-3" is lifted to the minimum 0.
test.each([
  ['2.7', 1, 2],
  ['12abc', 1, 12],
  ['0', 1, 1],
  ['-3', 0, 0],
  ['', 1, 1],
  ['abc', 0, 0],
])('the quantity "%s", at least %i', (typed, minimum, quantity) => {
  expect(normalizeQuantity(typed, minimum)).toBe(quantity);
});
