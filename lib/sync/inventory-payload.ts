import { REQUIRED_LISTS } from '@/lib/inventory/normalize-state';
import type { InventoryState } from '@/lib/inventory/types';
import { isRecord } from '@/lib/records/is-record';
import type { InventorySyncPayload } from './types';

/** A branch has one operations record. */
export const INVENTORY_SYNC_ENTITY_ID = 'inventory:v1';

/** What other devices get of the operations record. Suppliers, purchases, installations and payments stay here. */
export const createInventorySyncPayload = (state: InventoryState): InventorySyncPayload => ({
  id: INVENTORY_SYNC_ENTITY_ID,
  ...sharedPart(state),
});

/** The local record with what another device shared. It is still to be normalised: the lists may hold anything. */
export const mergeInventorySyncPayload = (local: InventoryState, payload: InventorySyncPayload): InventoryState => ({
  ...sharedPart(payload),
  suppliers: local.suppliers,
  purchases: local.purchases,
  installations: local.installations,
  financeTransactions: local.financeTransactions,
});

function sharedPart(record: Omit<InventorySyncPayload, 'id'>): Omit<InventorySyncPayload, 'id'> {
  const { updatedAt, settings, items, links, lots, reservations, movements, workOrders } = record;
  return { schemaVersion: 1, updatedAt, settings, items, links, lots, reservations, movements, workOrders };
}

/** The value itself where it has the form of a payload, else null. What its lists hold isn't looked at. */
export const normalizeInventorySyncPayload = (value: unknown): InventorySyncPayload | null =>
  isInventorySyncPayload(value) ? value : null;

const REMNANT_MINIMUMS = [
  'minimumAluminumRemnantCm',
  'minimumGlassRemnantWidthCm',
  'minimumGlassRemnantHeightCm',
] as const;

function isInventorySyncPayload(value: unknown): value is InventorySyncPayload {
  if (!isRecord(value) || value.id !== INVENTORY_SYNC_ENTITY_ID || value.schemaVersion !== 1) return false;
  const { updatedAt, settings } = value;
  return (
    typeof updatedAt === 'string' &&
    isRecord(settings) &&
    REQUIRED_LISTS.every((list) => Array.isArray(value[list])) &&
    REMNANT_MINIMUMS.every((minimum) => typeof settings[minimum] === 'number')
  );
}
