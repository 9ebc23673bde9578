import { countPanes, lackedPanes, neededPanes, panesOfReservation, rectanglesWithout } from '../incoming/panes';
import type { PurchaseLine } from '../purchase-types';
import { LAMINATED_NOTE } from '../requirements/glass-supply';
import type {
  GlassRequirement,
  InventoryLot,
  InventoryReservation,
  InventoryState,
  RectangularAllocation,
} from '../types';
import { occupiedLinearUnits, unitKey, unitsOfLot } from './held-stock';
import { holding } from './holding';

/**
 * The panes that came finished for a quotation that was taken back and is now approved again. They fit no other order.
 */
export function panesAtHand(
  state: Pick<InventoryState, 'lots' | 'reservations' | 'purchases'>,
  reservation: Pick<InventoryReservation, 'requirement' | 'allocations'>,
): InventoryLot[] {
  const { requirement } = reservation;
  if (!('rectangles' in requirement)) return [];
  const lines = new Set(
    state.purchases
      .flatMap((purchase) => purchase.lines)
      .filter((line) => line.requirementId === requirement.id && isForSameGlass(line, requirement, state))
      .map(({ id }) => id),
  );
  if (lines.size === 0) return [];
  const occupied = occupiedLinearUnits(state);
  const free = state.lots.filter(
    (lot) => lines.has(lot.purchaseLineId ?? '') && unitsOfLot(lot) > 0 && !occupied.has(unitKey(lot.id, 0)),
  );
  return lackedPanes(reservation, free);
}

/**
 * The panes may be of another glass since: what it is stands in the note. Of laminated panes that an earlier version
 * ordered nobody knows: they serve.
 */
export function isForSameGlass(
  { directToWorkOrder, reservationId }: PurchaseLine,
  { note }: GlassRequirement,
  { reservations }: Pick<InventoryState, 'reservations'>,
): boolean {
  const earlier = reservations.find(({ id }) => id === reservationId)?.requirement;
  if (!directToWorkOrder || earlier === undefined || !('rectangles' in earlier)) return false;
  return earlier.note === note || (earlier.note === LAMINATED_NOTE && Boolean(note?.startsWith(LAMINATED_NOTE)));
}

/** What a reservation says once it holds these panes, too. */
export function holdPanes(
  reservation: Pick<InventoryReservation, 'requirement' | 'allocations' | 'reservedQuantity' | 'shortageQuantity'>,
  panes: readonly InventoryLot[],
) {
  const allocations = [...reservation.allocations, ...panes.map(paneAllocation)];
  // Only panes that were taken from it count as a shortage; those that are still to come don't.
  const missing = countPanes(rectanglesWithout(neededPanes(reservation), panesOfReservation({ allocations })));
  const shortage = Math.min(reservation.shortageQuantity, missing);
  const reserved = reservation.reservedQuantity + panes.length;
  return { materialId: panes[0]?.materialId ?? null, ...holding(allocations, reserved, shortage) };
}

/** A pane is cut already: it takes its whole lot. */
export const paneAllocation = ({ id, createdAt, widthCm = 0, heightCm = 0 }: InventoryLot): RectangularAllocation => ({
  kind: 'rectangular',
  lotId: id,
  lotUnitIndex: 0,
  // The pane's name in its purchase: that of its lot, without the time of the receipt.
  cuts: [{ id: id.slice('lot:'.length, -`:${createdAt}`.length), widthCm, heightCm, quantity: 1 }],
  remnants: [],
});
