import { isRecord } from '@/lib/records/is-record';
import { normalizeInventorySettings } from './settings';
import type { InventoryState } from './types';

const NEVER_CHANGED = '1970-01-01T00:00:00.000Z';

/** The operations record in a value, complete; null when there is none. What its lists hold stays as it is. */
export function normalizeInventoryState(value: unknown): InventoryState | null {
  if (!isInventoryState(value)) return null;
  const { updatedAt, settings, items, links, lots, reservations, movements, workOrders } = value;
  return {
    schemaVersion: 1,
    updatedAt: typeof updatedAt === 'string' ? updatedAt : NEVER_CHANGED,
    settings: normalizeInventorySettings(settings),
    items,
    links,
    lots,
    reservations,
    movements,
    workOrders,
    suppliers: listOrEmpty(value.suppliers),
    purchases: listOrEmpty(value.purchases),
    installations: listOrEmpty(value.installations),
    financeTransactions: listOrEmpty(value.financeTransactions),
  };
}

export const REQUIRED_LISTS = ['items', 'links', 'lots', 'reservations', 'movements', 'workOrders'] as const;

/** Only what every record has had from the start decides. */
const isInventoryState = (value: unknown): value is InventoryState =>
  isRecord(value) && value.schemaVersion === 1 && REQUIRED_LISTS.every((list) => Array.isArray(value[list]));

const listOrEmpty = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list : []);
