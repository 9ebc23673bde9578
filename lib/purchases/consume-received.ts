/*
 * Books goods that have just come in for an order in production as used, without a second step by
 * hand. The reservation is marked consumed, its allocations are taken from the stock, and for each
 * lot given back there follow a consumption, the remnants worth keeping and the waste. The
 * movements then get the ids of the job, and the work order lists them. The state passed in is not
 * changed: a new one comes back, or the same object if there is nothing to use.
 */
import { HEAD_TRIM, KERF } from '@/lib/engine/bars/bars';
import { needsInProduction } from '@/lib/inventory/incoming/receipt';
import { takeAllocatedStock } from '@/lib/inventory/stock-out/take-stock';
import type {
  InventoryLot,
  InventoryMovement,
  InventoryReservation,
  InventoryState,
  ReservationAllocation,
  WorkOrder,
} from '@/lib/inventory/types';
import { leftoverOf, remnantEntry, remnantOf, type Entry } from '@/lib/inventory/work-orders/book-consumption';
import { joined } from '@/lib/records/joined';
import { roundTo } from '@/lib/records/rounding';
import { withEntry } from '@/lib/records/with-entry';

/** Material that arrives for an order in production is used at once, as far as its reservation was filled with it. */
export function consumeReceivedAllocations(
  state: InventoryState,
  reservationId: string,
  allocations: readonly ReservationAllocation[],
  receivedAt: string,
): InventoryState {
  const reservation = state.reservations.find(({ id }) => id === reservationId);
  const order = state.workOrders.find(({ id }) => id === reservation?.workOrderId);
  if (!reservation || !order || !needsInProduction(state)(reservation) || allocations.length === 0) return state;

  const consumed = { ...reservation, status: 'consumed' as const, updatedAt: receivedAt };
  // The lots come back in the order of the allocations, so that the same index pairs them below.
  // An allocation without a lot books nothing.
  const { state: taken, lots } = takeAllocatedStock(
    { ...state, reservations: withEntry(state.reservations, reservation, consumed) },
    allocations,
    receivedAt,
  );
  const booked = allocations.flatMap((allocation, index) => {
    const lot = lots[index];
    return lot ? bookReceived({ reservation, order, allocation, index, lot, receivedAt }, state) : [];
  });
  const movements = booked.flatMap(({ entries, lot }) =>
    entries.map((entry): InventoryMovement => ({
      ...entry,
      materialId: lot.materialId,
      quotationId: reservation.quotationId,
      workOrderId: order.id,
      createdAt: receivedAt,
    })),
  );
  // Built on the ids that the order had at the start, with the new ones after them.
  const movementIds = [...order.movementIds, ...movements.map(({ id }) => id)];
  return {
    ...taken,
    updatedAt: receivedAt,
    lots: [...taken.lots, ...booked.flatMap(({ remnants }) => remnants)],
    movements: [...taken.movements, ...movements],
    workOrders: taken.workOrders.map((each) =>
      each.id === order.id ? { ...each, movementIds, updatedAt: receivedAt } : each,
    ),
  };
}

/**
 * One allocation with all that its booking needs. The index goes into the ids, so that two
 * allocations of one receipt don't share one.
 */
interface Received {
  reservation: InventoryReservation;
  order: WorkOrder;
  allocation: ReservationAllocation;
  /** Place among the allocations of this receipt. */
  index: number;
  /** As it was before. */
  lot: InventoryLot;
  receivedAt: string;
}

interface Booked {
  lot: InventoryLot;
  entries: Entry[];
  remnants: InventoryLot[];
}

/**
 * The ids of the waste and of the remnants' source movements are derived from the consumption's
 * id, so they stay apart within a receipt.
 */
function bookReceived(received: Received, { settings }: Pick<InventoryState, 'settings'>): Booked {
  const { reservation, allocation, index, lot, receivedAt } = received;
  const { label } = reservation.requirement;
  const id = `movement:purchase-consume:${reservation.id}:${index}:${receivedAt}`;
  const consumption: Entry = {
    id,
    type: 'production_consume',
    lotId: lot.id,
    quantity: allocation.kind === 'units' ? allocation.quantity : 1,
    ...consumedSize(allocation, lot),
    // The stock may have given a remnant instead, and kept what came whole.
    note: joined(['Consumo automático de material recibido', label, ...leftoverOf(lot, reservation)]),
  };
  const remnants = keptRemnants(received, id, settings.minimumAluminumRemnantCm);
  const made = allocation.kind === 'linear' ? 'Retazo' : 'Tramo';
  const entries = [
    consumption,
    ...remnants.map((remnant) => remnantEntry(remnant, `${made} reutilizable de recepción · ${label}`)),
  ];
  // A bar of 610 with a cut of 580 books 585.3 as consumed and the other 24.7 as waste, if that is
  // below the minimum. A rest that is kept isn't booked here as well, or it would count twice.
  if (allocation.kind === 'linear' && allocation.remainingLengthCm > 0 && remnants.length === 0) {
    entries.push({
      id: `${id}:waste`,
      type: 'waste',
      quantity: 1,
      lengthCm: allocation.remainingLengthCm,
      note: `Sobrante menor al mínimo · ${label}`,
    });
  }
  return { lot, entries, remnants };
}

/** Of a bar all that doesn't remain of it: cuts, saw cuts and the trim of its head, or the whole bar. */
function consumedSize(allocation: ReservationAllocation, { kind, lengthCm, widthCm, heightCm }: InventoryLot) {
  if (allocation.kind === 'units') return {};
  if (allocation.kind === 'rectangular') return { widthCm, heightCm };
  const cuts = allocation.cutsCm.reduce((sum, cut) => sum + cut + KERF, 0);
  // With one cut, kerf and head trim add 5.3 to a full bar. A remnant pays no head trim.
  const used = roundTo(cuts + (kind === 'full_bar' ? HEAD_TRIM : 0), 2);
  // A cut of 608 would come to 613.3 in a bar of 610: no more is booked than the lot has.
  return { lengthCm: Math.min(used, lengthCm ?? used) };
}

function keptRemnants(
  { reservation, order, allocation, index, lot, receivedAt }: Received,
  id: string,
  shortest: number,
) {
  const part = `${reservation.id}:${index}`;
  const made = { createdAt: receivedAt };
  if (allocation.kind === 'linear') {
    const { remainingLengthCm: lengthCm } = allocation;
    // The first test still counts when the minimum is 0, as an empty rest is no remnant. One of
    // exactly the minimum is kept.
    if (lengthCm <= 0 || lengthCm < shortest) return [];
    return [
      remnantOf(lot, {
        ...made,
        id: `lot:purchase-remnant:${part}:${receivedAt}`,
        kind: 'remnant',
        lengthCm,
        note: `Retazo de recepción · ${order.clientName}`,
        sourceMovementId: `${id}:remnant`,
      }),
    ];
  }
  if (allocation.kind === 'units') return [];
  // A sheet can leave several pieces, so their place goes into the ids. No minimum is applied to
  // them here.
  return allocation.remnants.map((size, place) =>
    remnantOf(lot, {
      ...made,
      id: `lot:purchase-glass-remnant:${part}:${place}:${receivedAt}`,
      kind: 'glass_remnant',
      ...size,
      note: `Tramo de recepción · ${order.clientName}`,
      sourceMovementId: `${id}:remnant:${place}`,
    }),
  );
}
