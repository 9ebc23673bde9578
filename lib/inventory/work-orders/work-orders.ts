import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { withEntry } from '@/lib/records/with-entry';
import { newInstallation } from '../installations';
import { liveReservations, releaseQuotationInventory, reserveQuotationInventory } from '../reservations/reservations';
import type { InventoryReservation, InventoryState, WorkOrder } from '../types';

/** A quotation has one order at most: its id tells which. */
export const workOrderId = (quotationId: string): string => `work-order:${quotationId}`;

/** The order that a quotation is made under. */
export const currentWorkOrder = (
  { workOrders }: Pick<InventoryState, 'workOrders'>,
  quotationId: string,
): WorkOrder | undefined =>
  workOrders.find((order) => order.quotationId === quotationId && order.status !== 'cancelled');

/** Reserves the material of an approved quotation and opens its work order. */
export function createQuotationWorkOrder(
  state: InventoryState,
  quotation: Quotation,
  createdAt: string = isoNow(),
): InventoryState {
  if (currentWorkOrder(state, quotation.id)) return state;
  const reserved = reserveQuotationInventory(state, quotation, createdAt);
  const id = workOrderId(quotation.id);
  // A quotation is taken back to be corrected: what the workshop wrote on its order still holds.
  const earlier = state.workOrders.find((each) => each.id === id);
  const { priority, responsible, note } = earlier ?? { priority: 'normal', responsible: '', note: '' };
  const order: WorkOrder = {
    id,
    quotationId: quotation.id,
    ...(quotation.projectId !== undefined && { projectId: quotation.projectId }),
    clientName: quotation.cliente.nombre || 'Sin nombre',
    address: quotation.cliente.direccion || '',
    status: 'ready',
    priority,
    responsible,
    note,
    ...materialOf(liveReservations(reserved, quotation.id)),
    movementIds: [],
    createdAt,
    updatedAt: createdAt,
  };
  return {
    ...reserved,
    updatedAt: createdAt,
    reservations: reserved.reservations.map((reservation) =>
      reservation.quotationId === quotation.id && reservation.status !== 'released'
        ? { ...reservation, workOrderId: id, updatedAt: createdAt }
        : reservation,
    ),
    // Approved again after it was cancelled: the new order takes the place of the old one, which has the same id.
    workOrders: [...reserved.workOrders.filter((each) => each.id !== id), order],
  };
}

/** What an order says of its material. */
export const materialOf = (
  reservations: readonly InventoryReservation[],
): Pick<WorkOrder, 'requirements' | 'reservationIds'> => ({
  requirements: reservations.map(({ requirement }) => requirement),
  reservationIds: reservations.map(({ id }) => id),
});

/**
 * Gives back what is held for a quotation and cancels its order. One that has begun goes on, finished or not, and still
 * waits for its glass: the status may have been touched by mistake.
 */
export function cancelReadyQuotationWorkOrder(
  state: InventoryState,
  quotationId: string,
  cancelledAt: string = isoNow(),
): InventoryState {
  const order = currentWorkOrder(state, quotationId);
  if (order && order.status !== 'ready') return state;
  const released = releaseQuotationInventory(state, quotationId, cancelledAt);
  return order ? changeWorkOrder(released, order, { status: 'cancelled' }, cancelledAt) : released;
}

/** A deleted quotation waits for nothing more, not even for the glass of what is being made. */
export const cancelDeletedQuotation = (
  state: InventoryState,
  quotationId: string,
  deletedAt: string = isoNow(),
): InventoryState =>
  cancelReadyQuotationWorkOrder(releaseQuotationInventory(state, quotationId, deletedAt), quotationId, deletedAt);

/** What the workshop writes on an order by hand. Fields that are missing stay as they are. */
export function updateWorkOrderDetails(
  state: InventoryState,
  id: string,
  { responsible, priority, note }: Partial<Pick<WorkOrder, 'responsible' | 'priority' | 'note'>>,
  updatedAt: string = isoNow(),
): InventoryState {
  const details = {
    ...(responsible !== undefined && { responsible: responsible.trim() }),
    ...(priority !== undefined && { priority }),
    ...(note !== undefined && { note: note.trim() }),
  };
  return changeWorkOrder(state, workOrderById(state, id), details, updatedAt);
}

/** Ends production. What was made now waits to be installed. */
export function completeWorkOrder(state: InventoryState, id: string, completedAt: string = isoNow()): InventoryState {
  const order = workOrderById(state, id);
  if (order.status !== 'in_production') throw new Error('Sólo se puede terminar una orden en producción.');
  const completed = changeWorkOrder(state, order, { status: 'completed', completedAt }, completedAt);
  if (state.installations.some((installation) => installation.workOrderId === id)) return completed;
  return { ...completed, installations: [...state.installations, newInstallation(order, completedAt)] };
}

export function workOrderById({ workOrders }: Pick<InventoryState, 'workOrders'>, id: string): WorkOrder {
  const order = workOrders.find((each) => each.id === id);
  if (!order) throw new Error('La orden de trabajo no existe.');
  return order;
}

export function changeWorkOrder(
  state: InventoryState,
  order: WorkOrder,
  change: Partial<WorkOrder>,
  updatedAt: string,
): InventoryState {
  const changed = { ...order, ...change, updatedAt };
  return { ...state, updatedAt, workOrders: withEntry(state.workOrders, order, changed) };
}
