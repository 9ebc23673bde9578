/*
 * Checks that separators, dots and percent signs each become one dash in a folder name.
 */
import { expect, test } from 'vitest';
import { safeId } from './safe-id';

test.each([
  ['installation:work-order:1772366400000', 'installation-work-order-1772366400000'],
  ['PRJ-mk3_a1', 'PRJ-mk3_a1'],
  ['../otra/%2e%2e', '---otra--2e-2e'],
])('%s names the folder %s', (id, folder) => {
  expect(safeId(id)).toBe(folder);
});
