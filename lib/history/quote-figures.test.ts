import { expect, test } from 'vitest';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { getQuotePayments } from './quote-figures';

test('deposit and balance are whole cents that add up to the total', () => {
  // Half a cent each, which would be rounded up twice.
  expect(getQuotePayments(sampleQuotation({ precioRecomendado: 1234.75 }))).toEqual({
    deposit: 864.33,
    balance: 370.42,
  });
});
