import { replaceQuotationsFromSyncScope } from '@/lib/history/history-store';
import { deleteInventoryStateFromSync, upsertInventoryStateFromSync } from '@/lib/inventory/store';
import { keyValueStore } from '@/lib/platform/key-value';
import { replaceProjectsFromSyncScope } from '@/lib/projects/store';
import { serialChain } from '@/lib/storage/serial-chain';
import { emitSyncDataChanged } from './data-changes';
import { namedScope, readSyncPreferences } from './preferences';
import { activateSyncedScopeFromServer } from './scope-activation';
import { keepSnapshot, readSnapshots, takeSnapshot, type SyncScopeSnapshot } from './scope-snapshots';
import { readOrFail, sameScope, scopeKey, SYNC_STORAGE_KEYS } from './stored-records';
import type { ScopeIds, SyncOperation, SyncScope } from './types';

/**
 * Names the branch that a switch is leaving. It outlasts a switch that neither ended nor could put the records back, as
 * when the app is closed or the disk is full: the device then holds a mixture under the branch's name.
 */
const LEAVING_KEY = '@tolvarinesca_sync_leaving_scope_v1';

/** Of two switches at once the second would keep the records of the one branch as those of the other. */
const inTurn = serialChain();

/**
 * Makes the device work for another branch of the server: keeps the records of the branch that it leaves and brings
 * back those that it once left in the new one, if any.
 */
export const switchSyncedScopeFromServer = (target: SyncScope): Promise<{ restoredLocalSnapshot: boolean }> =>
  inTurn(async () => {
    const leaving = await scopeOfRecords();
    const left = await takeSnapshot(leaving);
    if (leaving !== null) await keepSnapshot(left);
    const restored = (await readSnapshots())[scopeKey(target)] ?? null;
    if (restored === null && (await hasQueuedChanges(target))) {
      throw new Error(
        'La sucursal destino tiene cambios locales pendientes sin snapshot. Descarga un respaldo antes de continuar.',
      );
    }
    // Records of no branch are kept under their time: each refused attempt would add another copy.
    if (leaving === null) await keepSnapshot(left);
    else await keyValueStore.set(LEAVING_KEY, scopeKey(leaving));
    try {
      await replaceRecords(restored);
      await activateSyncedScopeFromServer(target);
    } catch (error) {
      // The device still works for the branch that it wanted to leave: another one's records don't belong there.
      await replaceRecords(left);
      if (leaving !== null) await forgetLeaving();
      throw error;
    }
    await forgetLeaving();
    emitSyncDataChanged();
    return { restoredLocalSnapshot: restored !== null };
  });

/**
 * The branch to which the device's records belong. A mixture belongs to none: kept as those of its branch, it would take
 * the place of the only whole copy.
 */
async function scopeOfRecords(): Promise<ScopeIds | null> {
  const scope = namedScope(await readSyncPreferences());
  return scope !== null && (await keyValueStore.get(LEAVING_KEY)) === scopeKey(scope) ? null : scope;
}

/** Where it fails, the next switch keeps a copy more than it must. */
const forgetLeaving = () => keyValueStore.remove(LEAVING_KEY).catch(() => undefined);

async function hasQueuedChanges(target: SyncScope): Promise<boolean> {
  const queue = await readOrFail<SyncOperation[]>(SYNC_STORAGE_KEYS.queue, []);
  return queue.some((entry) => sameScope(entry, target));
}

/** Without a snapshot the branch starts empty. Suppliers, purchases, installations and payments stay the device's. */
async function replaceRecords(snapshot: SyncScopeSnapshot | null): Promise<void> {
  await replaceProjectsFromSyncScope(snapshot?.projects ?? []);
  await replaceQuotationsFromSyncScope(snapshot?.quotations ?? []);
  await (snapshot ? upsertInventoryStateFromSync(snapshot.inventory) : deleteInventoryStateFromSync());
}
