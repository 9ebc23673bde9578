import { needsInProduction } from '@/lib/inventory/incoming/receipt';
import { holdsStock } from '@/lib/inventory/reservations/held-stock';
import { holdPanes, paneAllocation, panesAtHand } from '@/lib/inventory/reservations/panes-at-hand';
import type { InventoryReservation, InventoryState } from '@/lib/inventory/types';
import { awaitsPanes, reservationsOfOrder } from '@/lib/inventory/work-orders/order-material';
import { currentWorkOrder } from '@/lib/inventory/work-orders/work-orders';
import { isoNow } from '@/lib/records/iso-now';
import { withEntry } from '@/lib/records/with-entry';
import { consumeReceivedAllocations } from './consume-received';

/**
 * Glass to size that came while a job was called off lies free. Once the job goes on it takes that glass, as no other
 * job can.
 */
export function takeWaitingPanes(
  state: InventoryState,
  quotationId: string,
  takenAt: string = isoNow(),
): InventoryState {
  const order = currentWorkOrder(state, quotationId);
  if (!order || order.status === 'ready') return state;
  return reservationsOfOrder(state, order)
    .filter(awaitsPanes)
    .reduce((served, reservation) => servePanes(served, reservation, takenAt), state);
}

/** Earlier versions kept what came for a finished order in stock, and nothing else books it out. */
export function consumeHeldPanes(state: InventoryState, consumedAt: string = isoNow()): InventoryState {
  const hasBegun = needsInProduction(state);
  return state.reservations
    .filter((reservation) => holdsStock(reservation) && hasBegun(reservation))
    .reduce((left, { id, allocations }) => consumeReceivedAllocations(left, id, allocations, consumedAt), state);
}

function servePanes(state: InventoryState, reservation: InventoryReservation, takenAt: string): InventoryState {
  const panes = panesAtHand(state, reservation);
  if (panes.length === 0) return state;
  const held = { ...reservation, ...holdPanes(reservation, panes) };
  const reservations = withEntry(state.reservations, reservation, held);
  return consumeReceivedAllocations({ ...state, reservations }, reservation.id, panes.map(paneAllocation), takenAt);
}
