/*
 * Checks the compact height at both bounds, 168 and 360, between them, and for a piece without a
 * width.
 */
import { expect, test } from 'vitest';
import { diagramHeight } from './diagram-height';

test.each([
  [100, 100, 250],
  [200, 100, 195],
  [1000, 100, 168],
  [30, 100, 360],
  [0, 100, 250],
])('a compact drawing of %f × %f cm is %f high', (width, height, units) => {
  expect(diagramHeight(width, height, true)).toBe(units);
  expect(diagramHeight(width, height, false)).toBe(280);
});
