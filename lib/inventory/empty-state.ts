/*
 * Builds an inventory without any records; the default settings are spread into a new object, so
 * replacing a field there leaves the shared defaults alone.
 */
import { isoNow } from '@/lib/records/iso-now';
import { DEFAULT_INVENTORY_SETTINGS } from './settings';
import type { InventoryState } from './types';

export function createEmptyInventoryState(updatedAt: string = isoNow()): InventoryState {
  return {
    schemaVersion: 1,
    updatedAt,
    settings: { ...DEFAULT_INVENTORY_SETTINGS },
    items: [],
    links: [],
    lots: [],
    reservations: [],
    movements: [],
    workOrders: [],
    suppliers: [],
    purchases: [],
    installations: [],
    financeTransactions: [],
  };
}
