import type { InventorySupplier, SupplierMaterialOffer } from '@/lib/inventory/purchase-types';
import type { InventoryItem, InventoryState } from '@/lib/inventory/types';
import type { Quotation } from '@/lib/quote/quotation';
import { candidatesOfOpenJobs } from './candidates';

/**
 * The materials that can be linked to a supplier. First come those that approved jobs lack and the supplier doesn't offer yet:
 * a first job lacks twenty of a thousand.
 */
export function offerableMaterials(
  record: InventoryState,
  history: readonly Quotation[],
  supplier: InventorySupplier,
  edited?: SupplierMaterialOffer,
): InventoryItem[] {
  const items = record.items.filter(({ id, active }) => active || id === edited?.materialId);
  const offered = new Set(supplier.offers.filter(({ active }) => active).map(({ materialId }) => materialId));
  const lacking = new Set(candidatesOfOpenJobs(record, history).map(({ materialId }) => materialId));
  const isWanted = ({ id }: InventoryItem) => lacking.has(id) && !offered.has(id);
  return [...items.filter(isWanted), ...items.filter((item) => !isWanted(item))];
}
