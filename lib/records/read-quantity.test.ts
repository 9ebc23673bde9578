/*
 * Pins how typed quantities turn into whole numbers, and when a lost fraction is reported.
 */
import { expect, test } from 'vitest';
import { losesFraction, readQuantity } from './read-quantity';

test('a quantity is never empty, zero or negative', () => {
  expect(['', '0', 'x', '12.5', '007', '-5'].map(readQuantity)).toEqual([1, 1, 1, 12, 7, 1]);
});

test('thousands may be grouped, and a part that is dropped can be told', () => {
  const typed = ['1,200', ' 1.200', '1,200.', '1.200,5', '12.5', '.5', '3.', '3.0'];
  // `parseInt` finds no digit at the start of ".5", so the fallback of 1 holds.
  expect(typed.map(readQuantity)).toEqual([1200, 1200, 1200, 1200, 12, 1, 3, 3]);
  expect(typed.map(losesFraction)).toEqual([false, false, false, true, true, true, false, false]);
});
