import type { InventoryItem } from './types';

/** The workshop's own name goes before the catalog's. */
export const materialName = ({ alias, canonicalName, id }: InventoryItem): string => alias || canonicalName || id;

/** Names materials by their id. One that the catalog has lost keeps its id. */
export function materialNames(items: readonly InventoryItem[]): (materialId: string) => string {
  const names = new Map(items.map((item) => [item.id, materialName(item)]));
  return (materialId) => names.get(materialId) ?? materialId;
}
