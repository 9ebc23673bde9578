import type { InventoryState } from '@/lib/inventory/types';
import { keyValueStore } from '@/lib/platform/key-value';
import { isoNow } from '@/lib/records/iso-now';
import { createInventorySyncPayload, INVENTORY_SYNC_ENTITY_ID } from './inventory-payload';
import type { KnownVersions, SyncCursors } from './known-versions';
import { enterScope, loadSyncPreferences, syncedScope } from './preferences';
import { queueChanges } from './queue';
import { queuedUpdate, readJson, scopeKey, SYNC_STORAGE_KEYS } from './stored-records';
import type {
  InitialSyncScope,
  InventoryMigrationBackup,
  ScopeIds,
  SyncChange,
  SyncMigrationBackup,
  SyncScope,
} from './types';

/** The device works for a branch that lives on the server: it takes all of its changes from the first on. */
export async function activateSyncedScopeFromServer(scope: SyncScope): Promise<void> {
  const key = scopeKey(scope);
  await queuedUpdate<SyncCursors>(SYNC_STORAGE_KEYS.cursors, {}, (cursors) =>
    withoutKeys(cursors, (other) => other === key),
  );
  await queuedUpdate<KnownVersions>(SYNC_STORAGE_KEYS.versions, {}, (versions) =>
    withoutKeys(versions, (other) => other.startsWith(`${key}:`)),
  );
  await markInventoryInitialized(scope);
  await enterScope(scope);
}

/** A new branch starts with the records of this device: a copy is kept, and all of them are queued. */
export async function initializeSyncedScope(scope: InitialSyncScope): Promise<void> {
  await createMigrationBackup(scope);
  await enterScope(scope);
  await queueChanges(scope, [
    ...scope.projects.map((project) => upsert('project', project)),
    ...scope.quotations.map((quotation) => upsert('quotation', quotation)),
  ]);
  if (scope.inventoryState) await queueInventoryOnce(scope, scope.inventoryState);
}

/** Queues the operations record of a branch that has never shared it. Answers whether it did. */
export async function ensureInventorySyncInitialized(inventoryState: InventoryState): Promise<boolean> {
  const scope = syncedScope(await loadSyncPreferences());
  if (scope === null) return false;
  const initialized = await readJson<InitializedScopes>(SYNC_STORAGE_KEYS.inventoryInitialized, {});
  if (initialized[scopeKey(scope)]) return false;
  await queueInventoryOnce(scope, inventoryState);
  return true;
}

/** Keeps the device's records as they were before it shared them for the first time. */
export const createMigrationBackup = (scope: InitialSyncScope): Promise<void> =>
  keepFirst<SyncMigrationBackup>(SYNC_STORAGE_KEYS.migrationBackup, { version: 1, createdAt: isoNow(), ...scope });

/** The branches whose operations record has been queued or came from the server. */
type InitializedScopes = Record<string, true>;

async function queueInventoryOnce(scope: ScopeIds, inventoryState: InventoryState): Promise<void> {
  const { organizationId, branchId } = scope;
  await keepFirst<InventoryMigrationBackup>(SYNC_STORAGE_KEYS.inventoryMigrationBackup, {
    version: 1,
    createdAt: isoNow(),
    organizationId,
    branchId,
    inventoryState,
  });
  await queueChanges(scope, [
    {
      entityType: 'inventory_state',
      entityId: INVENTORY_SYNC_ENTITY_ID,
      operation: 'upsert',
      payload: createInventorySyncPayload(inventoryState),
    },
  ]);
  await markInventoryInitialized(scope);
}

async function markInventoryInitialized(scope: ScopeIds): Promise<void> {
  await queuedUpdate<InitializedScopes>(SYNC_STORAGE_KEYS.inventoryInitialized, {}, (initialized) => ({
    ...initialized,
    [scopeKey(scope)]: true,
  }));
}

/** The first copy of a device holds what no exchange has touched yet: no later one takes its place. */
async function keepFirst<Backup extends object>(key: string, backup: Backup): Promise<void> {
  if ((await keyValueStore.get(key)) === null) await keyValueStore.set(key, JSON.stringify(backup));
}

const upsert = (entityType: 'project' | 'quotation', record: { id: string }): SyncChange => ({
  entityType,
  entityId: record.id,
  operation: 'upsert',
  payload: record,
});

const withoutKeys = <V>(table: Record<string, V>, leaves: (key: string) => boolean): Record<string, V> =>
  Object.fromEntries(Object.entries(table).filter(([key]) => !leaves(key)));
