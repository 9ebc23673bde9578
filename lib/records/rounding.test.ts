/*
 * Compares `roundTo` with fixed cases and with `toFixed`, close to the half cents between -30 and
 * 30.
 */
import { expect, test } from 'vitest';
import { roundTo } from './rounding';

test('rounds what is stored, away from zero, and never to -0', () => {
  expect(roundTo(1.005, 2)).toBe(1);
  expect(roundTo(2.5, 0)).toBe(3);
  expect(roundTo(-2.5, 0)).toBe(-3);
  expect(roundTo(-0.001, 2)).toBe(0);
});

test('gives what printing gives, near every border between two results', () => {
  for (let cents = -3000; cents < 3000; cents += 1) {
    for (const distance of [0, 1e-13, -1e-13, 0.0009, -0.0009, 0.004]) {
      const value = (cents + 0.5) / 100 + distance;
      // `toBe` tells -0 from 0, and "-0.00" reads as -0, so 0 is added.
      expect(roundTo(value, 2)).toBe(Number(value.toFixed(2)) + 0);
    }
  }
});
