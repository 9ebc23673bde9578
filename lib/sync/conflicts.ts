import { setKnownVersion } from './known-versions';
import { removeSyncOperation } from './queue';
import { queuedUpdate, readJson, recordKey, sameScope, SYNC_STORAGE_KEYS } from './stored-records';
import type { SyncConflict, SyncEntityType } from './types';

/** The refused changes of all branches that nobody has decided on, newest first. Never fails. */
export const loadLocalSyncConflicts = (): Promise<SyncConflict[]> =>
  readJson<SyncConflict[]>(SYNC_STORAGE_KEYS.conflicts, []);

const changeConflicts = (change: (conflicts: SyncConflict[]) => SyncConflict[]): Promise<SyncConflict[]> =>
  queuedUpdate<SyncConflict[]>(SYNC_STORAGE_KEYS.conflicts, [], change);

const without = (conflicts: SyncConflict[], clientOperationId: string): SyncConflict[] =>
  conflicts.filter((conflict) => conflict.clientOperationId !== clientOperationId);

/** The server has refused a queued change. */
export async function saveLocalSyncConflict(conflict: SyncConflict): Promise<void> {
  await changeConflicts((conflicts) => [conflict, ...without(conflicts, conflict.clientOperationId)]);
  await leaveQueue(conflict);
}

export async function removeLocalSyncConflict(clientOperationId: string): Promise<void> {
  await changeConflicts((conflicts) => without(conflicts, clientOperationId));
}

/** The server's list of a branch takes the place of the one here. */
export async function replaceLocalSyncConflictsForScope(
  organizationId: number,
  branchId: number,
  conflicts: readonly SyncConflict[],
): Promise<void> {
  const scope = { organizationId, branchId };
  await changeConflicts((stored) => [...conflicts, ...stored.filter((conflict) => !sameScope(conflict, scope))]);
  for (const conflict of conflicts) await leaveQueue(conflict);
}

/** Whether somebody still has to decide which copy of the record holds. */
export async function hasPendingConflict(
  entityType: SyncEntityType,
  entityId: string,
  organizationId: number,
  branchId: number,
): Promise<boolean> {
  const key = recordKey({ organizationId, branchId, entityType, entityId });
  return (await loadLocalSyncConflicts()).some((conflict) => recordKey(conflict) === key);
}

/** The refused change isn't sent again; the next one of the record rests on the server's version. */
async function leaveQueue(conflict: SyncConflict): Promise<void> {
  const { entityType, entityId, serverVersion, organizationId, branchId, clientOperationId } = conflict;
  await setKnownVersion(entityType, entityId, serverVersion, organizationId, branchId);
  await removeSyncOperation(clientOperationId);
}
