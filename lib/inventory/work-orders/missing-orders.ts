import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import type { InventoryState } from '../types';
import { createQuotationWorkOrder } from './work-orders';

/**
 * Gives every approved quotation its order. Those imported or approved on another device come without one. The first
 * quotation takes the free stock before the others; one whose order can't be made doesn't keep them from theirs.
 */
export function createMissingWorkOrders(
  state: InventoryState,
  quotations: readonly Quotation[],
  createdAt: string = isoNow(),
): InventoryState {
  return quotations
    .filter(({ status }) => status === 'aprobado')
    .reduce((ordered, quotation) => {
      try {
        return createQuotationWorkOrder(ordered, quotation, createdAt);
      } catch (error) {
        console.error(`Error creating the work order of quotation ${quotation.id}:`, error);
        return ordered;
      }
    }, state);
}
