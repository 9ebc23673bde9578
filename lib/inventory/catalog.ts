import type { AppSettings } from '@/lib/settings/types';
import type { InventoryItem } from './types';

/** The materials that can be quoted with these settings. Empty until the inventory is kept. */
export function buildStandardMaterialCatalog(_settings: AppSettings): InventoryItem[] {
  return [];
}
