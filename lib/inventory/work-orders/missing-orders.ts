import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { holdsStock } from '../reservations/held-stock';
import type { InventoryReservation, InventoryState, ReservationStatus } from '../types';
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

/**
 * A quotation can be deleted by mistake once its order has begun, and brought back from its file: the order, which went
 * on, waits for its glass again.
 */
export function waitAgainAfterDeletion(
  state: InventoryState,
  isStored: (quotationId: string) => boolean,
  updatedAt: string = isoNow(),
): InventoryState {
  const made = state.workOrders.filter(
    ({ status, quotationId }) => (status === 'in_production' || status === 'completed') && isStored(quotationId),
  );
  const counted = new Set(made.flatMap(({ reservationIds }) => reservationIds));
  const isMissed = ({ id, status }: InventoryReservation) => status === 'released' && counted.has(id);
  if (!state.reservations.some(isMissed)) return state;
  return {
    ...state,
    updatedAt,
    reservations: state.reservations.map((reservation) =>
      isMissed(reservation) ? { ...reservation, status: statusInProduction(reservation), updatedAt } : reservation,
    ),
  };
}

/** Whatever else an order needs is booked as consumed when its production starts, and no deletion releases that. */
const statusInProduction = ({ requirement }: InventoryReservation): ReservationStatus =>
  requirement.status === 'manual_only' ? 'manual' : 'purchase_required';
