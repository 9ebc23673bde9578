import { loadLocalSyncConflicts } from './conflicts';
import { loadSyncPreferences, syncedScope } from './preferences';
import { loadSyncQueue } from './queue';
import { sameScope } from './stored-records';
import type { SyncConflict, SyncPreferences } from './types';

/** How the device stands with the branch for which it shares its records. */
export interface LocalSyncStatus {
  preferences: SyncPreferences;
  /** Changes that wait for the server. */
  pendingCount: number;
  conflicts: SyncConflict[];
}

/** Writes nothing and never fails. */
export async function loadLocalSyncStatus(): Promise<LocalSyncStatus> {
  const [preferences, queue, conflicts] = await Promise.all([
    loadSyncPreferences(),
    loadSyncQueue(),
    loadLocalSyncConflicts(),
  ]);
  const scope = syncedScope(preferences);
  if (scope === null) return { preferences, pendingCount: 0, conflicts: [] };
  return {
    preferences,
    pendingCount: queue.filter((entry) => sameScope(entry, scope)).length,
    conflicts: conflicts.filter((conflict) => sameScope(conflict, scope)),
  };
}
