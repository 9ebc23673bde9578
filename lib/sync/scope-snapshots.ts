import { readHistory } from '@/lib/history/history-store';
import { loadInventoryState } from '@/lib/inventory/store';
import { loadProjects } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { createInventorySyncPayload } from './inventory-payload';
import { queuedUpdate, readOrFail, readJson, scopeKey } from './stored-records';
import type { InventorySyncPayload, ScopeIds } from './types';

export const SYNC_SCOPE_STORAGE_KEYS = { snapshots: '@tolvarinesca_sync_scope_snapshots_v1' } as const;

/** The records of a branch as they were when the device left it. */
export interface SyncScopeSnapshot {
  version: 1;
  /** Both null: the records belonged to no branch. */
  organizationId: number | null;
  branchId: number | null;
  savedAt: string;
  projects: readonly Project[];
  quotations: readonly Quotation[];
  inventory: InventorySyncPayload;
}

/** By the key of the branch; records that belonged to none stand under "local:" and their time. */
export type SyncScopeSnapshots = Record<string, SyncScopeSnapshot>;

/** Never fails. */
export const loadSnapshots = (): Promise<SyncScopeSnapshots> => readJson(SYNC_SCOPE_STORAGE_KEYS.snapshots, {});

/** The same for whoever replaces records by them. Rejects when they can't be read. */
export const readSnapshots = (): Promise<SyncScopeSnapshots> => readOrFail(SYNC_SCOPE_STORAGE_KEYS.snapshots, {});

/** Keeps the device's records as those of the branch. */
export async function saveCurrentScopeSnapshot(organizationId: number, branchId: number): Promise<void> {
  await keepSnapshot(await takeSnapshot({ organizationId, branchId }));
}

/** Rejects when a store can't be read: an empty snapshot would lose what the next steps replace. */
export async function takeSnapshot(scope: ScopeIds | null): Promise<SyncScopeSnapshot> {
  const [projects, quotations, inventoryState] = await Promise.all([
    loadProjects(),
    readHistory(),
    loadInventoryState(),
  ]);
  return {
    version: 1,
    organizationId: scope?.organizationId ?? null,
    branchId: scope?.branchId ?? null,
    savedAt: isoNow(),
    projects,
    quotations,
    inventory: createInventorySyncPayload(inventoryState),
  };
}

export async function keepSnapshot(snapshot: SyncScopeSnapshot): Promise<void> {
  const { organizationId, branchId, savedAt } = snapshot;
  const key =
    organizationId === null || branchId === null ? `local:${savedAt}` : scopeKey({ organizationId, branchId });
  await queuedUpdate<SyncScopeSnapshots>(SYNC_SCOPE_STORAGE_KEYS.snapshots, {}, (snapshots) => ({
    ...snapshots,
    [key]: snapshot,
  }));
}
