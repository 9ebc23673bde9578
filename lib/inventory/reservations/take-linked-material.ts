import type { IsOver } from '@/lib/quote/finished-quotations';
import type { InventoryMaterialLink, InventoryReservation, InventoryState } from '../types';
import { requestedQuantity } from './allocate';
import { releaseMovements } from './allocation-movements';
import { holdsStock } from './held-stock';
import { holding } from './holding';

/**
 * Gives the orders that wait the material of a new or corrected link. What they held of another is free again, and
 * sharing out what is free gives them the right one.
 */
export function takeLinkedMaterial(state: InventoryState, link: InventoryMaterialLink, isOver: IsOver): InventoryState {
  const isMeant = ({ requirement, materialId }: InventoryReservation) =>
    requirement.sourceKey === link.sourceKey && materialId !== link.materialId;
  const released: InventoryReservation[] = [];
  const reservations = state.reservations.map((reservation) => {
    if (!isMeant(reservation)) return reservation;
    if (!holdsStock(reservation)) return lacksMore(reservation) ? withMaterial(reservation, link) : reservation;
    // Bars of a job that was delivered straight from its approval are gone, though they are still held.
    if (isOver(reservation.quotationId) && reservation.allocations.length > 0) return reservation;
    released.push(reservation);
    return { ...withMaterial(reservation, link), ...holding([], 0, requestedQuantity(reservation.requirement)) };
  });
  const movements = released.flatMap((reservation) => releaseMovements(reservation, link.updatedAt));
  return { ...state, reservations, movements: [...state.movements, ...movements] };
}

/** What production has used stays; only the rest is still to come. */
const lacksMore = ({ status, shortageQuantity }: InventoryReservation): boolean =>
  status === 'consumed' && shortageQuantity > 0;

const withMaterial = (
  reservation: InventoryReservation,
  { materialId, updatedAt }: InventoryMaterialLink,
): InventoryReservation => ({
  ...reservation,
  materialId,
  requirement: { ...reservation.requirement, materialId, status: 'linked' },
  updatedAt,
});
