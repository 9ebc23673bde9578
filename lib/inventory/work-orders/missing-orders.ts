import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { holdsStock } from '../reservations/held-stock';
import type { InventoryState } from '../types';
import { cancelDeletedQuotation, createQuotationWorkOrder } from './work-orders';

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

/**
 * Cancels the orders that still wait for quotations that were deleted, and gives back what is held for them: a deletion
 * that was cut short leaves both, and earlier versions left every order. What is being made goes on.
 */
export function cancelOrdersOfDeletedQuotations(
  state: InventoryState,
  isStored: (quotationId: string) => boolean,
  cancelledAt: string = isoNow(),
): InventoryState {
  const waiting = [
    ...state.workOrders.filter(({ status }) => status === 'ready'),
    ...state.reservations.filter(holdsStock),
  ];
  const deleted = new Set(waiting.map(({ quotationId }) => quotationId).filter((id) => !isStored(id)));
  return [...deleted].reduce((left, id) => cancelDeletedQuotation(left, id, cancelledAt), state);
}
