import { roundTo } from '@/lib/records/rounding';
import { withEntry } from '@/lib/records/with-entry';
import { holdsStock } from '../reservations/held-stock';
import { holding } from '../reservations/holding';
import type { InventoryReservation, InventoryState, ReservationAllocation } from '../types';

/**
 * Frees stock that production took without asking who holds it: the newest hold on the lot gives way, and its
 * reservation lacks again what it held.
 */
export function freeNewestHold(state: InventoryState, lotId: string, updatedAt: string): InventoryState {
  return changeNewestHold(state, lotId, updatedAt, () => null);
}

/** The same for pieces: the newest holds give way by as many as are needed. */
export function freePieces(state: InventoryState, lotId: string, needed: number, updatedAt: string): InventoryState {
  let freed = state;
  for (let missing = needed; missing > 0;) {
    let given = 0;
    const next = changeNewestHold(freed, lotId, updatedAt, (held) => {
      if (held.kind !== 'units') return held;
      given = Math.min(missing, held.quantity);
      return given < held.quantity ? { ...held, quantity: roundTo(held.quantity - given, 2) } : null;
    });
    if (next === freed || given === 0) return freed;
    freed = next;
    missing = roundTo(missing - given, 2);
  }
  return freed;
}

function changeNewestHold(
  state: InventoryState,
  lotId: string,
  updatedAt: string,
  change: (held: ReservationAllocation) => ReservationAllocation | null,
): InventoryState {
  const holdsLot = ({ allocations }: InventoryReservation) => allocations.some((held) => held.lotId === lotId);
  // Reservations are only ever added at the end.
  const newest = state.reservations.findLast((reservation) => holdsStock(reservation) && holdsLot(reservation));
  const held = newest?.allocations.findLast((allocation) => allocation.lotId === lotId);
  if (!newest || !held) return state;
  const left = change(held);
  const lost = amountHeld(held) - (left ? amountHeld(left) : 0);
  const allocations = newest.allocations.flatMap((each) => (each === held ? (left ?? []) : each));
  const changed = {
    ...newest,
    ...holding(allocations, newest.reservedQuantity - lost, newest.shortageQuantity + lost),
    updatedAt,
  };
  return { ...state, reservations: withEntry(state.reservations, newest, changed) };
}

/** In cuts, panes or pieces. */
export function amountHeld(held: ReservationAllocation): number {
  if (held.kind === 'units') return held.quantity;
  return held.kind === 'linear' ? held.cutsCm.length : held.cuts.length;
}
