/*
 * Checks the two ways into a synced branch: joining one that the server already has, which forgets
 * old versions and cursor, and starting a new one, which queues the device's records. Results are
 * read through the loaders or, for versions, backups and flags, from the stored text.
 */
import { beforeEach, expect, test } from 'vitest';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import { getSyncCursor, setKnownVersion, setSyncCursor } from './known-versions';
import { loadSyncPreferences } from './preferences';
import { loadSyncQueue } from './queue';
import {
  activateSyncedScopeFromServer,
  ensureInventorySyncInitialized,
  initializeSyncedScope,
} from './scope-activation';
import { SYNC_STORAGE_KEYS } from './stored-records';

const CENTRO = { organizationId: 1, branchId: 2, organizationName: 'Ventanas Torres', branchName: 'Centro' };
const stored = (key: keyof typeof SYNC_STORAGE_KEYS) =>
  JSON.parse(memoryKeyValue.texts.get(SYNC_STORAGE_KEYS[key]) ?? 'null');

beforeEach(() => memoryKeyValue.reset());

test('a branch of the server starts from its first change; branches with a similar number keep their place', async () => {
  await setKnownVersion('quotation', '1', 3, 1, 2);
  await setKnownVersion('quotation', '1', 4, 1, 23);
  await setSyncCursor(1, 2, 80);
  await setSyncCursor(1, 23, 90);
  await activateSyncedScopeFromServer(CENTRO);
  // The prefix that is cleared ends in a colon, `1:2:`, so the keys of branch 23 don't match it.
  expect(stored('versions')).toEqual({ '1:23:quotation:1': 4 });
  expect([await getSyncCursor(1, 2), await getSyncCursor(1, 23)]).toEqual([0, 90]);
  expect(await loadSyncPreferences()).toMatchObject({ ...CENTRO, mode: 'synced' });
  // Joining marks the inventory as shared, so the device's own is not queued over that of the
  // server.
  expect(await ensureInventorySyncInitialized(createEmptyInventoryState())).toBe(false);
  expect(await loadSyncQueue()).toEqual([]);
});

test('a new branch gets all that the device has, which is kept as it was the first time', async () => {
  const inventoryState = createEmptyInventoryState('2027-01-01T08:00:00.000Z');
  const records = { projects: [{ id: 'PRJ-1' } as Project], quotations: [{ id: '7' }, { id: '8' }] as Quotation[] };
  // False because no branch has been entered yet; nothing is marked, so the call after the start
  // can still queue it.
  expect(await ensureInventorySyncInitialized(inventoryState)).toBe(false);
  await initializeSyncedScope({ ...CENTRO, ...records });
  // No inventory was handed over, so only the project and the two quotations wait.
  expect((await loadSyncQueue()).map(({ entityId }) => entityId)).toEqual(['PRJ-1', '7', '8']);
  expect(await ensureInventorySyncInitialized(inventoryState)).toBe(true);
  expect(await ensureInventorySyncInitialized(inventoryState)).toBe(false);
  expect((await loadSyncQueue()).at(-1)).toMatchObject({ entityId: 'inventory:v1', payload: { id: 'inventory:v1' } });

  // A second new branch, without records but with the inventory: it must be queued and marked,
  // while both backups stay as they are.
  await initializeSyncedScope({ ...CENTRO, branchId: 3, projects: [], quotations: [], inventoryState });
  expect(stored('migrationBackup')).toMatchObject({ version: 1, ...CENTRO, ...records });
  // Still that of branch 2, written when its inventory was first queued.
  expect(stored('inventoryMigrationBackup')).toMatchObject({ version: 1, branchId: 2, inventoryState });
  expect(stored('inventoryInitialized')).toEqual({ '1:2': true, '1:3': true });
});
