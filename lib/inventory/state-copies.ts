import { keyValueStore } from '@/lib/platform/key-value';
import { isRecord } from '@/lib/records/is-record';
import { keepDamagedText } from '@/lib/storage/damaged-text';
import { parseJson } from '@/lib/storage/parse-json';
import { normalizeInventoryState } from './normalize-state';
import type { InventoryState } from './types';

export const INVENTORY_STORAGE_KEYS = {
  primary: '@tolvarinesca_inventory_v1',
  backup: '@tolvarinesca_inventory_backup_v1',
} as const;

/** What both keys hold, as text. */
interface InventoryStateEnvelope {
  version: 1;
  /** That of the record, for whoever looks at the text; reading goes by the record's own. */
  updatedAt: string;
  state: InventoryState;
}

// The operations record is kept twice, in the same envelope. Neither function waits its turn: the store runs them in
// its serial chain.

/**
 * The record has megabytes, and both copies mostly hold one text: while it stays the same, it isn't parsed again.
 * Nobody changes the record in place.
 */
let known: { text: string; state: InventoryState } | null = null;

/** What the first key holds, as it was last read or written. */
let primary: InventoryState | null = null;

/**
 * The newest valid record and that of the first key; null where there is none. Rejects when a copy can't be read. What
 * can't be parsed is set aside before anything takes its place.
 */
export async function readStateCopies(): Promise<{ newest: InventoryState | null; primary: InventoryState | null }> {
  const { primary: primaryKey, backup: backupKey } = INVENTORY_STORAGE_KEYS;
  const [primaryText, backupText] = await Promise.all([keyValueStore.get(primaryKey), keyValueStore.get(backupKey)]);
  primary = parseState(primaryText);
  const backup = parseState(backupText);
  if (primary === null && backup === null) {
    await keepDamagedText(primaryKey, primaryText);
    await keepDamagedText(backupKey, backupText);
  }
  return { newest: backup !== null && winsOverPrimary(backup) ? backup : primary, primary };
}

/**
 * Writes both copies, the backup first; they must have been read before. Rejects when the next load would not take the
 * record, so that it isn't stored.
 */
export async function writeStateCopies(state: InventoryState): Promise<void> {
  const envelope: InventoryStateEnvelope = { version: 1, updatedAt: state.updatedAt, state };
  const text = JSON.stringify(envelope);
  await keyValueStore.set(INVENTORY_STORAGE_KEYS.backup, text);
  known = { text, state };
  try {
    await keyValueStore.set(INVENTORY_STORAGE_KEYS.primary, text);
    primary = state;
  } catch (error) {
    // What the backup keeps is stored: nobody may be told to enter a payment again.
    if (!winsOverPrimary(state)) throw error;
    console.error('Error writing the second copy of the operations record:', error);
  }
}

const winsOverPrimary = (backup: InventoryState): boolean =>
  primary === null || Date.parse(backup.updatedAt) > Date.parse(primary.updatedAt);

/** The first versions stored the record without its envelope. */
function parseState(text: string | null): InventoryState | null {
  if (known !== null && text === known.text) return known.state;
  const value = parseJson(text);
  const enveloped = isRecord(value) && value.version === 1 ? value.state : undefined;
  const state = normalizeInventoryState(value) ?? normalizeInventoryState(enveloped);
  if (text && state) known = { text, state };
  return state;
}
