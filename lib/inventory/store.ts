import { rememberLast } from '@/lib/records/remember-last';
import { isoNow } from '@/lib/records/iso-now';
import { sameJson } from '@/lib/records/same-json';
import { createSignal } from '@/lib/records/signal';
import { serialChain } from '@/lib/storage/serial-chain';
import {
  createInventorySyncPayload,
  INVENTORY_SYNC_ENTITY_ID,
  mergeInventorySyncPayload,
} from '@/lib/sync/inventory-payload';
import { enqueueSyncOperation } from '@/lib/sync/queue';
import { requestSyncAfterSave } from '@/lib/sync/requests';
import type { InventorySyncPayload } from '@/lib/sync/types';
import { mergeSystemCatalog } from './catalog-merge';
import { createEmptyInventoryState } from './empty-state';
import { normalizeInventoryState } from './normalize-state';
import { INVENTORY_STORAGE_KEYS, readStateCopies, writeStateCopies } from './state-copies';
import type { InventoryItem, InventoryState } from './types';

type Catalog = readonly InventoryItem[];

/** Changes nothing in place. Refuses what isn't allowed by an error with a Spanish message. */
export type InventoryUpdater = (state: InventoryState) => InventoryState;

/** Every change reads the whole record and writes it back: two at once lose one of them. */
const inTurn = serialChain(INVENTORY_STORAGE_KEYS.primary);

/** The operations record with the catalog's materials in it. Rejects when it can't be read. */
export const loadInventoryState = (catalog: Catalog = []): Promise<InventoryState> => inTurn(() => read(catalog));

/**
 * The one way to change the operations record. Gives it as it is stored then; rejects with the updater's error, and when
 * the change can't be stored.
 */
export async function updateInventoryState(catalog: Catalog, updater: InventoryUpdater): Promise<InventoryState> {
  const { state, changed } = await inTurn(async () => {
    const loaded = await read(catalog);
    const updated = valid(updater(loaded), 'La actualización produjo un inventario inválido.');
    if (sameJson(updated, loaded)) return { state: loaded, changed: false };
    await write(updated);
    return { state: updated, changed: true };
  });
  if (changed) await queueInventoryStateSync(state);
  return state;
}

/** Replaces the whole record. */
export async function saveInventoryState(state: InventoryState): Promise<void> {
  const saved = valid(state, 'El estado de inventario no es válido.');
  await inTurn(async () => {
    await readStateCopies();
    await write(saved);
  });
  await queueInventoryStateSync(saved);
}

/** Takes over what another device shared. Suppliers, purchases, installations and payments of this one stay. */
export const upsertInventoryStateFromSync = (payload: InventorySyncPayload): Promise<InventoryState> =>
  replaceFromSync((local) => valid(mergeInventorySyncPayload(local, payload), 'El inventario remoto no es válido.'));

/** Empties what devices share. The next load with a catalog brings its materials back. */
export const deleteInventoryStateFromSync = (updatedAt: string = isoNow()): Promise<InventoryState> =>
  replaceFromSync(({ suppliers, purchases, installations, financeTransactions }) => ({
    ...createEmptyInventoryState(updatedAt),
    suppliers,
    purchases,
    installations,
    financeTransactions,
  }));

let shown: InventoryState | null = null;
const changes = createSignal();

/** The record as it was last read or written, for screens to show; null until the first load. */
export const currentInventoryState = (): InventoryState | null => shown;

/** Hears that `currentInventoryState` gives another record. Gives the unsubscribe. */
export const subscribeInventoryState = changes.subscribe;

function show(state: InventoryState): void {
  if (state === shown) return;
  shown = state;
  changes.emit();
}

// What follows runs inside a step of the chain.

/** Screens load often, and the catalog is the same for as long as the settings are. */
const withCatalog = rememberLast((state: InventoryState, catalog: Catalog) =>
  mergeSystemCatalog(state, catalog, state.updatedAt),
);

async function read(catalog: Catalog): Promise<InventoryState> {
  const { newest, primary } = await readStateCopies();
  const state = withCatalog(newest ?? createEmptyInventoryState(), catalog);
  if (primary === null || !sameJson(state, primary)) {
    // New materials and mended copies come from what is stored, so that the next load can try again. A full device must
    // still show who owes what.
    await writeStateCopies(state).catch((error: unknown) => {
      console.error('Error storing the operations record as it was read:', error);
    });
  }
  show(state);
  return state;
}

async function write(state: InventoryState): Promise<void> {
  await writeStateCopies(state);
  show(state);
}

/** A record that came from the server isn't sent back to it. */
const replaceFromSync = (change: InventoryUpdater): Promise<InventoryState> =>
  inTurn(async () => {
    const replaced = change(await read([]));
    await write(replaced);
    return replaced;
  });

function valid(state: InventoryState, refusal: string): InventoryState {
  const normalized = normalizeInventoryState(state);
  if (normalized === null) throw new Error(refusal);
  return normalized;
}

/** The change is stored already: a failure here must not look as if it were not. */
async function queueInventoryStateSync(state: InventoryState): Promise<void> {
  try {
    await enqueueSyncOperation({
      entityType: 'inventory_state',
      entityId: INVENTORY_SYNC_ENTITY_ID,
      operation: 'upsert',
      payload: createInventorySyncPayload(state),
    });
    requestSyncAfterSave();
  } catch (error) {
    console.error('Error queueing the operations record for the exchange:', error);
  }
}
