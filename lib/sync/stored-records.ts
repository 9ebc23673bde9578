import { keyValueStore } from '@/lib/platform/key-value';
import { isRecord } from '@/lib/records/is-record';
import { keepDamagedText } from '@/lib/storage/damaged-text';
import { parseJson } from '@/lib/storage/parse-json';
import { serialChain } from '@/lib/storage/serial-chain';
import type { ScopeIds, SyncEntityType } from './types';

// The stores of quotations, projects and stock import this file through the queue: it imports none of them.

export const SYNC_STORAGE_KEYS = {
  preferences: '@tolvarinesca_sync_preferences_v1',
  queue: '@tolvarinesca_sync_queue_v1',
  cursors: '@tolvarinesca_sync_cursors_v1',
  versions: '@tolvarinesca_sync_versions_v1',
  conflicts: '@tolvarinesca_sync_conflicts_v1',
  migrationBackup: '@tolvarinesca_sync_migration_backup_v1',
  inventoryInitialized: '@tolvarinesca_sync_inventory_initialized_v1',
  inventoryMigrationBackup: '@tolvarinesca_sync_inventory_migration_backup_v1',
} as const;

export interface RecordIds extends ScopeIds {
  entityType: SyncEntityType;
  entityId: string;
}

export const scopeKey = ({ organizationId, branchId }: ScopeIds): string => `${organizationId}:${branchId}`;

export const recordKey = (record: RecordIds): string => `${scopeKey(record)}:${legacyRecordKey(record)}`;

/** Known versions once stood under it, before a device could work for several branches. */
export const legacyRecordKey = ({ entityType, entityId }: Omit<RecordIds, keyof ScopeIds>): string =>
  `${entityType}:${entityId}`;

export const sameScope = (one: ScopeIds, other: ScopeIds): boolean => scopeKey(one) === scopeKey(other);

/** What is stored under the key, for showing and deciding: the fallback whenever it can't be read. Never fails. */
export async function readJson<T extends object>(key: string, fallback: T): Promise<T> {
  const text = await keyValueStore.get(key).catch(() => null);
  return parseLike(fallback, text) ?? fallback;
}

/**
 * The same for whoever writes it back or keeps a copy. Rejects when it can't be read, as the fallback would take the
 * place of what is stored; a text that holds something else is set aside.
 */
export async function readOrFail<T extends object>(key: string, fallback: T): Promise<T> {
  const text = await keyValueStore.get(key);
  const stored = parseLike(fallback, text);
  if (stored === null) await keepDamagedText(key, text);
  return stored ?? fallback;
}

/** Null unless the text holds a list in the place of a list, or a record in that of a record. */
function parseLike<T extends object>(fallback: T, text: string | null): T | null {
  const value = parseJson(text);
  const alike = Array.isArray(fallback) ? Array.isArray(value) : isRecord(value);
  return alike ? (value as T) : null;
}

/** One chain for all keys. An exchange and a save that change the queue at once would lose one of both changes. */
const inTurn = serialChain('@tolvarinesca_sync');

/**
 * Reads, changes and writes what stands under the key in one step. Gives what was written. A change may read other keys,
 * but must not wait for another step.
 */
export const queuedUpdate = <T extends object>(
  key: string,
  fallback: T,
  change: (stored: T) => T | Promise<T>,
): Promise<T> =>
  inTurn(async () => {
    const changed = await change(await readOrFail(key, fallback));
    await keyValueStore.set(key, JSON.stringify(changed));
    return changed;
  });
