/*
 * Books a delivery against one line of a purchase and returns the next inventory state. The
 * request is checked first, and a bad one throws before anything is booked. Then the goods go in,
 * through receivePanesToSize for a line with directToWorkOrder and else as a lot, and last the
 * purchase counts what came. The state is handed from step to step, so one that started again from
 * the first state would drop the bookings before it.
 */
import { reservationsToServe } from '@/lib/inventory/incoming/on-the-way';
import { receivedLot, type Receipt } from '@/lib/inventory/incoming/receipt';
import { addInventoryLot } from '@/lib/inventory/lots';
import type { PurchaseLine, PurchaseOrder } from '@/lib/inventory/purchase-types';
import { fillReservationShortage } from '@/lib/inventory/reservations/reservations';
import type { InventoryState } from '@/lib/inventory/types';
import { isoNow } from '@/lib/records/iso-now';
import { consumeReceivedAllocations } from './consume-received';
import { changePurchase } from './orders';
import { receivePanesToSize } from './receive-to-size';

export interface ReceiptRequest {
  purchaseId: string;
  lineId: string;
  /** Only whole units count. */
  quantity: number;
  location: string;
  /** An order in production goes on when its quotation is called off, but needs nothing of what still arrives. */
  cancelledQuotations?: ReadonlySet<string>;
}

/** Takes what has arrived into stock and gives it to the reservation that it was bought for. */
export function receivePurchaseLine(
  state: InventoryState,
  request: ReceiptRequest,
  receivedAt: string = isoNow(),
): InventoryState {
  const purchase = state.purchases.find(({ id }) => id === request.purchaseId);
  const line = purchase?.lines.find(({ id }) => id === request.lineId);
  if (!purchase || !line) throw new Error('La línea de compra no existe.');
  if (purchase.status === 'cancelled' || purchase.status === 'received') {
    throw new Error('La compra no admite recepciones.');
  }
  // Rounds down before the check: 2.7 counts as 2, while 0.9 becomes 0 and is refused.
  const count = Math.floor(request.quantity);
  // With 10 ordered and 4 received, 6 still pass and 7 throws. NaN and Infinity survive the
  // rounding and fail here.
  if (!(Number.isFinite(count) && count > 0 && count <= line.quantity - line.receivedQuantity)) {
    throw new Error('La cantidad recibida no es válida.');
  }
  const waiting = reservationsToServe(state)(line);
  // A called-off quotation turns the reservation into null below, so the goods still enter stock
  // but nobody gets them.
  const isCancelled = waiting !== null && request.cancelledQuotations?.has(waiting.quotationId);
  const receipt = {
    line,
    count,
    location: request.location.trim() || 'Almacén',
    receivedAt,
    reservation: isCancelled ? null : waiting,
  };
  const stocked = line.directToWorkOrder ? receivePanesToSize(state, receipt) : receiveStock(state, receipt);
  return withReceipt(stocked, purchase, line, count, receivedAt);
}

function receiveStock(state: InventoryState, receipt: Receipt): InventoryState {
  const { receivedAt, reservation } = receipt;
  const lot = receivedLot(receipt);
  const stocked = addInventoryLot(state, {
    lot,
    movementId: lot.id.replace('lot:purchase:', 'movement:purchase-receive:'),
    movementType: 'purchase_receive',
  });
  if (!reservation) return stocked;
  // The lot must be in stock by now, as the shortage is filled from that state. What this filling
  // allocated is then consumed at once.
  const filled = fillReservationShortage(stocked, reservation.id, receivedAt);
  return consumeReceivedAllocations(filled.state, reservation.id, filled.allocations, receivedAt);
}

function withReceipt(
  state: InventoryState,
  purchase: PurchaseOrder,
  line: PurchaseLine,
  count: number,
  receivedAt: string,
): InventoryState {
  // Compares by identity, which works because the line was taken from this same purchase; a copy
  // of it would match nothing and the count would be lost.
  const lines = purchase.lines.map((each) =>
    each === line ? { ...line, receivedQuantity: line.receivedQuantity + count } : each,
  );
  // Looks at the updated lines. With lines of 5 and 3, receiving the 5 leaves the purchase
  // partially received until the 3 are in too.
  const complete = lines.every(({ receivedQuantity, quantity }) => receivedQuantity >= quantity);
  const change: Partial<PurchaseOrder> = complete
    ? { lines, status: 'received', receivedAt }
    : { lines, status: 'partially_received' };
  return changePurchase(state, purchase, change, receivedAt);
}
