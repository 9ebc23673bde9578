import type { InventoryState } from '@/lib/inventory/types';
import type { Quotation } from '@/lib/quote/quotation';
import { getQuoteStatus } from './quote-figures';

/**
 * Whether material, an order or a production may rest on the quotation's pieces. One that was set back to pending keeps
 * the order that the workshop had begun.
 */
export const hasStartedOperation = (
  quotation: Quotation,
  { workOrders }: Pick<InventoryState, 'workOrders'>,
): boolean =>
  getQuoteStatus(quotation) !== 'pendiente' ||
  workOrders.some(
    ({ quotationId, status }) => quotationId === quotation.id && (status === 'in_production' || status === 'completed'),
  );
