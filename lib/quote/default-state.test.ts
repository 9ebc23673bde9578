/*
 * Gathers each object nested in two freshly made quotations and compares them by identity, since
 * equal contents are expected and only a shared reference would let edits leak across.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from './default-state';

/** All records and lists inside a value, itself included. */
function partsOf(value: unknown): object[] {
  if (typeof value !== 'object' || value === null) return [];
  return [value, ...Object.values(value).flatMap(partsOf)];
}

test('two new quotations share no record, or one would change the other', () => {
  const first = partsOf(createDefaultQuoteState());
  const second = new Set(partsOf(createDefaultQuoteState()));
  expect(first.filter((part) => second.has(part))).toEqual([]);
});
