/*
 * Checks that deposit and balance, each in whole cents, add up to the total again, whichever
 * deposit was agreed.
 */
import { expect, test } from 'vitest';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { getQuotePayments } from './quote-figures';

test.each([
  // Half a cent each, which would be rounded up twice.
  ['nothing, which is 70 %', {}, 864.33, 370.42],
  ['another part', { anticipoPorcentaje: 50 }, 617.38, 617.37],
  ['no deposit', { anticipoMonto: 0 }, 0, 1234.75],
])('a quotation that names %s is paid in whole cents that add up to the total', (_, agreed, deposit, balance) => {
  // The total is precioRecomendado only while the fixture leaves ivaActivo off.
  expect(getQuotePayments(sampleQuotation({ precioRecomendado: 1234.75, ...agreed }))).toEqual({ deposit, balance });
});
