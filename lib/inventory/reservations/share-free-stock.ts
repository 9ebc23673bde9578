import { linesOnTheWay } from '@/lib/purchases/on-the-way';
import { isoNow } from '@/lib/records/iso-now';
import type { InventoryMovementType, InventoryReservation, InventoryState } from '../types';
import { fillShortages } from './reservations';

/**
 * Gives what a change brought in, set free or linked to the orders that lack it: it would lie there while the same is
 * bought again. Those that have it on order already come last, and jobs that are over get nothing.
 */
export function shareFreeStock(
  before: InventoryState,
  after: InventoryState,
  finishedQuotations: ReadonlySet<string>,
  sharedAt: string = isoNow(),
): InventoryState {
  const materials = new Set([...freedMaterials(before, after), ...linkedMaterials(before, after)]);
  if (materials.size === 0) return after;
  const awaited = linesOnTheWay(after);
  const isWaiting = ({ quotationId }: InventoryReservation) => !finishedQuotations.has(quotationId);
  const share = (part: InventoryState) =>
    [false, true].reduce(
      (shared, isAwaited) =>
        fillShortages(shared, (each) => isWaiting(each) && awaited.has(each.id) === isAwaited, sharedAt),
      part,
    );
  return [...materials].reduce((shared, materialId) => changeOneMaterial(shared, materialId, share), after);
}

/** Nobody holds stock of one material for another, and among all reservations of a hundred orders each search is long. */
function changeOneMaterial(
  state: InventoryState,
  materialId: string,
  change: (part: InventoryState) => InventoryState,
): InventoryState {
  const isOfMaterial = (each: { materialId: string | null }) => each.materialId === materialId;
  const part: InventoryState = {
    ...state,
    lots: state.lots.filter(isOfMaterial),
    reservations: state.reservations.filter(isOfMaterial),
    movements: [],
  };
  const { updatedAt, reservations, movements } = change(part);
  if (movements.length === 0) return state;
  const changed = new Map(reservations.map((reservation) => [reservation.id, reservation]));
  return {
    ...state,
    updatedAt,
    reservations: state.reservations.map((reservation) => changed.get(reservation.id) ?? reservation),
    movements: [...state.movements, ...movements],
  };
}

/** These only hold or use up what was in stock. */
const FREES_NOTHING: ReadonlySet<InventoryMovementType> = new Set(['reserve', 'production_consume', 'waste']);

/** Only these are looked at: going through all shortages would take longer than storing the record. */
const freedMaterials = (before: InventoryState, after: InventoryState): string[] =>
  after.movements
    .slice(before.movements.length)
    .filter(({ type }) => !FREES_NOTHING.has(type))
    .map(({ materialId }) => materialId);

/** Orders have just learned that this material covers what they lack. */
function linkedMaterials(before: InventoryState, after: InventoryState): string[] {
  const earlier = new Set(before.links);
  return after.links.filter((link) => !earlier.has(link)).map(({ materialId }) => materialId);
}
