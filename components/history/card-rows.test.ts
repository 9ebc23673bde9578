/*
 * Checks which rows cardRows makes for an open card, both for a record without pieces and around
 * the count at which pieces are held back.
 */
import { expect, test } from 'vitest';
import type { Quotation } from '@/lib/quote/quotation';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import { cardRows } from './card-rows';

test('an open card without a list of pieces still has its figures and actions', () => {
  // The cast forces a null past the type, as a stored record might hold it.
  const damaged = { ...sampleQuotation(), piezas: null } as unknown as Quotation;
  expect(cardRows([damaged], damaged.id).map(({ part }) => part)).toEqual(['head', 'figures', 'end']);
});

// Four is the largest number shown whole by default; with five only three remain, plus the row for
// more.
test.each([
  [4, false, 4, false],
  [5, false, 3, true],
  [5, true, 5, false],
])('of %d pieces, all asked for: %s, an open card shows %d; more: %s', (count, showsAll, shown, more) => {
  const piezas = Array.from({ length: count }, (_, index) => samplePiece({ id: `${index + 1}` }));
  const quotation = sampleQuotation({ piezas });
  const parts = cardRows([quotation], quotation.id, showsAll).map(({ part }) => part);
  expect(parts.filter((part) => part === 'piece')).toHaveLength(shown);
  expect(parts.includes('more')).toBe(more);
});
