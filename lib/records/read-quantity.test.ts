import { expect, test } from 'vitest';
import { readQuantity } from './read-quantity';

test('a quantity is never empty, zero or negative', () => {
  expect(['', '0', 'x', '12.5', '007', '-5'].map(readQuantity)).toEqual([1, 1, 1, 12, 7, 1]);
});
