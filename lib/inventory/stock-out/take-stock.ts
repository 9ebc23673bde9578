import { roundTo } from '@/lib/records/rounding';
import { holdsStock } from '../reservations/held-stock';
import type { InventoryLot, InventoryReservation, InventoryState, ReservationAllocation } from '../types';

/** What leaves one lot. */
export interface LeavingStock {
  /** Bars, sheets or pieces. */
  quantity: number;
  /** Which bars or sheets; none for a lot that is counted in pieces. */
  unitIndexes: readonly number[];
}

/**
 * The one way out of the stock. A lot's bars are numbered from 0 and held by their number, so when one leaves, those
 * above it move down and their holds with them.
 */
export function takeFromLots(
  state: InventoryState,
  leaving: ReadonlyMap<string, LeavingStock>,
  updatedAt: string,
): InventoryState {
  if (leaving.size === 0) return state;
  const lots = state.lots.flatMap((lot) => {
    const taken = leaving.get(lot.id);
    if (!taken) return lot;
    const quantity = Math.max(0, roundTo(lot.quantity - taken.quantity, 2));
    return quantity > 0 ? { ...lot, quantity, updatedAt } : [];
  });
  const reservations = state.reservations.map((reservation) => renumbered(reservation, leaving, updatedAt));
  return { ...state, updatedAt, lots, reservations };
}

function renumbered(
  reservation: InventoryReservation,
  leaving: ReadonlyMap<string, LeavingStock>,
  updatedAt: string,
): InventoryReservation {
  if (!holdsStock(reservation)) return reservation;
  const allocations = reservation.allocations.map((held) => {
    if (held.kind === 'units') return held;
    const below = countBelow(leaving.get(held.lotId)?.unitIndexes, held.lotUnitIndex);
    return below === 0 ? held : { ...held, lotUnitIndex: held.lotUnitIndex - below };
  });
  const isMoved = allocations.some((held, index) => held !== reservation.allocations[index]);
  return isMoved ? { ...reservation, allocations, updatedAt } : reservation;
}

const countBelow = (indexes: readonly number[] = [], index: number): number =>
  indexes.filter((leaving) => leaving < index).length;

/**
 * Takes what reservations hold out of its lots, all at once, and says for each allocation which lot it came from, as it
 * was before; undefined where that has no stock any more. The reservations must be marked "consumed" already: their own
 * allocations stay as a record, only the holds of others move.
 */
export function takeAllocatedStock(
  state: InventoryState,
  allocations: readonly ReservationAllocation[],
  updatedAt: string,
): { state: InventoryState; lots: (InventoryLot | undefined)[] } {
  const stocked = new Map(state.lots.map((lot) => [lot.id, lot]));
  const leaving = new Map<string, { quantity: number; unitIndexes: number[] }>();
  const lots = allocations.map((allocation) => {
    const lot = stocked.get(allocation.lotId);
    const taken = leaving.get(allocation.lotId) ?? { quantity: 0, unitIndexes: [] };
    if (!lot || roundTo(lot.quantity - taken.quantity, 2) <= 0) return undefined;
    leaving.set(lot.id, taken);
    if (allocation.kind === 'units') {
      taken.quantity += allocation.quantity;
    } else {
      taken.quantity += 1;
      taken.unitIndexes.push(allocation.lotUnitIndex);
    }
    return lot;
  });
  return { state: takeFromLots(state, leaving, updatedAt), lots };
}
