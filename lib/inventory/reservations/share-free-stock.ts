import type { IsOver } from '@/lib/quote/finished-quotations';
import { isoNow } from '@/lib/records/iso-now';
import { linesOnTheWay } from '../incoming/on-the-way';
import type { InventoryMovement, InventoryMovementType, InventoryState } from '../types';
import { currentWorkOrder } from '../work-orders/work-orders';
import { fillShortages } from './reservations';

/**
 * Gives what a change brought in, set free or linked to the orders that lack it. Those that have it on order already
 * come last, and jobs that are over get nothing.
 */
export function shareFreeStock(
  before: InventoryState,
  after: InventoryState,
  isOver: IsOver,
  sharedAt: string = isoNow(),
): InventoryState {
  const freed = freeingMovements(before, after);
  const free = new Set([
    ...freed.filter((movement) => !isOfCorrected(movement, after, isOver)).map(({ materialId }) => materialId),
    ...linkedMaterials(before, after),
  ]);
  const materials = new Set([...free, ...freed.map(({ materialId }) => materialId), ...calledOff(before, after)]);
  if (materials.size === 0) return after;
  const awaited = linesOnTheWay(after);
  const giveTo = (part: InventoryState, isAwaited: boolean) =>
    fillShortages(part, (each) => !isOver(each.quotationId) && awaited.has(each.id) === isAwaited, sharedAt);
  return [...materials].reduce(
    (shared, materialId) =>
      changeOneMaterial(shared, materialId, (part) => {
        const given = giveTo(part, false);
        return free.has(materialId) ? giveTo(given, true) : given;
      }),
    after,
  );
}

/**
 * A quotation is taken back to be corrected, and then needs its material again: what it gave back, and what comes for
 * it meanwhile. Who has the same on order waits for that.
 */
function isOfCorrected(movement: InventoryMovement, state: InventoryState, isOver: IsOver): boolean {
  if (movement.type === 'release') return movement.quotationId !== undefined && !isOver(movement.quotationId);
  const buyer = movement.type === 'purchase_receive' ? boughtFor(movement, state) : undefined;
  return buyer !== undefined && !isOver(buyer) && !currentWorkOrder(state, buyer);
}

function boughtFor({ lotId }: InventoryMovement, { lots, purchases }: InventoryState): string | undefined {
  const lineId = lots.find(({ id }) => id === lotId)?.purchaseLineId;
  return purchases.flatMap(({ lines }) => lines).find(({ id }) => id === lineId)?.quotationId;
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

/** Only their materials are looked at: going through all shortages takes longer than storing the record. */
const freeingMovements = (before: InventoryState, after: InventoryState): InventoryMovement[] =>
  after.movements.slice(before.movements.length).filter(({ type }) => !FREES_NOTHING.has(type));

/** Whoever waited for a purchase that was called off takes what lies free. */
function calledOff(before: InventoryState, after: InventoryState): string[] {
  const earlier = new Set(before.purchases);
  return after.purchases
    .filter((purchase) => purchase.status === 'cancelled' && !earlier.has(purchase))
    .flatMap(({ lines }) => lines.flatMap(({ materialId }) => materialId ?? []));
}

/** Orders have just learned that this material covers what they lack. */
function linkedMaterials(before: InventoryState, after: InventoryState): string[] {
  const earlier = new Set(before.links);
  return after.links.filter((link) => !earlier.has(link)).map(({ materialId }) => materialId);
}
