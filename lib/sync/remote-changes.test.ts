/*
 * Checks how changes from the server reach the stores of projects, inventory and quotations, with
 * key-value and file storage kept in memory. Changes go in through `applyRemoteChange` or
 * `applyServerConflictVersion`, and the loaders of the stores show what came of them. The storage
 * is shared by the tests and emptied before each one; within a test the steps build on one
 * another, so their order matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { loadHistory } from '@/lib/history/history-store';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import { loadInventoryState } from '@/lib/inventory/store';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { loadProjects } from '@/lib/projects/store';
import {
  hasPendingConflict,
  loadLocalSyncConflicts,
  replaceLocalSyncConflictsForScope,
  saveLocalSyncConflict,
} from './conflicts';
import { subscribeSyncDataChanged } from './data-changes';
import { createInventorySyncPayload } from './inventory-payload';
import { loadSyncPreferences, saveSyncPreferences } from './preferences';
import { enqueueSyncOperation, loadSyncQueue } from './queue';
import { applyRemoteChange, applyServerConflictVersion } from './remote-changes';
import { SYNC_STORAGE_KEYS } from './stored-records';
import type { RemoteSyncChange, SyncConflict } from './types';

const CENTRO = { organizationId: 1, branchId: 2 };
/**
 * Parsed from the stored text itself, so that the keys show their branch, as in `1:2:quotation:7`.
 * An empty table when no version was written.
 */
const knownVersions = () => JSON.parse(memoryKeyValue.texts.get(SYNC_STORAGE_KEYS.versions) ?? '{}');

/**
 * The cast lets through kinds and payloads that the type would refuse. `fields` comes last, so it
 * can replace the version 4 or the operation.
 */
const change = (entityType: string, entityId: string, payload: unknown, fields: object = {}): RemoteSyncChange =>
  ({ ...CENTRO, entityType, entityId, version: 4, operation: 'upsert', payload, ...fields }) as RemoteSyncChange;

const conflict = (clientOperationId: string, fields: Partial<SyncConflict> = {}): SyncConflict => ({
  ...CENTRO,
  clientOperationId,
  entityType: 'quotation',
  entityId: '7',
  serverVersion: 5,
  serverPayload: { id: '7', piezas: [], cliente: { nombre: 'Del servidor' } },
  ...fields,
});

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
});

test('changes of other devices reach the three stores, and are not sent back', async () => {
  // A device that works on its own queues nothing: without this step the empty queue at the end
  // would prove nothing.
  await saveSyncPreferences({ ...(await loadSyncPreferences()), mode: 'synced', ...CENTRO });
  const inventory = createInventorySyncPayload({
    ...createEmptyInventoryState('2027-01-01T08:00:00.000Z'),
    settings: { minimumAluminumRemnantCm: 45, minimumGlassRemnantWidthCm: 20, minimumGlassRemnantHeightCm: 20 },
  });
  await applyRemoteChange(change('project', 'PRJ-1', { id: 'PRJ-1', title: 'Torre' }));
  await applyRemoteChange(change('inventory_state', 'inventory:v1', inventory));
  // Without a client it would stop the home screen.
  await applyRemoteChange(change('quotation', '7', { id: '7', piezas: [] }));
  expect(await loadProjects()).toMatchObject([{ id: 'PRJ-1', title: 'Torre' }]);
  expect((await loadInventoryState()).settings.minimumAluminumRemnantCm).toBe(45);
  expect(await loadHistory()).toMatchObject([{ id: '7', cliente: { nombre: '' }, precioConIva: 0 }]);

  await applyRemoteChange(change('project', 'PRJ-1', null, { operation: 'delete' }));
  await applyRemoteChange(change('inventory_state', 'inventory:v1', null, { operation: 'delete' }));
  // A kind without a store of its own falls back to the quotations, so this removes quotation 7.
  await applyRemoteChange(change('a kind of later versions', '7', null, { operation: 'delete' }));
  expect([await loadProjects(), await loadHistory()]).toEqual([[], []]);
  // The 45 came from the server; once the inventory is deleted, the setting is back at 30.
  expect((await loadInventoryState()).settings.minimumAluminumRemnantCm).toBe(30);
  expect(await loadSyncQueue()).toEqual([]);
});

// The id inside a project or quotation must equal that of the change, in type too: the number 7
// doesn't match '7'. The inventory's id is checked even for a delete, which has no payload to look
// at.
test.each([
  ['project', 'PRJ-1', { id: 'PRJ-2' }, {}, 'El proyecto remoto no es válido.'],
  ['inventory_state', 'inventory:v1', {}, {}, 'El inventario remoto no es válido.'],
  ['inventory_state', 'v2', null, { operation: 'delete' }, 'La identidad del inventario remoto no es válida.'],
  ['quotation', '7', { id: 7, piezas: [] }, {}, 'La cotización remota no es válida.'],
  ['quotation', '7', { id: '7' }, {}, 'La cotización remota no es válida.'],
])('%s %s refuses %o', async (entityType, entityId, payload, fields, refusal) => {
  await expect(applyRemoteChange(change(entityType, entityId, payload, fields))).rejects.toThrow(refusal);
  // The version is noted before the payload is checked, so a refused record still leaves its 4
  // behind while the stores stay empty.
  expect(Object.values(knownVersions())).toEqual([4]);
  expect([await loadProjects(), await loadHistory()]).toEqual([[], []]);
});

test('a record with a conflict waits until somebody takes the copy of the server', async () => {
  await saveSyncPreferences({ ...(await loadSyncPreferences()), mode: 'synced', ...CENTRO });
  const queued = await enqueueSyncOperation({
    entityType: 'quotation',
    entityId: '7',
    operation: 'upsert',
    payload: { id: '7' },
  });
  const refused = conflict(queued?.clientOperationId ?? '');
  // The same kind and id in another branch: it must not count as a conflict of branch 2.
  await saveLocalSyncConflict(conflict('other', { branchId: 23 }));
  await saveLocalSyncConflict(refused);
  // Saving the conflict has taken the refused operation, found by its id, out of the queue.
  expect(await loadSyncQueue()).toEqual([]);

  // The conflict holds the change back, yet its version 6 takes the place of the 5 that came with
  // the conflict.
  expect(await applyRemoteChange(change('quotation', '7', { id: '7', piezas: [] }, { version: 6 }))).toBe(false);
  expect(knownVersions()).toEqual({ '1:2:quotation:7': 6, '1:23:quotation:7': 5 });
  expect(await loadHistory()).toEqual([]);

  // Saved again before anybody decided: sent later, it would take the place of the copy that was chosen.
  const again = { entityType: 'quotation', operation: 'upsert', payload: {} } as const;
  await enqueueSyncOperation({ ...again, entityId: '7' });
  await enqueueSyncOperation({ ...again, entityId: '8' });
  let heard = 0;
  const leave = subscribeSyncDataChanged(() => void (heard += 1));
  // Goes through although the conflict is still listed, because the decision forces it.
  expect(await applyServerConflictVersion(refused)).toBe(true);
  expect(await loadHistory()).toMatchObject([{ cliente: { nombre: 'Del servidor' } }]);
  expect(await loadSyncQueue()).toMatchObject([{ entityId: '8' }]);
  // A null payload stands for a record deleted on the server, so choosing that copy removes the
  // quotation here.
  expect(await applyServerConflictVersion({ ...refused, serverPayload: null })).toBe(true);
  expect(await loadHistory()).toEqual([]);
  leave();
  expect(heard).toBe(2);

  // Deciding leaves the conflict on the list. Replacing the list of branch 2 takes it off, and the
  // one of branch 23 stays.
  expect(await hasPendingConflict('quotation', '7', 1, 2)).toBe(true);
  await replaceLocalSyncConflictsForScope(1, 2, [conflict('new', { entityId: '8' })]);
  expect(await hasPendingConflict('quotation', '7', 1, 2)).toBe(false);
  expect((await loadLocalSyncConflicts()).map(({ clientOperationId }) => clientOperationId)).toEqual(['new', 'other']);
});
