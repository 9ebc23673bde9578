import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { sampleQuotation, sampleUnit } from '@/lib/quote/quotation-fixture';
import { beginAddingQuotationPieceState } from '@/lib/quote/reopen-quotation';
import { initialTerms, linePriceById } from './commercial-terms';

// With the default on, a quotation agreed without tax would come back 16 % dearer.
test('a reopened quotation bears tax only when it did before', () => {
  const reopened = (ivaActivo: boolean) => beginAddingQuotationPieceState(sampleQuotation({ ivaActivo }));
  expect(initialTerms(reopened(false), { ivaDefault: true }).summaryIvaActivo).toBe(false);
  expect(initialTerms(reopened(true), { ivaDefault: false }).summaryIvaActivo).toBe(true);
  expect(initialTerms(createDefaultQuoteState(), { ivaDefault: true }).summaryIvaActivo).toBe(true);
});

test('a line price has its share of the other expenses', () => {
  const units = [sampleUnit({ id: '1' }), sampleUnit({ id: '2', cantidad: 3 })];
  const pieces = units.map((unit) => ({ ...unit, allUnits: true as const }));
  expect([...linePriceById(pieces, '100')]).toEqual([
    ['1', 225],
    ['2', 275],
  ]);
  expect([...linePriceById(pieces, '')]).toEqual([
    ['1', 200],
    ['2', 200],
  ]);
});
