import type { InventoryLot, InventoryReservation, InventoryState } from '../types';

type Reservations = Pick<InventoryState, 'reservations'>;

/** Names one bar or sheet of a lot. */
export const unitKey = (lotId: string, unitIndex: number): string => `${lotId}:${unitIndex}`;

/** Only these keep stock from others; a "consumed" or "released" one keeps its allocations as a record. */
export const holdsStock = ({ status }: InventoryReservation): boolean => status === 'active' || status === 'shortage';

/** Whether a quotation still counts on the reservation. */
export const isLive = (reservation: InventoryReservation): boolean =>
  holdsStock(reservation) || reservation.status === 'manual' || reservation.status === 'purchase_required';

/** How many whole bars or sheets a lot stands for. */
export const unitsOfLot = ({ quantity }: InventoryLot): number =>
  Number.isFinite(quantity) ? Math.max(0, Math.floor(quantity)) : 0;

/** The keys of all bars and sheets that are held. */
export function occupiedLinearUnits({ reservations }: Reservations): Set<string> {
  const occupied = new Set<string>();
  for (const { allocations } of reservations.filter(holdsStock)) {
    for (const held of allocations) {
      if (held.kind !== 'units') occupied.add(unitKey(held.lotId, held.lotUnitIndex));
    }
  }
  return occupied;
}

/** How many pieces of a lot are held. */
export function reservedUnitQuantity({ reservations }: Reservations, lotId: string): number {
  let quantity = 0;
  for (const { allocations } of reservations.filter(holdsStock)) {
    for (const held of allocations) if (held.kind === 'units' && held.lotId === lotId) quantity += held.quantity;
  }
  return quantity;
}
