import { awaitedReservations } from '@/lib/purchases/orders';
import { isoNow } from '@/lib/records/iso-now';
import type { InventoryMovementType, InventoryReservation, InventoryState } from '../types';
import { fillShortages } from './reservations';

/**
 * Gives what a change brought in, set free or linked to the orders that lack it: it would lie there while the same is bought
 * again. Those that have it on order already come last, and jobs that are over get nothing.
 */
export function shareFreeStock(
  before: InventoryState,
  after: InventoryState,
  finishedQuotations: ReadonlySet<string>,
  sharedAt: string = isoNow(),
): InventoryState {
  const materials = new Set<string | null>([...freedMaterials(before, after), ...linkedMaterials(before, after)]);
  if (materials.size === 0) return after;
  const lacksThem = ({ materialId, quotationId }: InventoryReservation) =>
    materials.has(materialId) && !finishedQuotations.has(quotationId);
  const awaited = awaitedReservations(after);
  return [false, true].reduce(
    (shared, isAwaited) =>
      fillShortages(shared, (each) => lacksThem(each) && awaited.has(each.id) === isAwaited, sharedAt),
    after,
  );
}

/** These only hold or use up what was in stock. */
const FREES_NOTHING: ReadonlySet<InventoryMovementType> = new Set(['reserve', 'production_consume', 'waste']);

/** Only these are looked at: going through the shortages of a hundred orders takes longer than storing the record. */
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
