/*
 * Checks the terms of a quotation, where its saved tax competes with today's settings, and the
 * line prices, over which the other expenses are spread.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { sampleQuotation, sampleUnit } from '@/lib/quote/quotation-fixture';
import { beginAddingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import type { QuoteState } from '@/lib/quote/types';
import { termsOfQuotation, linePriceById } from './commercial-terms';

// With the default on, a quotation agreed without tax would come back 16 % dearer.
test('a reopened quotation bears tax only when it did before, and the same until somebody switches it', () => {
  const reopened = beginAddingQuotationPieceState(sampleQuotation({ ivaActivo: true, porcentajeIva: 8 }));
  const taxOf = (state: QuoteState, ivaDefault: boolean) => {
    const { summaryIvaActivo, taxPercent } = termsOfQuotation(state, { ivaDefault, porcentajeIva: 16 });
    return [summaryIvaActivo, taxPercent];
  };
  expect(taxOf(reopened, false)).toEqual([true, 8]);
  // Once the switch is set in `terms`, the saved 8 no longer counts and the percentage of the
  // settings does.
  expect(taxOf({ ...reopened, terms: { summaryIvaActivo: true } }, false)).toEqual([true, 16]);
  // Reopened without tax, so a default that is on can't add it.
  expect(taxOf({ ...reopened, ivaActivo: false }, true)).toEqual([false, 16]);
  expect(taxOf(createDefaultQuoteState(), true)).toEqual([true, 16]);
});

test('a line price has its share of the other expenses', () => {
  const units = [sampleUnit({ id: '1' }), sampleUnit({ id: '2', cantidad: 3 })];
  const pieces = units.map((unit) => ({ ...unit, allUnits: true as const }));
  // The second line has three times the area, so 100 is split 25 to 75. Its 200 is already the
  // price of all three units.
  expect([...linePriceById(pieces, '100')]).toEqual([
    ['1', 225],
    ['2', 275],
  ]);
  expect([...linePriceById(pieces, '')]).toEqual([
    ['1', 200],
    ['2', 200],
  ]);
});
