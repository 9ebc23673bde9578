/*
 * Checks the way from the base amount to what the client pays, and the sharing of other expenses
 * by area. Each row of the table changes a few fields of one common set of terms and compares net,
 * tax and total. The sharing test calls the allocation directly and looks at the amounts, not at
 * the areas.
 */
import { expect, test } from 'vitest';
import { allocateOtherExpensesByArea, calculateQuoteTotals } from './totals';
import type { QuoteTotalsInput } from './types';

const terms: QuoteTotalsInput = {
  baseAmount: 1000,
  otherExpenses: 0,
  discountValue: 0,
  taxActive: false,
  taxPercent: 16,
};

// Tax is taken after the discount: 1000 less 200 is 800, and 16 % of that is 128. A discount stays
// between 0 and the gross subtotal.
test.each<[string, Partial<QuoteTotalsInput>, { net: number; tax: number; total: number }]>([
  [
    'an amount off, then tax',
    { discountType: 'monto', discountValue: '200', taxActive: true },
    { net: 800, tax: 128, total: 928 },
  ],
  ['more than everything off', { discountType: 'monto', discountValue: 5000 }, { net: 0, tax: 0, total: 0 }],
  ['a percentage above 100', { discountType: 'porcentaje', discountValue: 150 }, { net: 0, tax: 0, total: 0 }],
  ['a discount below 0', { discountType: 'porcentaje', discountValue: -10 }, { net: 1000, tax: 0, total: 1000 }],
  ['half cents go up', { baseAmount: 1.005 }, { net: 1.01, tax: 0, total: 1.01 }],
  ['typed expenses with a unit', { otherExpenses: '12.5 pesos' }, { net: 1012.5, tax: 0, total: 1012.5 }],
  [
    'concepts without a text or an amount are none',
    {
      additionalConcepts: [
        { concepto: ' Flete ', monto: '120.456' },
        { concepto: '  ', monto: 50 },
        { concepto: 'Andamio', monto: 'x' },
      ],
    },
    { net: 1120.46, tax: 0, total: 1120.46 },
  ],
])('totals: %s', (_, changes, { net, tax, total }) => {
  expect(calculateQuoteTotals({ ...terms, ...changes })).toMatchObject({ netSubtotal: net, taxAmount: tax, total });
});

test('other expenses are shared by area, to the cent', () => {
  const window = { ancho: 100, alto: 100, cantidad: 1 };
  const amounts = (pieces: (typeof window)[], amount: number) =>
    allocateOtherExpensesByArea(pieces, amount).map((share) => share.amount);
  // A third of 10000 cents isn't whole: the cent left over goes to the first.
  expect(amounts([window, window, window], 100)).toEqual([33.34, 33.33, 33.33]);
  expect(amounts([{ ...window, cantidad: 3 }, window], 100)).toEqual([75, 25]);
  // A width of 0 gives no area to share by, yet the piece keeps its entry.
  expect(amounts([{ ...window, ancho: 0 }], 100)).toEqual([0]);
});
