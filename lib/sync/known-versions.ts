import { loadSyncPreferences } from './preferences';
import { queuedUpdate, readJson, recordKey, scopeKey, SYNC_STORAGE_KEYS } from './stored-records';
import type { SyncEntityType } from './types';

/** The server's version number of each record, by its key. */
export type KnownVersions = Record<string, number>;

/** The last change that was taken from the server, by the key of its branch. */
export type SyncCursors = Record<string, number>;

/** Remembers the server's version of a record; of the current branch where none is given. */
export async function setKnownVersion(
  entityType: SyncEntityType,
  entityId: string,
  version: number,
  organizationId?: number,
  branchId?: number,
): Promise<void> {
  const current = organizationId && branchId ? null : await loadSyncPreferences();
  const organization = organizationId || current?.organizationId;
  const branch = branchId || current?.branchId;
  if (!organization || !branch) return;
  const key = recordKey({ organizationId: organization, branchId: branch, entityType, entityId });
  await queuedUpdate<KnownVersions>(SYNC_STORAGE_KEYS.versions, {}, (versions) => ({ ...versions, [key]: version }));
}

/** Where the next exchange of the branch goes on; 0 at its start. */
export async function getSyncCursor(organizationId: number, branchId: number): Promise<number> {
  const cursors = await readJson<SyncCursors>(SYNC_STORAGE_KEYS.cursors, {});
  return cursors[scopeKey({ organizationId, branchId })] ?? 0;
}

export async function setSyncCursor(organizationId: number, branchId: number, cursor: number): Promise<void> {
  const key = scopeKey({ organizationId, branchId });
  await queuedUpdate<SyncCursors>(SYNC_STORAGE_KEYS.cursors, {}, (cursors) => ({ ...cursors, [key]: cursor }));
}
