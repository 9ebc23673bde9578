/*
 * Drives the operations record through loads, changes and the exchange with other devices, over a
 * key-value store in memory. Tests put texts under the two keys, call the store, and compare the
 * record it gives with the stored texts and the order of writes. The exchange's queue is mocked,
 * so its calls can be checked. The modules under test keep their last record from one test to the
 * next; only the stored texts and the mock's calls start afresh.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { createInventorySyncPayload } from '@/lib/sync/inventory-payload';
import { enqueueSyncOperation } from '@/lib/sync/queue';
import { buildStandardMaterialCatalog } from './catalog';
import { createManualInventoryItem } from './catalog-items';
import { createEmptyInventoryState } from './empty-state';
import { INVENTORY_STORAGE_KEYS } from './state-copies';
import {
  currentInventoryState,
  deleteInventoryStateFromSync,
  loadInventoryState,
  subscribeInventoryState,
  updateInventoryState,
  upsertInventoryStateFromSync,
} from './store';
import type { InventoryState } from './types';

// Vitest lifts this above the imports, so the store is already loaded with the mocked queue.
vi.mock('@/lib/sync/queue', () => ({ enqueueSyncOperation: vi.fn(async () => null) }));

const { primary: PRIMARY, backup: BACKUP } = INVENTORY_STORAGE_KEYS;
/**
 * What is stored under each key, and the keys in the order they were written.
 */
const { texts, writes } = memoryKeyValue;

beforeEach(() => {
  memoryKeyValue.reset();
  vi.mocked(enqueueSyncOperation).mockClear();
  // The store logs the failures it survives, and several tests cause them on purpose.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

/**
 * Takes one digit: 10 would give "08:00:010", which is no valid time, and comparing the copies
 * would fail.
 */
const at = (second: number) => `2027-01-01T08:00:0${second}.000Z`;

/** A record that is told by its only supplier. */
const stateOf = (name: string, second = 0): InventoryState => ({
  ...createEmptyInventoryState(at(second)),
  suppliers: [{ id: name } as InventoryState['suppliers'][number]],
});
const namesOf = ({ suppliers }: InventoryState) => suppliers.map(({ id }) => id).join();
/**
 * The envelope's time is the same for every record and later than their own, so a choice between
 * copies can only come from the time inside the record.
 */
const envelope = (state: unknown, version = 1) => JSON.stringify({ version, updatedAt: at(9), state });

/**
 * Sets the time itself, because the store keeps the one that the updater gives.
 */
const addSupplier = (name: string, second: number) => (state: InventoryState) => ({
  ...state,
  updatedAt: at(second),
  suppliers: [...state.suppliers, ...stateOf(name).suppliers],
});

/**
 * At second 8 it is later than the whole record beside it: it would win if a record without one of
 * its required lists were accepted.
 */
const { movements: _movements, ...withoutMovements } = stateOf('incomplete', 8);

// The last column says whether the load writes the copies again. It does so when the first key has
// no valid record or another one than the load gives; a missing or older backup alone is left as
// it is.
test.each<[string, string | null, string | null, string, boolean]>([
  ['the later one', envelope(stateOf('older', 1)), envelope(stateOf('later', 2)), 'later', true],
  ['of equal times the first', envelope(stateOf('first', 1)), envelope(stateOf('second', 1)), 'first', false],
  ['a record without an envelope', JSON.stringify(stateOf('bare')), null, 'bare', false],
  ['the one that is JSON', '{', envelope(stateOf('whole')), 'whole', true],
  ['the one with all its lists', envelope(withoutMovements), envelope(stateOf('whole')), 'whole', true],
  ['the one of this version', envelope(stateOf('future', 8), 2), envelope(stateOf('whole')), 'whole', true],
])('of two copies counts %s', async (_name, primary, backup, expected, mends) => {
  if (primary) texts.set(PRIMARY, primary);
  if (backup) texts.set(BACKUP, backup);
  expect(namesOf(await loadInventoryState())).toBe(expected);
  expect(writes).toEqual(mends ? [BACKUP, PRIMARY] : []);
  if (mends) expect(texts.get(PRIMARY)).toBe(texts.get(BACKUP));
});

test('what an earlier version or a slip left out is filled in', async () => {
  const { suppliers: _suppliers, ...stored } = stateOf('');
  // 45 is kept, while 0 and the text '25' both come back as 20: a minimum must be a number above
  // zero.
  const settings = { minimumAluminumRemnantCm: 45, minimumGlassRemnantWidthCm: 0, minimumGlassRemnantHeightCm: '25' };
  texts.set(PRIMARY, envelope({ ...stored, settings, movements: [null], updatedAt: 5 }));
  // The time 5 isn't a text, so it becomes the start of 1970, and the null among the movements is
  // dropped.
  expect(await loadInventoryState()).toEqual({
    ...createEmptyInventoryState('1970-01-01T00:00:00.000Z'),
    settings: { minimumAluminumRemnantCm: 45, minimumGlassRemnantWidthCm: 20, minimumGlassRemnantHeightCm: 20 },
  });
});

test('when no copy can be read, both texts are kept beside the new record', async () => {
  texts.set(PRIMARY, 'cut off {');
  // This one is sound JSON in a sound envelope, but its record has a schema version that isn't
  // accepted.
  texts.set(BACKUP, envelope({ schemaVersion: 2 }));
  // Copied first, since the load puts a new record under both keys.
  const damaged = new Map(texts);
  expect(await loadInventoryState()).toMatchObject({ schemaVersion: 1, lots: [] });
  for (const [key, text] of damaged) expect(texts.get(`${key}_damaged`)).toBe(text);
});

test('the materials follow the settings, and only a change of them is written', async () => {
  const catalogOf = (row: Record<string, number>) =>
    buildStandardMaterialCatalog({ ...DEFAULT_SETTINGS, perfilesSerie80: { 'Riel nuevo': row } });
  const first = await loadInventoryState(catalogOf({ natural: 5 }));
  expect(first.items).toEqual(catalogOf({ natural: 5 }));
  expect(writes).toEqual([BACKUP, PRIMARY]);
  // Another number for the same finish changes no material. The texts are still those last
  // written, so the very same object comes back and nothing is stored.
  expect(await loadInventoryState(catalogOf({ natural: 7 }))).toBe(first);
  expect(writes).toHaveLength(2);

  // A new finish adds one material, even with the number 0.
  const second = await loadInventoryState(catalogOf({ natural: 5, oro: 0 }));
  expect(second.items).toHaveLength(first.items.length + 1);
  // The merge is given the record's own time, so new materials alone don't make a record look
  // newer.
  expect(second.updatedAt).toBe(first.updatedAt);
  expect(writes).toHaveLength(4);
});

test('a full device shows the record with its new materials, and stores them once there is space', async () => {
  texts.set(PRIMARY, envelope(stateOf('a')));
  const catalog = buildStandardMaterialCatalog(DEFAULT_SETTINGS);
  // Reading still works; only writes fail.
  memoryKeyValue.refuse((operation) => operation === 'set');
  expect(await loadInventoryState(catalog)).toMatchObject({ suppliers: [{ id: 'a' }], items: catalog });
  await expect(updateInventoryState(catalog, addSupplier('b', 1))).rejects.toThrow('refuses');
  // The refused change never reached the screens, which are told only after the write.
  expect(namesOf(currentInventoryState() ?? stateOf('none'))).toBe('a');
  memoryKeyValue.refuse(() => false);
  // The stored record still lacks the materials, so this load finds a difference and writes again.
  await loadInventoryState(catalog);
  expect(JSON.parse(texts.get(PRIMARY) ?? '').state.items).toEqual(catalog);
});

describe('a change', () => {
  test('keeps those that overlap it, and one that is refused stops none', async () => {
    // Started without waiting for one another: the chain runs them in turn, and each updater gets
    // the record the one before it left.
    const changes = ['a', 'b', 'c'].map((name, index) => updateInventoryState([], addSupplier(name, index)));
    const refused = updateInventoryState([], () => {
      throw new Error('El proveedor no existe.');
    });
    const last = updateInventoryState([], addSupplier('d', 4));
    await expect(refused).rejects.toThrow('El proveedor no existe.');
    await Promise.all(changes);
    expect(namesOf(await last)).toBe('a,b,c,d');
    expect(namesOf(JSON.parse(texts.get(PRIMARY) ?? '').state)).toBe('a,b,c,d');
  });

  test('is shown to whoever watches, and told to the exchange without what stays here', async () => {
    const seen: string[] = [];
    const leave = subscribeInventoryState(() => seen.push(namesOf(currentInventoryState() ?? stateOf('none'))));
    await loadInventoryState();
    await updateInventoryState([], addSupplier('a', 1));
    await loadInventoryState();
    leave();
    await updateInventoryState([], addSupplier('b', 2));
    // The first load shows the empty record and the change shows 'a'. The second load gives the
    // same object, so nobody is told, and 'b' comes after the unsubscribe.
    expect(seen).toEqual(['', 'a']);
    // The empty default lets the check below fail plainly if nothing was queued.
    const [[report] = []] = vi.mocked(enqueueSyncOperation).mock.calls;
    expect(report).toMatchObject({ entityId: 'inventory:v1', operation: 'upsert', payload: { updatedAt: at(1) } });
    expect(report?.payload).not.toHaveProperty('suppliers');
  });

  test('that changes nothing, or leaves no valid record, writes nothing', async () => {
    texts.set(PRIMARY, envelope(stateOf('a')));
    const loaded = await loadInventoryState();
    // A clone is another object with the same content: the comparison goes by content, and the
    // loaded record itself is given back.
    expect(await updateInventoryState([], (state) => structuredClone(state))).toBe(loaded);
    // The check runs before the write, so neither copy is touched.
    const broken = updateInventoryState([], ({ workOrders: _workOrders, ...rest }) => rest as InventoryState);
    await expect(broken).rejects.toThrow('La actualización produjo un inventario inválido.');
    expect(writes).toEqual([]);
    expect(enqueueSyncOperation).not.toHaveBeenCalled();
  });

  // Whoever is told that a payment failed enters it again.
  test.each([
    ['the first copy can’t be written', BACKUP, 1, false],
    ['only the second can’t', PRIMARY, 1, true],
    ['the second can’t, and the clock was set back since the last change', PRIMARY, 0, false],
  ])('is reported as the next load finds it when %s', async (_name, key, second, stored) => {
    texts.set(PRIMARY, envelope(stateOf('a', 0)));
    // Refuses writes to one key only; the backup is written before the first key.
    memoryKeyValue.refuse((operation, refused) => operation === 'set' && refused === key);
    const change = updateInventoryState([], addSupplier('b', second));
    await (stored ? expect(change).resolves.toBeTruthy() : expect(change).rejects.toThrow('refuses'));
    memoryKeyValue.refuse(() => false);
    // With the first key refused, 'b' at second 1 is later than 'a' at 0, so the backup wins the
    // next load and the change counts as stored. With both at 0 the first key wins, and the change
    // is lost although the backup holds it.
    expect(namesOf(await loadInventoryState())).toBe(stored ? 'a,b' : 'a');
  });

  test('that the exchange can’t note is stored all the same', async () => {
    // Fails a single call, the one made after the record is stored; the error is logged and the
    // change still resolves.
    vi.mocked(enqueueSyncOperation).mockRejectedValueOnce(new Error('full'));
    expect(namesOf(await updateInventoryState([], addSupplier('a', 1)))).toBe('a');
  });
});

test('another device changes and empties what is shared, and nothing else', async () => {
  texts.set(PRIMARY, envelope(stateOf('ours')));
  const item = createManualInventoryItem('manual:1', 'Cinta', 'other', 'units');
  // The supplier 'theirs' isn't part of what is shared, so it must not turn up here.
  const payload = createInventorySyncPayload({ ...stateOf('theirs', 5), items: [item] });
  const local = stateOf('ours');
  // The materials and the time come from the other device, the supplier from this one.
  expect(await upsertInventoryStateFromSync(payload)).toEqual({ ...local, updatedAt: at(5), items: [item] });
  // Emptying takes the item away again and keeps the supplier.
  expect(await deleteInventoryStateFromSync(at(6))).toEqual({ ...local, updatedAt: at(6) });
  // Reporting these back would send devices their own changes.
  expect(enqueueSyncOperation).not.toHaveBeenCalled();
});
