/*
 * Checks the weight of a single pane, its sides in centimetres.
 */
import { expect, test } from 'vitest';
import { calcPesoVidrio } from './glass-weight';

test('a square metre of 6 mm glass weighs 15 kg', () => {
  expect(calcPesoVidrio(100, 100, 6)).toBe(15);
});
