/*
 * Runs one mixed history and an empty one through the summary.
 */
import { expect, test } from 'vitest';
import type { Quotation } from '@/lib/quote/quotation';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { summarizeStatistics } from './statistics';

test('closed quotations are the approved and the delivered, and a loss takes nothing from the margin', () => {
  const statistics = summarizeStatistics([
    sampleQuotation({ status: 'aprobado', ivaActivo: true, precioRecomendado: 100, precioConIva: 116, costoTotal: 60 }),
    sampleQuotation({ status: 'entregado', precioRecomendado: 50, precioConIva: 50, costoTotal: 80 }),
    sampleQuotation({ status: 'en_proceso' }),
    // As an older version may have left it.
    { id: '1', piezas: [] } as unknown as Quotation,
  ]);
  // Income is 116 with tax plus 50. The margin is 116 - 60 = 56 plus 0 for the quotation sold at
  // 50 that cost 80. Two closed of four make 50 %.
  expect(statistics).toEqual({
    total: 4,
    approved: 1,
    delivered: 1,
    closingPercent: 50,
    income: 166,
    grossMargin: 56,
  });
  // Without its guard the share would be 0 / 0, NaN.
  expect(summarizeStatistics([]).closingPercent).toBe(0);
});
