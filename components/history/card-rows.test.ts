import { expect, test } from 'vitest';
import type { Quotation } from '@/lib/quote/quotation';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { cardRows } from './card-rows';

test('an open card without a list of pieces still has its figures and actions', () => {
  const damaged = { ...sampleQuotation(), piezas: null } as unknown as Quotation;
  expect(cardRows([damaged], damaged.id).map(({ part }) => part)).toEqual(['head', 'figures', 'end']);
});
