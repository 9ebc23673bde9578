/*
 * Checks roundTo at ties and near zero, where toBe, which uses Object.is, tells -0 from 0.
 */
import { expect, test } from 'vitest';
import { roundTo } from './rounding';

test('rounds what is stored, away from zero, and never to -0', () => {
  expect(roundTo(1.005, 2)).toBe(1);
  expect(roundTo(2.5, 0)).toBe(3);
  expect(roundTo(-2.5, 0)).toBe(-3);
  expect(roundTo(-0.001, 2)).toBe(0);
});
