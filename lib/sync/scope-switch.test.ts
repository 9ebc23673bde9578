/*
 * Drives branch switches against the in-memory key-value and file stores and compares the device's
 * records before and after. The tests start from the same filled device, enter a branch through
 * the preferences, switch, and then read records, snapshots and preferences back through the real
 * stores. Storage failures come from a callback that decides, operation by operation and key by
 * key, what the memory store refuses. The exported recovery document is checked on the same
 * device.
 */
import { beforeEach, expect, test } from 'vitest';
import { loadHistory, persistHistory } from '@/lib/history/history-store';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import type { InventorySupplier } from '@/lib/inventory/purchase-types';
import { loadInventoryState, saveInventoryState } from '@/lib/inventory/store';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { normalizeProject } from '@/lib/projects/normalize-project';
import { loadProjects, PROJECT_STORAGE_KEYS, saveProject } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import { enterScope, loadSyncPreferences, setLocalSyncMode } from './preferences';
import { exportSyncRecoveryJson } from './recovery-document';
import { loadSnapshots, SYNC_SCOPE_STORAGE_KEYS } from './scope-snapshots';
import { switchSyncedScopeFromServer } from './scope-switch';
import { SYNC_STORAGE_KEYS } from './stored-records';

/**
 * The two branches share an organisation, so their snapshots stand under "1:2" and "1:3".
 */
const CENTRO = { organizationId: 1, branchId: 2, organizationName: 'Ventanas Torres', branchName: 'Centro' };
const NORTE = { ...CENTRO, branchId: 3, branchName: 'Norte' };

/** What the switch moves, in one look: a project, a quotation and the remnants of the stock. */
async function records() {
  // With nothing saved, the settings still carry a default of 30, so an emptied device reads as
  // [30], not as an empty list.
  const { settings } = await loadInventoryState();
  const [projects, history] = [await loadProjects(), await loadHistory()];
  return [...projects.map(({ id }) => id), ...history.map(({ id }) => id), settings.minimumAluminumRemnantCm];
}

async function fillDevice() {
  await saveProject(normalizeProject({ id: 'PRJ-1' }) as Project);
  await persistHistory([{ id: '7', piezas: [] } as unknown as Quotation]);
  const state = createEmptyInventoryState('2027-01-01T08:00:00.000Z');
  // Settings move with the branch while suppliers stay on the device, so one save sets up both
  // sides of that rule.
  await saveInventoryState({
    ...state,
    settings: { ...state.settings, minimumAluminumRemnantCm: 45 },
    suppliers: [{ id: 'ours', name: 'Aluminios Ruiz' } as InventorySupplier],
  });
}
/**
 * Same order as in records(): project ids, quotation ids, threshold. 45 differs from the default,
 * so stock that wasn't brought back shows.
 */
const FILLED = ['PRJ-1', '7', 45];
const EMPTY = [30];

beforeEach(async () => {
  memoryKeyValue.reset();
  memoryFiles.reset();
  await fillDevice();
});

test('a device that comes back to a branch finds the records with which it left; suppliers stay with it', async () => {
  await enterScope(CENTRO);
  // Local mode doesn't detach the records from the branch: the switch must still keep them as
  // those of Centro, and turn the mode back to "synced".
  await setLocalSyncMode();
  // A second tap, while the first has already emptied the projects, must not keep them empty as those of the branch.
  let secondTap: Promise<unknown> | null = null;
  // Serves as a probe, not as a failure: it refuses nothing, but starts the second switch at the
  // moment the first one writes the projects. The ??= lets later writes of that key start no
  // further switch.
  memoryKeyValue.refuse((operation, key) => {
    if (operation === 'set' && key === PROJECT_STORAGE_KEYS.primary) secondTap ??= switchSyncedScopeFromServer(NORTE);
    return false;
  });
  expect(await switchSyncedScopeFromServer(NORTE)).toEqual({ restoredLocalSnapshot: false });
  // The second switch waits its turn, so it leaves Norte for Norte: it keeps the empty records
  // under "1:3" and at once finds them there, hence true.
  expect(await secondTap).toEqual({ restoredLocalSnapshot: true });
  expect(await records()).toEqual(EMPTY);
  expect((await loadInventoryState()).suppliers).toMatchObject([{ id: 'ours' }]);
  expect(await loadSyncPreferences()).toMatchObject({ ...NORTE, mode: 'synced' });

  await switchSyncedScopeFromServer(CENTRO);
  expect(await records()).toEqual(FILLED);
  // An empty list, not undefined: Norte was kept on leaving although it had no records.
  expect((await loadSnapshots())['1:3']?.projects).toEqual([]);
});

test('records of no branch are kept before they give way', async () => {
  await switchSyncedScopeFromServer(NORTE);
  expect(await records()).toEqual(EMPTY);
  // The default lets the test fail at the key's assertion, not while destructuring, when no
  // snapshot was kept.
  const [[key, kept] = []] = Object.entries(await loadSnapshots());
  expect(key).toMatch(/^local:20\d\d-/);
  expect(kept).toMatchObject({
    organizationId: null,
    projects: [{ id: 'PRJ-1' }],
    quotations: [{ id: '7' }],
    inventory: { settings: { minimumAluminumRemnantCm: 45 } },
  });
});

test('a branch with unsent changes but no records is refused', async () => {
  await enterScope(NORTE);
  // Saved while Norte is the device's branch, so the queued change carries Norte's ids. Entering
  // Centro afterwards leaves queue and records in place, and Norte has no snapshot.
  await saveProject(normalizeProject({ id: 'PRJ-1' }) as Project);
  await enterScope(CENTRO);
  await expect(switchSyncedScopeFromServer(NORTE)).rejects.toThrow('cambios locales pendientes sin snapshot');
  expect(await records()).toEqual(FILLED);
  // The copy of Centro is written before the queue is looked at, so it exists even though the
  // switch is refused.
  expect(Object.keys(await loadSnapshots())).toEqual(['1:2']);
  expect(await loadSyncPreferences()).toMatchObject(CENTRO);
});

// The three reads fail before a record is replaced. The preferences are written after the
// replacement, so that case alone needs the records to be put back.
test.each([
  ['history', 'get', '@tolvarinesca_history'],
  ['snapshots', 'get', SYNC_SCOPE_STORAGE_KEYS.snapshots],
  ['queue', 'get', SYNC_STORAGE_KEYS.queue],
  ['new preferences', 'set', SYNC_STORAGE_KEYS.preferences],
])('a switch that fails at the %s leaves the branch as it was', async (_, refused, key) => {
  await enterScope(CENTRO);
  memoryKeyValue.refuse((operation, name) => operation === refused && name === key);
  await expect(switchSyncedScopeFromServer(NORTE)).rejects.toThrow('refuses');
  // Lifted before the checks, as records() itself reads the history key.
  memoryKeyValue.refuse(() => false);
  expect(await records()).toEqual(FILLED);
  expect(await loadSyncPreferences()).toMatchObject(CENTRO);
});

test('a branch whose records cannot even be put back keeps the copy with which it was left', async () => {
  await enterScope(CENTRO);
  let full = false;
  // Like a disk that fills up: the first write of the history sets the flag, and later writes of
  // whatever key are refused too. The projects are empty by then, and putting them back fails.
  memoryKeyValue.refuse((operation, key) => operation === 'set' && (full ||= key === '@tolvarinesca_history'));
  await expect(switchSyncedScopeFromServer(NORTE)).rejects.toThrow('refuses');
  memoryKeyValue.refuse(() => false);
  expect(await records()).not.toEqual(FILLED);
  // The leaving key still names Centro, so the mixture is kept as records of no branch and the
  // whole copy under "1:2" survives for the switch back.
  await switchSyncedScopeFromServer(NORTE);
  await switchSyncedScopeFromServer(CENTRO);
  expect(await records()).toEqual(FILLED);
});

test('the recovery document holds all of the device, or there is none', async () => {
  const text = await exportSyncRecoveryJson();
  // Matched on the raw text, since parsing would lose the indentation and the order of the leading
  // fields.
  expect(text).toMatch(/^\{\n {2}"format": "tolvarinesca-sync-recovery",\n {2}"version": 1,\n {2}"exportedAt"/);
  expect(JSON.parse(text)).toMatchObject({
    preferences: { mode: 'local' },
    pendingOperations: [],
    unresolvedConflicts: [],
    projects: [{ id: 'PRJ-1' }],
    quotations: [{ id: '7' }],
    inventoryState: { suppliers: [{ id: 'ours' }] },
    migrationBackup: null,
    inventoryMigrationBackup: null,
  });
  // An unreadable history must reject the export; a document without the quotations would pass for
  // a complete one.
  memoryKeyValue.refuse((operation, key) => operation === 'get' && key === '@tolvarinesca_history');
  await expect(exportSyncRecoveryJson()).rejects.toThrow('refuses');
});
