import { deleteQuotationFromSync, upsertQuotationFromSync } from '@/lib/history/history-store';
import { cleanImportedQuotation } from '@/lib/history/import-quotation';
import { deleteInventoryStateFromSync, upsertInventoryStateFromSync } from '@/lib/inventory/store';
import { normalizeProject } from '@/lib/projects/normalize-project';
import { deleteProjectFromSync, upsertProjectFromSync } from '@/lib/projects/store';
import { isRecord } from '@/lib/records/is-record';
import { ownValue } from '@/lib/records/own-value';
import { hasPendingConflict } from './conflicts';
import { emitSyncDataChanged } from './data-changes';
import { INVENTORY_SYNC_ENTITY_ID, normalizeInventorySyncPayload } from './inventory-payload';
import { setKnownVersion } from './known-versions';
import { removeQueuedChange } from './queue';
import type { RemoteSyncChange, SyncConflict, SyncEntityType } from './types';

/**
 * Stores a change of another device. False when somebody must decide first which copy of the record holds, unless
 * `force` says that it is this one. The version counts as known even then, and when the record is refused.
 */
export async function applyRemoteChange(change: RemoteSyncChange, force = false): Promise<boolean> {
  const { entityType, entityId, version, organizationId, branchId } = change;
  await setKnownVersion(entityType, entityId, version, organizationId, branchId);
  if (!force && (await hasPendingConflict(entityType, entityId, organizationId, branchId))) return false;
  const store = ownValue(STORES, entityType) ?? STORES.quotation;
  await (change.operation === 'delete' ? store.remove(entityId) : store.upsert(entityId, change.payload));
  return true;
}

/** Decides a conflict for the server's copy. The conflict stays listed until its caller removes it. */
export async function applyServerConflictVersion(conflict: SyncConflict): Promise<boolean> {
  const { serverVersion, serverPayload, organizationId, branchId, entityType, entityId } = conflict;
  const applied = await applyRemoteChange(
    {
      organizationId,
      branchId,
      entityType,
      entityId,
      version: serverVersion,
      operation: serverPayload === null ? 'delete' : 'upsert',
      payload: serverPayload,
    },
    true,
  );
  if (!applied) return false;
  // What was saved here since the refusal would be sent over the copy that was chosen.
  await removeQueuedChange(conflict);
  emitSyncDataChanged();
  return true;
}

interface RemoteStore {
  upsert: (id: string, payload: unknown) => Promise<unknown>;
  remove: (id: string) => Promise<unknown>;
}

/** What is received may be anything: each store gets only records that the screens can show. */
const STORES: Record<SyncEntityType, RemoteStore> = {
  project: { upsert: upsertProject, remove: deleteProjectFromSync },
  inventory_state: { upsert: upsertInventory, remove: deleteInventory },
  quotation: { upsert: upsertQuotation, remove: deleteQuotationFromSync },
};

async function upsertProject(id: string, payload: unknown): Promise<void> {
  const project = normalizeProject(payload);
  if (project?.id !== id) throw new Error('El proyecto remoto no es válido.');
  await upsertProjectFromSync(project);
}

async function upsertInventory(id: string, payload: unknown): Promise<void> {
  checkInventoryId(id);
  const inventory = normalizeInventorySyncPayload(payload);
  if (inventory === null) throw new Error('El inventario remoto no es válido.');
  await upsertInventoryStateFromSync(inventory);
}

async function deleteInventory(id: string): Promise<void> {
  checkInventoryId(id);
  await deleteInventoryStateFromSync();
}

function checkInventoryId(id: string): void {
  if (id !== INVENTORY_SYNC_ENTITY_ID) throw new Error('La identidad del inventario remoto no es válida.');
}

async function upsertQuotation(id: string, payload: unknown): Promise<void> {
  const [quotation] = isRecord(payload) && payload.id === id ? cleanImportedQuotation(payload) : [];
  if (!quotation) throw new Error('La cotización remota no es válida.');
  await upsertQuotationFromSync(quotation);
}
