import { randomSource } from '@/lib/platform/random';
import { isoNow } from '@/lib/records/iso-now';
import { setKnownVersion, type KnownVersions } from './known-versions';
import { loadSyncPreferences, syncedScope } from './preferences';
import {
  legacyRecordKey,
  queuedUpdate,
  readJson,
  recordKey,
  SYNC_STORAGE_KEYS,
  type RecordIds,
} from './stored-records';
import type { ScopeIds, SyncChange, SyncOperation } from './types';

/** Queues a saved change for the server. Null while the device works on its own: nothing is written then. */
export async function enqueueSyncOperation(change: SyncChange): Promise<SyncOperation | null> {
  const scope = syncedScope(await loadSyncPreferences());
  if (scope === null) return null;
  const queue = await queueChanges(scope, [change]);
  const key = recordKey({ ...scope, ...change });
  return queue.find((entry) => recordKey(entry) === key) ?? null;
}

/** Queues changes of the branch in one step: a workshop that starts sharing has hundreds of quotations. */
export async function queueChanges(scope: ScopeIds, changes: readonly SyncChange[]): Promise<SyncOperation[]> {
  const time = isoNow();
  return changeQueue(async (queue) => {
    // In the same step: read before it, the version can be older than what the server has just taken of this device.
    const versions = await readJson<KnownVersions>(SYNC_STORAGE_KEYS.versions, {});
    const entries = new Map(queue.map((entry) => [recordKey(entry), entry]));
    for (const change of changes) {
      const key = recordKey({ ...scope, ...change });
      const baseVersion = versions[key] ?? versions[legacyRecordKey(change)] ?? 0;
      const entry = entries.get(key) ?? newEntry(scope, change, baseVersion, time);
      const { operation, payload } = change;
      entries.set(key, { ...entry, operation, payload, updatedAt: time, lastError: null });
    }
    return [...entries.values()];
  });
}

const newEntry = (scope: ScopeIds, change: SyncChange, baseVersion: number, time: string): SyncOperation => ({
  clientOperationId: operationId(),
  organizationId: scope.organizationId,
  branchId: scope.branchId,
  entityType: change.entityType,
  entityId: change.entityId,
  baseVersion,
  operation: change.operation,
  payload: change.payload,
  createdAt: time,
  updatedAt: time,
  attempts: 0,
  lastError: null,
});

const operationId = (): string => `sync-${randomSource.uuid()}`;

/** What waits for the server, of all branches. Never fails. */
export const loadSyncQueue = (): Promise<SyncOperation[]> => readJson<SyncOperation[]>(SYNC_STORAGE_KEYS.queue, []);

const changeQueue = (
  change: (queue: SyncOperation[]) => SyncOperation[] | Promise<SyncOperation[]>,
): Promise<SyncOperation[]> => queuedUpdate<SyncOperation[]>(SYNC_STORAGE_KEYS.queue, [], change);

const LONGEST_ERROR = 500;

/** Sending has failed. */
export async function markSyncAttempt(clientOperationId: string, error: string): Promise<void> {
  const failed = (entry: SyncOperation): SyncOperation => ({
    ...entry,
    attempts: entry.attempts + 1,
    lastError: error.slice(0, LONGEST_ERROR),
  });
  await changeQueue((queue) =>
    queue.map((entry) => (entry.clientOperationId === clientOperationId ? failed(entry) : entry)),
  );
}

/** The server has taken the operation, as it was sent, and given its record the version. */
export async function acknowledgeSyncOperation(sent: SyncOperation, version: number): Promise<void> {
  // First, as a save may come once the operation has left the queue: it would conflict with the device's own change.
  await setKnownVersion(sent.entityType, sent.entityId, version, sent.organizationId, sent.branchId);
  await changeQueue((queue) =>
    queue.flatMap((entry) => {
      if (entry.clientOperationId !== sent.clientOperationId) return entry;
      if (entry.updatedAt === sent.updatedAt) return [];
      // Saved again while it was on its way: what was saved since still has to be sent, as an operation of its own.
      return { ...entry, clientOperationId: operationId(), baseVersion: version, attempts: 0 };
    }),
  );
}

export async function removeSyncOperation(clientOperationId: string): Promise<void> {
  await changeQueue((queue) => queue.filter((entry) => entry.clientOperationId !== clientOperationId));
}

/** Whatever waits of the record is never sent. */
export async function removeQueuedChange(record: RecordIds): Promise<void> {
  const key = recordKey(record);
  await changeQueue((queue) => queue.filter((entry) => recordKey(entry) !== key));
}
