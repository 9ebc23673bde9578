import { keyValueStore } from '@/lib/platform/key-value';
import { isoNow } from '@/lib/records/iso-now';
import { readOrFail, readJson, SYNC_STORAGE_KEYS } from './stored-records';
import type { ScopeIds, SyncPreferences, SyncScope } from './types';

type StoredPreferences = Partial<Record<keyof SyncPreferences, unknown>>;

/** Whether and for which branch the device shares its records. Never fails: without preferences it works on its own. */
export const loadSyncPreferences = async (): Promise<SyncPreferences> =>
  normalizePreferences(await readJson<StoredPreferences>(SYNC_STORAGE_KEYS.preferences, {}));

/** The same for whoever keeps a copy or changes them. Rejects when they can't be read. */
export const readSyncPreferences = async (): Promise<SyncPreferences> =>
  normalizePreferences(await readOrFail<StoredPreferences>(SYNC_STORAGE_KEYS.preferences, {}));

export const saveSyncPreferences = (preferences: SyncPreferences): Promise<void> =>
  keyValueStore.set(SYNC_STORAGE_KEYS.preferences, JSON.stringify(preferences));

/** The branch that the preferences name, even when the device has stopped sharing. */
export function namedScope({ organizationId, branchId }: SyncPreferences): ScopeIds | null {
  return organizationId === null || branchId === null ? null : { organizationId, branchId };
}

/** The branch for which the device shares its records now. */
export const syncedScope = (preferences: SyncPreferences): ScopeIds | null =>
  preferences.mode === 'synced' ? namedScope(preferences) : null;

/** Starts sharing for the branch. */
export const enterScope = ({ organizationId, branchId, organizationName, branchName }: SyncScope): Promise<void> =>
  saveSyncPreferences({
    version: 1,
    mode: 'synced',
    organizationId,
    branchId,
    organizationName,
    branchName,
    enabledAt: isoNow(),
    suspendedReason: null,
    suspendedAt: null,
  });

/** Stops sharing. The branch stays named: a switch to another one keeps a copy of its records. */
export async function setLocalSyncMode(): Promise<void> {
  const preferences = await readSyncPreferences();
  await saveSyncPreferences({
    ...preferences,
    mode: 'local',
    enabledAt: null,
    suspendedReason: null,
    suspendedAt: null,
  });
}

/** Stops sharing because the server no longer lets the device into the branch. */
export async function suspendSyncForAccessError(reason: string): Promise<void> {
  const preferences = await readSyncPreferences();
  await saveSyncPreferences({
    ...preferences,
    mode: 'local',
    organizationId: null,
    branchId: null,
    enabledAt: null,
    suspendedReason: reason,
    suspendedAt: isoNow(),
  });
}

/** Fields that are unknown here stay: a later version may have written them. */
function normalizePreferences(stored: StoredPreferences): SyncPreferences {
  const organizationId = idOrNull(stored.organizationId);
  const branchId = idOrNull(stored.branchId);
  const synced = stored.mode === 'synced' && organizationId !== null && branchId !== null;
  return {
    ...stored,
    version: 1,
    mode: synced ? 'synced' : 'local',
    organizationId,
    branchId,
    organizationName: textOrNull(stored.organizationName) ?? '',
    branchName: textOrNull(stored.branchName) ?? '',
    enabledAt: synced ? textOrNull(stored.enabledAt) : null,
    suspendedReason: textOrNull(stored.suspendedReason),
    suspendedAt: textOrNull(stored.suspendedAt),
  };
}

const idOrNull = (value: unknown): number | null =>
  Number.isInteger(value) && Number(value) > 0 ? Number(value) : null;

const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);
