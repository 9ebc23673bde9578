/*
 * Builds manual materials and adds or renames them in the inventory state. The functions that take
 * a state leave it unchanged and return a new one, so the caller must keep the result. Broken
 * rules throw before anything is built.
 */
import { isoNow } from '@/lib/records/iso-now';
import { withEntry } from '@/lib/records/with-entry';
import type { InventoryCategory, InventoryItem, InventoryState, InventoryTrackingMode } from './types';

/** A material that the settings don't know; its id is the caller's. */
export const createManualInventoryItem = (
  id: string,
  name: string,
  category: InventoryCategory,
  trackingMode: InventoryTrackingMode,
  defaultLengthCm?: number,
): InventoryItem => ({
  id,
  canonicalName: name.trim(),
  alias: '',
  category,
  trackingMode,
  source: null,
  sourceKey: null,
  ...(defaultLengthCm !== undefined && { defaultLengthCm }),
  active: true,
  system: false,
});

export function addManualCatalogItem(
  state: InventoryState,
  item: InventoryItem,
  updatedAt: string = isoNow(),
): InventoryState {
  // Only items shaped like those of createManualInventoryItem pass: not system, and with both
  // source fields null.
  if (item.system || item.source !== null || item.sourceKey !== null) {
    throw new Error('Un artículo manual no puede declarar una fuente automática.');
  }
  // Trimming here only detects blanks; the item is stored with its id and name as given.
  if (!item.id.trim() || !item.canonicalName.trim()) {
    throw new Error('El artículo manual requiere identificador y nombre.');
  }
  // Ids are compared exactly, and inactive items count too.
  if (state.items.some(({ id }) => id === item.id)) throw new Error('Ya existe un artículo con ese identificador.');
  return { ...state, updatedAt, items: [...state.items, item] };
}

/** Gives a material the workshop's own name; an empty one takes it away. */
export function updateCatalogAlias(
  state: InventoryState,
  itemId: string,
  alias: string,
  updatedAt: string = isoNow(),
): InventoryState {
  const item = state.items.find(({ id }) => id === itemId);
  if (!item) throw new Error('El artículo no existe.');
  const renamed = { ...item, alias: alias.trim() };
  // Compared after trimming, so adding spaces around the same alias returns the very same state
  // and leaves updatedAt alone.
  if (renamed.alias === item.alias) return state;
  return { ...state, updatedAt, items: withEntry(state.items, item, renamed) };
}
