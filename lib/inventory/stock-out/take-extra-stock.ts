import { roundTo } from '@/lib/records/rounding';
import { withEntry } from '@/lib/records/with-entry';
import { holdsStock, occupiedLinearUnits, reservedUnitQuantity, unitKey, unitsOfLot } from '../reservations/held-stock';
import { holding } from '../reservations/holding';
import type { InventoryLot, InventoryReservation, InventoryState, ReservationAllocation } from '../types';
import { freeNewestHold, freePieces } from './give-way';
import { takeFromLots } from './take-stock';

/** Takes bars, sheets or pieces that no reservation asked for. Free ones go first. */
export function takeExtraQuantity(
  state: InventoryState,
  lot: InventoryLot,
  quantity: number,
  updatedAt: string,
): InventoryState {
  if (lot.kind === 'units') {
    const free = lot.quantity - reservedUnitQuantity(state, lot.id);
    const freed = freePieces(state, lot.id, roundTo(quantity - free, 2), updatedAt);
    return takeFromLots(freed, new Map([[lot.id, { quantity, unitIndexes: [] }]]), updatedAt);
  }
  // Half a sheet from a lot of three leaves two whole ones.
  const count = unitsOfLot(lot) - unitsOfLot({ ...lot, quantity: roundTo(lot.quantity - quantity, 2) });
  let freed = state;
  let unitIndexes = lastFreeUnits(freed, lot, count);
  while (unitIndexes.length < count) {
    const next = freeNewestHold(freed, lot.id, updatedAt);
    if (next === freed) break;
    freed = next;
    unitIndexes = lastFreeUnits(freed, lot, count);
  }
  return takeFromLots(freed, new Map([[lot.id, { quantity, unitIndexes }]]), updatedAt);
}

function lastFreeUnits(state: InventoryState, lot: InventoryLot, most: number): number[] {
  const occupied = occupiedLinearUnits(state);
  const free: number[] = [];
  for (let index = unitsOfLot(lot) - 1; index >= 0 && free.length < most; index -= 1) {
    if (!occupied.has(unitKey(lot.id, index))) free.push(index);
  }
  return free;
}

export interface ExtraLength {
  lengthCm: number;
  /** The new lot of what is left of a bar that had others beside it. */
  restLotId: string;
  note: string;
}

/**
 * Cuts a length off one bar. A free one is taken, else one whose hold has enough left: that hold keeps its cuts and
 * follows the rest of its bar.
 */
export function takeExtraLength(
  state: InventoryState,
  lotId: string,
  { lengthCm, restLotId, note }: ExtraLength,
  updatedAt: string,
): InventoryState {
  const lot = state.lots.find(({ id }) => id === lotId);
  if (!lot) return state;
  const rest = roundTo((lot.lengthCm ?? 0) - lengthCm, 2);
  const isFree = lastFreeUnits(state, lot, 1).length > 0;
  if (lot.quantity <= 1 && rest > 0) {
    const shorter = { ...lot, lengthCm: rest, updatedAt };
    const cut = isFree
      ? state
      : (cutFromHold(state, lot.id, lengthCm, lot.id, updatedAt) ?? freeNewestHold(state, lot.id, updatedAt));
    return { ...cut, updatedAt, lots: cut.lots.map((each) => (each.id === lot.id ? shorter : each)) };
  }
  const cut = isFree ? state : (cutFromHold(state, lot.id, lengthCm, restLotId, updatedAt) ?? state);
  const taken = takeExtraQuantity(cut, lot, Math.min(1, lot.quantity), updatedAt);
  if (rest <= 0) return taken;
  const restLot = { ...lot, id: restLotId, quantity: 1, lengthCm: rest, updatedAt, note };
  return { ...taken, lots: [...taken.lots, restLot] };
}

/** Null when every held bar of the lot is needed for its own cuts. */
function cutFromHold(
  state: InventoryState,
  lotId: string,
  lengthCm: number,
  restLotId: string,
  updatedAt: string,
): InventoryState | null {
  const canSpare = (held: ReservationAllocation) =>
    held.kind === 'linear' && held.lotId === lotId && held.remainingLengthCm >= lengthCm;
  const reservation = state.reservations.find((each) => holdsStock(each) && each.allocations.some(canSpare));
  const held = reservation?.allocations.find(canSpare);
  if (!reservation || held?.kind !== 'linear') return null;
  const shorter = {
    ...held,
    lotId: restLotId,
    lotUnitIndex: restLotId === lotId ? held.lotUnitIndex : 0,
    remainingLengthCm: roundTo(held.remainingLengthCm - lengthCm, 2),
  };
  const allocations = withEntry(reservation.allocations, held, shorter);
  const changed: InventoryReservation = {
    ...reservation,
    ...holding(allocations, reservation.reservedQuantity, reservation.shortageQuantity),
    updatedAt,
  };
  return { ...state, reservations: withEntry(state.reservations, reservation, changed) };
}
