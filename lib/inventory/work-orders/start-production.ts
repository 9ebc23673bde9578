import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { holdsStock } from '../reservations/held-stock';
import { fillShortages, liveReservations } from '../reservations/reservations';
import { takeAllocatedStock } from '../stock-out/take-stock';
import type { InventoryState, ReservationStatus } from '../types';
import { bookConsumption } from './book-consumption';
import { changeWorkOrder, createQuotationWorkOrder, currentWorkOrder, materialOf, workOrderId } from './work-orders';

/**
 * Takes the reserved material out of stock and puts the order in production. A quotation that was never approved gets its
 * order here.
 */
export function startQuotationProduction(
  state: InventoryState,
  quotation: Quotation,
  startedAt: string = isoNow(),
): InventoryState {
  const approved = createQuotationWorkOrder(state, quotation, startedAt);
  const order = currentWorkOrder(approved, quotation.id);
  if (order?.status !== 'ready') return state;

  // Bars that have come free since the approval are cut now as well.
  const ordered = fillShortages(approved, ({ quotationId }) => quotationId === quotation.id, startedAt);
  const taken = takeHeldMaterial(ordered, quotation, 'consumed', startedAt);
  const movements = taken.movements.slice(ordered.movements.length);
  return changeWorkOrder(
    taken,
    order,
    {
      id: workOrderId(quotation.id),
      projectId: quotation.projectId,
      clientName: quotation.cliente.nombre || 'Sin nombre',
      address: quotation.cliente.direccion || order.address,
      status: 'in_production',
      ...materialOf(liveReservations(ordered, quotation.id)),
      movementIds: [...order.movementIds, ...movements.map(({ id }) => id)],
      startedAt,
    },
    startedAt,
  );
}

/**
 * Takes what is held for a quotation out of stock, keeps what is left of it as remnants or books it as waste. "consumed",
 * its reservations go on asking for what they lacked: a later purchase can still cover it. "released" they don't.
 */
export function takeHeldMaterial(
  state: InventoryState,
  quotation: Quotation,
  status: 'consumed' | 'released',
  takenAt: string = isoNow(),
): InventoryState {
  const held = liveReservations(state, quotation.id).flatMap((reservation) =>
    reservation.materialId === null
      ? []
      : reservation.allocations.map((allocation, index) => ({ reservation, allocation, index })),
  );
  const { state: taken, lots } = takeAllocatedStock(
    withStatus(state, quotation.id, status, takenAt),
    held.map(({ allocation }) => allocation),
    takenAt,
  );
  const clientName = quotation.cliente.nombre;
  const booked = held.flatMap((each, index) => {
    const lot = lots[index];
    return lot ? bookConsumption({ ...each, lot }, { settings: state.settings, clientName, bookedAt: takenAt }) : [];
  });
  return {
    ...taken,
    lots: [...taken.lots, ...booked.flatMap(({ remnants }) => remnants)],
    movements: [...taken.movements, ...booked.flatMap(({ movements }) => movements)],
  };
}

function withStatus(
  state: InventoryState,
  quotationId: string,
  status: ReservationStatus,
  updatedAt: string,
): InventoryState {
  const live = new Set(liveReservations(state, quotationId));
  return {
    ...state,
    reservations: state.reservations.map((reservation) =>
      live.has(reservation)
        ? {
            ...reservation,
            status: holdsStock(reservation) ? status : reservation.status,
            workOrderId: workOrderId(quotationId),
            updatedAt,
          }
        : reservation,
    ),
  };
}
