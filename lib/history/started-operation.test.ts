import { expect, test } from 'vitest';
import type { WorkOrder } from '@/lib/inventory/types';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { hasStartedOperation } from './started-operation';

// Pieces that were added to it would get neither material nor an order.
test.each([
  ['ready', '1', false],
  ['in_production', '1', true],
  ['completed', '1', true],
  ['in_production', '2', false],
])('a quotation set back to pending, with an order that is %s for quotation %s: %s', (status, quotationId, started) => {
  const workOrders = [{ quotationId, status } as WorkOrder];
  expect(hasStartedOperation(sampleQuotation({ id: '1', status: 'pendiente' }), { workOrders })).toBe(started);
});
