import { resolveLinkedMaterialId } from '../material-links';
import { inventorySourceKey } from '../source-key';
import type { InventorySource, InventoryState } from '../types';
import { fillShortages } from './reservations';

/**
 * Gives the material of a source to the orders that were approved before it had one: they could neither hold stock of
 * it nor have it bought.
 */
export function reserveLinkedMaterial(
  state: InventoryState,
  source: InventorySource,
  linkedAt: string,
): InventoryState {
  const materialId = resolveLinkedMaterialId(source, state.items, state.links);
  if (materialId === null) return state;
  const sourceKey = inventorySourceKey(source);
  const reservations = state.reservations.map((reservation) => {
    const { requirement, status } = reservation;
    const waits =
      requirement.status === 'requires_link' && requirement.sourceKey === sourceKey && status !== 'released';
    if (!waits) return reservation;
    const linked = { ...requirement, materialId, status: 'linked' as const };
    return { ...reservation, materialId, requirement: linked, updatedAt: linkedAt };
  });
  return fillShortages({ ...state, reservations }, (reservation) => reservation.materialId === materialId, linkedAt);
}
