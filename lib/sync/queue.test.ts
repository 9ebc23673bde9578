/*
 * Follows the queue of unsent changes through an in-memory store: saves enter it for the branch in
 * the preferences, attempts are marked on them, and an acknowledgement takes them out and records
 * the server's version. That version becomes the base of the record's next change, which ties
 * queue, known versions and preferences together. The later tests cover saves that overlap an
 * acknowledgement, stores that fail or hold damaged text, and how stored preferences are
 * normalised.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { keyValueStore } from '@/lib/platform/key-value';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { setKnownVersion } from './known-versions';
import { enterScope, loadSyncPreferences, setLocalSyncMode, suspendSyncForAccessError } from './preferences';
import { acknowledgeSyncOperation, enqueueSyncOperation, loadSyncQueue, markSyncAttempt } from './queue';
import { SYNC_STORAGE_KEYS } from './stored-records';

const { texts, writes } = memoryKeyValue;
const CENTRO = { organizationId: 1, branchId: 2, organizationName: 'Ventanas Torres', branchName: 'Centro' };
const NORTE = { ...CENTRO, branchId: 23, branchName: 'Norte' };

const save = (id: string, cliente = '') =>
  enqueueSyncOperation({ entityType: 'quotation', entityId: id, operation: 'upsert', payload: { id, cliente } });

// The clock stands still unless a test moves it, so times can be compared exactly. Vitest runs the
// returned function after each test.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2027-01-01T08:00:00.000Z') });
  memoryKeyValue.reset();
  return () => vi.useRealTimers();
});

test('a device that works on its own pays one read for a save, and writes nothing', async () => {
  const read = vi.spyOn(keyValueStore, 'get');
  expect(await save('1')).toBeNull();
  expect(read).toHaveBeenCalledTimes(1);
  expect(writes).toEqual([]);
  read.mockRestore();
});

test('a record waits once in each branch, with what was saved last', async () => {
  await enterScope(CENTRO);
  const first = await save('1', 'Ana');
  // The error text is cut from 600 to 500 characters.
  await markSyncAttempt(first?.clientOperationId ?? '', 'x'.repeat(600));
  expect(await loadSyncQueue()).toMatchObject([{ attempts: 1, lastError: 'x'.repeat(500) }]);
  await save('2');
  vi.advanceTimersByTime(1000);
  const again = await save('1', 'Eva');
  // The second save reuses the waiting operation with its id and its count of attempts; only
  // payload and time are new. `lastError` is again what it was in `first`, before the attempt.
  expect(again).toEqual({
    ...first,
    payload: { id: '1', cliente: 'Eva' },
    updatedAt: '2027-01-01T08:00:01.000Z',
    attempts: 1,
  });
  // The deletion takes the place of the waiting upsert of record 2, while record 1 gets an entry
  // of its own in the other branch.
  await enqueueSyncOperation({ entityType: 'quotation', entityId: '2', operation: 'delete', payload: null });
  await enterScope(NORTE);
  await save('1');
  expect(await loadSyncQueue()).toMatchObject([
    { branchId: 2, entityId: '1', operation: 'upsert' },
    { branchId: 2, entityId: '2', operation: 'delete', payload: null },
    { branchId: 23, entityId: '1' },
  ]);
});

test('a change rests on the version that the branch knows, else on the one known before there were branches', async () => {
  // These keys have no branch in front. Record 1 also gets 7 under its branch key, which wins over
  // 4; record 2 falls back to 5; record 3 is known nowhere and starts at 0.
  texts.set(SYNC_STORAGE_KEYS.versions, JSON.stringify({ 'quotation:1': 4, 'quotation:2': 5 }));
  await enterScope(CENTRO);
  await setKnownVersion('quotation', '1', 7);
  expect([await save('1'), await save('2'), await save('3')]).toMatchObject([
    { baseVersion: 7 },
    { baseVersion: 5 },
    { baseVersion: 0 },
  ]);
});

test('what was saved while an operation was on its way is still sent', async () => {
  await enterScope(CENTRO);
  const [sent, other] = [await save('1', 'Ana'), await save('2')];
  if (!sent || !other) throw new Error('nothing queued');
  // Gives the second save a later `updatedAt` than the copy that was sent.
  vi.advanceTimersByTime(1000);
  await save('1', 'Eva');
  // Sharing ends before the answers arrive. They must still count for the branch of the operation,
  // as the `1:2:` keys below show.
  await setLocalSyncMode();
  await acknowledgeSyncOperation(sent, 3);
  await acknowledgeSyncOperation(other, 1);
  const queue = await loadSyncQueue();
  expect(queue).toMatchObject([{ entityId: '1', payload: { cliente: 'Eva' }, baseVersion: 3 }]);
  // What remains is a new operation: the old id belongs to the change that the server has already
  // answered.
  expect(queue[0]?.clientOperationId).not.toBe(sent.clientOperationId);
  expect(JSON.parse(texts.get(SYNC_STORAGE_KEYS.versions) ?? '')).toEqual({
    '1:2:quotation:1': 3,
    '1:2:quotation:2': 1,
  });
});

test('a save just when an operation leaves the queue rests on what the server has taken', async () => {
  await enterScope(CENTRO);
  const sent = await save('1', 'Ana');
  if (!sent) throw new Error('nothing queued');
  let saved: ReturnType<typeof save> | null = null;
  memoryKeyValue.refuse((operation, key) => {
    // Starts a save at the moment the acknowledgement writes the queue. `??=` lets that happen
    // once, as the save's own write comes through here too; returning false refuses nothing.
    if (operation === 'set' && key === SYNC_STORAGE_KEYS.queue) saved ??= save('1', 'Eva');
    return false;
  });
  await acknowledgeSyncOperation(sent, 3);
  expect(await saved).toMatchObject({ payload: { cliente: 'Eva' }, baseVersion: 3 });
});

test('a queue that cannot be read keeps what it holds', async () => {
  await enterScope(CENTRO);
  await save('1');
  // Only reads of the queue fail, so the save still finds its branch. It must reject: going on
  // with the empty list that `loadSyncQueue` gives would overwrite record 1.
  memoryKeyValue.refuse((operation, key) => operation === 'get' && key === SYNC_STORAGE_KEYS.queue);
  await expect(save('2')).rejects.toThrow('refuses');
  expect(await loadSyncQueue()).toEqual([]);
  memoryKeyValue.refuse(() => false);
  await save('3');
  expect(await loadSyncQueue()).toMatchObject([{ entityId: '1' }, { entityId: '3' }]);

  // Readable text that isn't a list is another case: it is set aside under the `_damaged` key and
  // the queue starts anew.
  texts.set(SYNC_STORAGE_KEYS.queue, '{"1":"a record, no list"}');
  await save('4');
  expect(await loadSyncQueue()).toMatchObject([{ entityId: '4' }]);
  expect(texts.get(`${SYNC_STORAGE_KEYS.queue}_damaged`)).toBe('{"1":"a record, no list"}');
});

const LOCAL = { version: 1, mode: 'local', organizationId: null, branchId: null, organizationName: '', branchName: '' };
const NO_TIMES = { enabledAt: null, suspendedReason: null, suspendedAt: null };

// Ids count only as whole numbers above 0. One bad id turns `synced` into `local`, yet the good
// one stays, as with organization 5 beside branch 0.
test.each([
  ['nothing', '', { ...LOCAL, ...NO_TIMES }],
  ['a branch 0', '{"mode":"synced","organizationId":5,"branchId":0}', { ...LOCAL, ...NO_TIMES, organizationId: 5 }],
  ['an id as text', '{"mode":"synced","organizationId":"5","branchId":1}', { ...LOCAL, ...NO_TIMES, branchId: 1 }],
  ['a time of local work', '{"mode":"local","enabledAt":"2027"}', { ...LOCAL, ...NO_TIMES }],
  [
    'a branch and a field of a later version',
    '{"mode":"synced","organizationId":5,"branchId":1,"enabledAt":"2027","colour":"red"}',
    { ...LOCAL, ...NO_TIMES, mode: 'synced', organizationId: 5, branchId: 1, enabledAt: '2027', colour: 'red' },
  ],
])('preferences with %s', async (_, text, preferences) => {
  texts.set(SYNC_STORAGE_KEYS.preferences, text);
  expect(await loadSyncPreferences()).toEqual(preferences);
});

test('a device that stops sharing still names its branch; one that was shut out does not', async () => {
  await enterScope(CENTRO);
  await setLocalSyncMode();
  expect(await loadSyncPreferences()).toMatchObject({ ...CENTRO, mode: 'local', enabledAt: null });
  // Being shut out clears both ids, so no branch is named any more, but the names remain to be
  // shown with the reason.
  await suspendSyncForAccessError('La sucursal se cerró.');
  expect(await loadSyncPreferences()).toEqual({
    ...LOCAL,
    organizationName: 'Ventanas Torres',
    branchName: 'Centro',
    enabledAt: null,
    suspendedReason: 'La sucursal se cerró.',
    suspendedAt: '2027-01-01T08:00:00.000Z',
  });
});
