import type { EveryField } from '@/lib/records/every-field';
import { isRecord } from '@/lib/records/is-record';
import { normalizeInventorySettings } from './settings';
import type { InventoryState } from './types';

const NEVER_CHANGED = '1970-01-01T00:00:00.000Z';

/** The operations record in a value, complete; null when there is none. The entries of its lists stay as they are. */
export function normalizeInventoryState(value: unknown): EveryField<InventoryState> | null {
  if (!isInventoryState(value)) return null;
  const { updatedAt, settings } = value;
  return {
    schemaVersion: 1,
    updatedAt: typeof updatedAt === 'string' ? updatedAt : NEVER_CHANGED,
    settings: normalizeInventorySettings(settings),
    items: entriesOf(value.items),
    links: entriesOf(value.links),
    lots: entriesOf(value.lots),
    reservations: entriesOf(value.reservations),
    movements: entriesOf(value.movements),
    workOrders: entriesOf(value.workOrders),
    suppliers: entriesOf(value.suppliers),
    purchases: entriesOf(value.purchases),
    installations: entriesOf(value.installations),
    financeTransactions: entriesOf(value.financeTransactions),
  };
}

export const REQUIRED_LISTS = ['items', 'links', 'lots', 'reservations', 'movements', 'workOrders'] as const;

/** Only what every record has had from the start decides. */
const isInventoryState = (value: unknown): value is InventoryState =>
  isRecord(value) && value.schemaVersion === 1 && REQUIRED_LISTS.every((list) => Array.isArray(value[list]));

/** Without a `null` among them, which no screen expects. */
function entriesOf<T>(list: T[] | undefined): T[] {
  if (!Array.isArray(list)) return [];
  return list.every(isRecord) ? list : list.filter(isRecord);
}
