import { sameJson } from '@/lib/records/same-json';
import { holding } from '../reservations/holding';
import { fillReservationShortage } from '../reservations/reservations';
import { amountHeld } from '../stock-out/give-way';
import type { InventoryLot, InventoryMovement, InventoryReservation, InventoryState, WorkOrder } from '../types';
import { reservationsOfOrder } from './order-material';

/**
 * What an order takes by hand is first what it still lacked: else that would be bought again, and used up on arrival while
 * it lies in the rack. After a wrong cut it counts as well, as nobody can tell the two apart.
 */
export function coverShortage(
  state: InventoryState,
  order: WorkOrder,
  taken: InventoryLot,
  takenAt: string,
): InventoryState {
  const lacking = reservationsOfOrder(state, order).filter(
    ({ status, materialId, shortageQuantity }) =>
      status === 'consumed' && materialId === taken.materialId && shortageQuantity > 0,
  );
  const { reservations } = lacking.reduce((covered, { id }) => fillReservationShortage(covered, id, takenAt).state, {
    ...state,
    lots: [taken],
    reservations: lacking,
  });
  const covered = new Map(reservations.map((reservation) => [reservation.id, reservation]));
  return {
    ...state,
    reservations: state.reservations.map((reservation) => {
      const filled = covered.get(reservation.id);
      return filled ? { ...filled, status: 'consumed' } : reservation;
    }),
  };
}

/** What comes back just as it was taken by hand had been entered by mistake: what it covered is missing again. */
export function reopenShortage(state: InventoryState, order: WorkOrder, returned: InventoryLot): InventoryState {
  const taken = newestTaken(state, order, returned);
  if (!taken) return state;
  const reopened = (reservation: InventoryReservation): InventoryReservation => {
    const covered = reservation.allocations.filter(({ lotId }) => lotId === taken.id);
    if (covered.length === 0) return reservation;
    const left = reservation.allocations.filter(({ lotId }) => lotId !== taken.id);
    const missing = covered.reduce((sum, held) => sum + amountHeld(held), 0);
    const { reservedQuantity, shortageQuantity } = reservation;
    return {
      ...reservation,
      ...holding(left, reservedQuantity - missing, shortageQuantity + missing),
      status: 'consumed',
      updatedAt: returned.updatedAt,
    };
  };
  return { ...state, reservations: state.reservations.map(reopened) };
}

/** The newest entry of the very same material that hasn't come back yet. */
function newestTaken(
  { movements }: InventoryState,
  order: WorkOrder,
  { materialId, quantity, ...lot }: InventoryLot,
): InventoryMovement | undefined {
  const taken: InventoryMovement[] = [];
  for (const movement of movements) {
    const isSame =
      movement.workOrderId === order.id &&
      movement.materialId === materialId &&
      movement.quantity === quantity &&
      sameJson(measuresOf(movement), measuresOf(lot));
    if (isSame && movement.type === 'adjustment_out') taken.push(movement);
    if (isSame && movement.type === 'production_return') taken.pop();
  }
  return taken.at(-1);
}

export type Measures = Pick<InventoryLot, 'lengthCm' | 'widthCm' | 'heightCm'>;

export const measuresOf = ({ lengthCm, widthCm, heightCm }: Measures): Measures => ({
  ...(lengthCm !== undefined && { lengthCm }),
  ...(widthCm !== undefined && { widthCm }),
  ...(heightCm !== undefined && { heightCm }),
});
