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

/**
 * The keys of all bars and sheets that are held. Earlier versions left a hold its number when bars below it had left the
 * lot. One whose number no bar has any more, or that another has too, still counts on a bar: the first that is free.
 */
export function occupiedLinearUnits({
  lots,
  reservations,
}: Pick<InventoryState, 'lots' | 'reservations'>): Set<string> {
  const units = new Map(lots.map((lot) => [lot.id, unitsOfLot(lot)]));
  const occupied = new Set<string>();
  const astray: string[] = [];
  for (const { allocations } of reservations.filter(holdsStock)) {
    for (const held of allocations) {
      if (held.kind === 'units') continue;
      const key = unitKey(held.lotId, held.lotUnitIndex);
      if (held.lotUnitIndex < (units.get(held.lotId) ?? 0) && !occupied.has(key)) occupied.add(key);
      else astray.push(held.lotId);
    }
  }
  for (const lotId of astray) {
    let index = 0;
    while (occupied.has(unitKey(lotId, index))) index += 1;
    occupied.add(unitKey(lotId, index));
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
