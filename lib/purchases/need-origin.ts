import { materialNames } from '@/lib/inventory/material-name';
import type { InventoryState } from '@/lib/inventory/types';
import type { PurchaseLine } from './types';

type Need = Pick<PurchaseLine, 'materialId' | 'workOrderId'>;

/**
 * Whose job a need is for, and which material it is of. What it is called doesn't tell: every series has a "Riel ·
 * natural", and so has every client.
 */
export function needOrigins({
  items,
  workOrders,
}: Pick<InventoryState, 'items' | 'workOrders'>): (need: Need) => string {
  const materialNameOf = materialNames(items);
  const clients = new Map(workOrders.map(({ id, clientName }) => [id, clientName]));
  return ({ materialId, workOrderId = '' }) =>
    [clients.get(workOrderId), materialId === null ? '' : materialNameOf(materialId)].filter(Boolean).join(' · ');
}
