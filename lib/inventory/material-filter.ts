import type { InventoryCategory, InventoryItem } from './types';

export interface MaterialFilter {
  searchText: string;
  category: InventoryCategory | 'all';
}

/** The materials that can be stocked, by category and by a part of either of their names. */
export function filterMaterials(
  items: readonly InventoryItem[],
  { searchText, category }: MaterialFilter,
): InventoryItem[] {
  const searched = searchText.trim().toLowerCase();
  return items.filter(
    (item) =>
      item.active &&
      (category === 'all' || item.category === category) &&
      `${item.canonicalName} ${item.alias}`.toLowerCase().includes(searched),
  );
}
