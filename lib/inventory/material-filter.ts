import { plainText } from '@/lib/records/plain-text';
import type { InventoryCategory, InventoryItem } from './types';

export interface MaterialFilter {
  searchText: string;
  category: InventoryCategory | 'all';
}

/** The materials that can be stocked, by category and by what is typed of their names. */
export const filterMaterials = (
  items: readonly InventoryItem[],
  { searchText, category }: MaterialFilter,
): InventoryItem[] =>
  searchMaterials(
    items.filter((item) => item.active && (category === 'all' || item.category === category)),
    searchText,
  );

/**
 * Those that have the text in one of their names. Where none has, those that have each of its words: nobody types the
 * points of "Junquillo · Serie 4000 · Blanco".
 */
export function searchMaterials(items: readonly InventoryItem[], searchText: string): InventoryItem[] {
  const typed = searchText.trim().toLowerCase();
  const literal = items.filter((item) => namesOf(item).toLowerCase().includes(typed));
  if (literal.length > 0) return literal;
  const words = plainText(searchText).split(/\s+/);
  return items.filter((item) => {
    const names = plainText(namesOf(item));
    return words.every((word) => names.includes(word));
  });
}

/** Glass is called "Claro · 6 mm", and looked for as "vidrio". */
const namesOf = ({ canonicalName, alias, category }: InventoryItem): string =>
  `${category === 'glass' ? 'Vidrio ' : ''}${canonicalName} ${alias}`;
