import { readHistory } from '@/lib/history/history-store';
import { loadInventoryState } from '@/lib/inventory/store';
import type { InventoryState } from '@/lib/inventory/types';
import { keyValueStore } from '@/lib/platform/key-value';
import { loadProjects } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { parseSyncPayload } from './payload-text';
import { readSyncPreferences } from './preferences';
import { readOrFail, SYNC_STORAGE_KEYS } from './stored-records';
import type { SyncConflict, SyncOperation, SyncPreferences } from './types';

/** The fields stand in the file in this order. */
interface SyncRecoveryExport {
  format: 'tolvarinesca-sync-recovery';
  version: 1;
  exportedAt: string;
  preferences: SyncPreferences;
  pendingOperations: SyncOperation[];
  unresolvedConflicts: SyncConflict[];
  projects: Project[];
  quotations: readonly Quotation[];
  inventoryState: InventoryState;
  /** Both as they are stored; null when there is none. */
  migrationBackup: unknown;
  inventoryMigrationBackup: unknown;
}

/**
 * All that the device shares and waits to share, as one JSON text to keep in a safe place. Rejects when a part can't be
 * read: a backup with a hole in it would be noticed only when it is needed.
 */
export async function exportSyncRecoveryJson(): Promise<string> {
  const [preferences, pendingOperations, unresolvedConflicts, projects, quotations, inventoryState, ...backups] =
    await Promise.all([
      readSyncPreferences(),
      readOrFail<SyncOperation[]>(SYNC_STORAGE_KEYS.queue, []),
      readOrFail<SyncConflict[]>(SYNC_STORAGE_KEYS.conflicts, []),
      loadProjects(),
      readHistory(),
      loadInventoryState(),
      keyValueStore.get(SYNC_STORAGE_KEYS.migrationBackup),
      keyValueStore.get(SYNC_STORAGE_KEYS.inventoryMigrationBackup),
    ]);
  const [migrationBackup, inventoryMigrationBackup] = backups.map(parseSyncPayload);
  const document: SyncRecoveryExport = {
    format: 'tolvarinesca-sync-recovery',
    version: 1,
    exportedAt: isoNow(),
    preferences,
    pendingOperations,
    unresolvedConflicts,
    projects,
    quotations,
    inventoryState,
    migrationBackup,
    inventoryMigrationBackup,
  };
  return JSON.stringify(document, null, 2);
}
