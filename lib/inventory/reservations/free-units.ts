import type { InventoryLot, InventoryLotKind, InventoryState } from '../types';
import { occupiedLinearUnits, unitKey, unitsOfLot } from './held-stock';

/** The free bars or sheets of one lot. They are equal: what finds no place on one finds none on the others. */
export interface FreeUnits {
  lot: InventoryLot;
  unitIndexes: number[];
}

interface WantedUnits {
  materialId: string;
  leftover: InventoryLotKind;
  whole: InventoryLotKind;
  sizeOf: (lot: InventoryLot) => number;
  /** Nothing needs more units than it has cuts. */
  most: number;
}

/**
 * The stock that a requirement may take: leftovers before whole bars and sheets, the smaller first, so that what is
 * whole stays whole. A lot that was bought for one order is for nobody else.
 */
export function freeUnits(
  state: Pick<InventoryState, 'lots' | 'reservations'>,
  { materialId, leftover, whole, sizeOf, most }: WantedUnits,
): FreeUnits[] {
  const lots = state.lots
    .filter((lot) => lot.materialId === materialId && !lot.assignedWorkOrderId)
    .filter((lot) => (lot.kind === leftover || lot.kind === whole) && sizeOf(lot) > 0);
  // Hundreds of jobs from a backup ask for thousands of materials that the stock doesn't have.
  if (lots.length === 0) return [];
  const occupied = occupiedLinearUnits(state);
  const rank = ({ kind }: InventoryLot) => (kind === leftover ? 0 : 1);
  return lots
    .sort((one, other) => rank(one) - rank(other) || sizeOf(one) - sizeOf(other))
    .map((lot) => ({ lot, unitIndexes: freeIndexes(lot, occupied, most) }));
}

function freeIndexes(lot: InventoryLot, occupied: ReadonlySet<string>, most: number): number[] {
  const free: number[] = [];
  for (let index = 0; index < unitsOfLot(lot) && free.length < most; index += 1) {
    if (!occupied.has(unitKey(lot.id, index))) free.push(index);
  }
  return free;
}
