import { uiText } from '@/lib/localization/ui-text';
import type { IsOver } from '@/lib/quote/finished-quotations';
import { hasEnded } from '../installations';
import { requestedQuantity } from '../reservations/allocate';
import { ownSourceOfKey } from '../source-key';
import type { InventoryMovement, InventoryReservation, InventoryState, WorkOrder } from '../types';

/** What was reserved for an order, as far as the record still has it. */
export function reservationsOfOrder(
  { reservations }: Pick<InventoryState, 'reservations'>,
  { reservationIds }: Pick<WorkOrder, 'reservationIds'>,
): InventoryReservation[] {
  const ids = new Set(reservationIds);
  return reservations.filter(({ id }) => ids.has(id));
}

/**
 * What somebody has to see to for an order. A finished one did without the bars and hardware that it lacked, but many
 * order glass to size only then; once it is installed or its job is over nothing is missing any more. Nor does a cancelled
 * one need what it lacked.
 */
export function openNeeds(
  { reservations, installations }: Pick<InventoryState, 'reservations' | 'installations'>,
  order: WorkOrder,
  isOver: IsOver,
): InventoryReservation[] {
  const isInstalled = installations.some((each) => each.workOrderId === order.id && hasEnded(each));
  if (order.status === 'cancelled' || isInstalled || isOver(order.quotationId)) return [];
  return reservationsOfOrder({ reservations }, order).filter(
    order.status === 'completed' ? awaitsPanes : lacksMaterial,
  );
}

/** Somebody has to see to it: something is missing, is bought finished, or is taken by hand. */
export const lacksMaterial = (reservation: InventoryReservation): boolean =>
  reservation.shortageQuantity > 0 || awaitsPanes(reservation) || reservation.status === 'manual';

/** Glass that is bought finished is still to come, all of it or the rest. */
export function awaitsPanes(reservation: InventoryReservation): boolean {
  const { status, requirement, reservedQuantity, shortageQuantity } = reservation;
  if (status === 'purchase_required') return true;
  if (status === 'released' || requirement.status !== 'purchase_to_size') return false;
  if (shortageQuantity > 0) return true;
  // Earlier versions didn't count what came for an order in production.
  return reservedQuantity > 0 && reservedQuantity < requestedQuantity(requirement);
}

/**
 * What a reservation lacks, in words. Nothing is bought for a workshop's own line before its material is linked, and
 * Compras doesn't name it until then.
 */
export function shortageText({ materialId, requirement, shortageDescription }: InventoryReservation): string {
  const isUnlinked = materialId === null && ownSourceOfKey(requirement.sourceKey) !== null;
  const toLink = uiText('Para comprarlo, vincúlalo antes en Inventario, “Vínculos custom”.');
  return isUnlinked ? `${shortageDescription} ${toLink}` : shortageDescription;
}

export interface OrderMovements {
  consumed: InventoryMovement[];
  returned: InventoryMovement[];
  remnants: InventoryMovement[];
  waste: InventoryMovement[];
}

const GROUPS: Partial<Record<InventoryMovement['type'], keyof OrderMovements>> = {
  production_consume: 'consumed',
  adjustment_out: 'consumed',
  production_return: 'returned',
  remnant_created: 'remnants',
  waste: 'waste',
};

/** What production took for an order, and what became of it. */
export function movementsOfOrder(
  { movements }: Pick<InventoryState, 'movements'>,
  { id }: Pick<WorkOrder, 'id'>,
): OrderMovements {
  const grouped: OrderMovements = { consumed: [], returned: [], remnants: [], waste: [] };
  for (const movement of movements) {
    const group = movement.workOrderId === id && GROUPS[movement.type];
    if (group) grouped[group].push(movement);
  }
  return grouped;
}
