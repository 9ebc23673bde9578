/*
 * Drives the history store through its exported functions and then looks at the raw texts it left:
 * the plain list under one key, and a dated backup both under a second key and in a file. The
 * cases cover overlapping changes, the choice among the copies on loading, refused reads and
 * writes, damaged entries and the exchange with other devices. The stores are memory versions that
 * can be told to refuse an operation, and the sync queue is a fake that records its calls.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import type { OpeningReference } from '@/lib/projects/types';
import { NO_CLIENT } from '@/lib/quote/client';
import type { Quotation } from '@/lib/quote/quotation';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { enqueueSyncOperation } from '@/lib/sync/queue';
import {
  changeHistory,
  deleteQuotation,
  loadHistory,
  persistHistory,
  readHistory,
  saveQuotation,
  updateQuotation,
  updateQuotationStatus,
  upsertQuotationFromSync,
} from './history-store';

// Vitest lifts this above the imports, so the history store gets the fake as well.
vi.mock('@/lib/sync/queue', () => ({ enqueueSyncOperation: vi.fn(async () => null) }));

const PLAIN = '@tolvarinesca_history';
const BACKUP = '@tolvarinesca_history_backup_v2';
const FILE = '/documents/tolvarinesca_history_backup_v2.json';
/**
 * Taken once for all tests, so they stay true only while the memory store empties these same
 * objects on reset.
 */
const { texts, writes } = memoryKeyValue;

const quotation = (id: string, fields: Partial<Quotation> = {}) => sampleQuotation({ id, ...fields });
const envelope = (updatedAt: string, ...ids: string[]) =>
  JSON.stringify({ version: 2, updatedAt, quotations: ids.map((id) => quotation(id)) });
const storedIds = () => JSON.parse(texts.get(PLAIN) ?? 'null')?.map(({ id }: Quotation) => id);
const loadedIds = async () => (await loadHistory()).map(({ id }) => id);

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
  vi.mocked(enqueueSyncOperation).mockClear();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

test('a change stands in the plain copy and in two backups of one time', async () => {
  await persistHistory([quotation('1')]);
  expect(await saveQuotation(quotation('2'))).toBe(true);
  expect(storedIds()).toEqual(['2', '1']);
  // The plain copy is written first, as it alone decides whether a change counts as stored.
  expect(writes.slice(-2)).toEqual([PLAIN, BACKUP]);
  const backup = texts.get(BACKUP) ?? '';
  expect(memoryFiles.texts.get(FILE)).toBe(backup);
  expect(JSON.parse(backup)).toEqual({
    version: 2,
    updatedAt: expect.stringMatching(/^\d{4}-\d\d-\d\dT.*\.\d{3}Z$/),
    quotations: [quotation('2'), quotation('1')],
  });
});

test('changes that overlap keep each other, and one that fails stops none', async () => {
  await persistHistory([quotation('1'), quotation('2')]);
  // None of the four changes is awaited before the next starts. The first is refused, as 9 doesn't
  // exist, and the others still build on each other: 3 goes in front, 1 is approved, 2 is removed.
  const refused = updateQuotation(quotation('9'));
  const others = [saveQuotation(quotation('3')), updateQuotationStatus('1', 'aprobado'), deleteQuotation('2')];
  await expect(refused).rejects.toThrow('La cotización que se desea actualizar no existe.');
  expect(await Promise.all(others)).toEqual([true, true, true]);
  expect(JSON.parse(texts.get(PLAIN) ?? '')).toEqual([quotation('3'), quotation('1', { status: 'aprobado' })]);
});

test('later changes of a saved record by its caller do not reach the history', async () => {
  const mine = quotation('1', { fecha: '1/2/2026' });
  await saveQuotation(mine);
  mine.fecha = 'changed';
  expect((await loadHistory())[0]?.fecha).toBe('1/2/2026');
});

describe('loading', () => {
  const early = '2026-01-01T10:00:00.000Z';
  const late = '2026-01-02T10:00:00.000Z';

  // The columns are the rule, the plain copy, the backup under the key, the backup file and the
  // expected ids. A readable plain copy wins even when it is empty and a backup has a date. In the
  // last row replace swaps the first 2 of the text, which is the version number and not a digit of
  // the date.
  test.each([
    ['an empty history counts', '[]', envelope(late, 'key'), null, []],
    ['an object around the list', envelope(early, 'plain'), null, null, ['plain']],
    ['the later backup', 'broken', envelope(early, 'key'), envelope(late, 'file'), ['file']],
    ['at equal times that of the key', null, envelope(late, 'key'), envelope(late, 'file'), ['key']],
    ['no backup of another version', '{}', envelope(late, 'key').replace('2', '1'), envelope(early, 'file'), ['file']],
  ])('%s', async (_rule, plain, backup, file, expected) => {
    if (plain) texts.set(PLAIN, plain);
    if (backup) texts.set(BACKUP, backup);
    if (file) memoryFiles.texts.set(FILE, file);
    expect(await loadedIds()).toEqual(expected);
    // Where the first load restored the plain copy, the second finds it whole, so the writes below
    // appear once and not twice.
    expect(await loadedIds()).toEqual(expected);
    const restored = expected[0] !== 'plain' && expected.length > 0;
    expect(writes).toEqual(restored ? [PLAIN, BACKUP] : []);
  });

  test('nothing stored is an empty history, and nothing is written', async () => {
    expect([await loadHistory(), await readHistory(), writes]).toEqual([[], [], []]);
  });

  test('texts that no copy can replace are set aside before a new history takes their place', async () => {
    // One text breaks off in the middle, and the other has a version that isn't taken, so neither
    // yields a list. Both end up in the key-value store under their name plus "_damaged", even the
    // one that came from a file.
    texts.set(PLAIN, '[{"id":"1"},{"id"');
    memoryFiles.texts.set(FILE, '{"version":3}');
    expect(await loadedIds()).toEqual([]);
    await saveQuotation(quotation('2'));
    expect(storedIds()).toEqual(['2']);
    expect(texts.get(`${PLAIN}_damaged`)).toBe('[{"id":"1"},{"id"');
    expect(texts.get('tolvarinesca_history_backup_v2.json_damaged')).toBe('{"version":3}');
  });
});

test('a history that can not be read is shown from its backup, and no change replaces it', async () => {
  await persistHistory([quotation('1'), quotation('2')]);
  const before = new Map(texts);
  writes.length = 0;
  memoryKeyValue.refuse((operation, key) => operation === 'get' && key === PLAIN);
  expect(await loadedIds()).toEqual(['1', '2']);
  // Saving and deleting answer false on failure, while updating and taking in a synchronised
  // quotation reject, so their callers have to handle failure differently.
  expect([await saveQuotation(quotation('3')), await deleteQuotation('1')]).toEqual([false, false]);
  await expect(updateQuotation(quotation('1'))).rejects.toThrow('refuses');
  await expect(upsertQuotationFromSync(quotation('4'))).rejects.toThrow('refuses');
  await expect(readHistory()).rejects.toThrow('refuses');
  expect([writes, texts]).toEqual([[], before]);
  expect(enqueueSyncOperation).not.toHaveBeenCalled();
});

test('a backup file that holds the only history is not replaced when it can not be read', async () => {
  const onlyCopy = envelope('2026-01-01T10:00:00.000Z', '1');
  memoryFiles.texts.set(FILE, onlyCopy);
  memoryFiles.refuse((operation) => operation === 'readText');
  // Neither key holds anything, so the unreadable file may be the only copy, and the save gives up
  // instead of starting a new history over it.
  expect(await saveQuotation(quotation('2'))).toBe(false);
  expect([writes, memoryFiles.texts.get(FILE)]).toEqual([[], onlyCopy]);
  // With a whole backup beside it, the file isn't needed.
  texts.set(PLAIN, 'broken').set(BACKUP, onlyCopy);
  expect(await saveQuotation(quotation('3'))).toBe(true);
  expect(storedIds()).toEqual(['3', '1']);
  texts.clear();
  memoryFiles.texts.set(FILE, onlyCopy);
  memoryFiles.refuse(() => false);
  expect(await saveQuotation(quotation('2'))).toBe(true);
  expect(storedIds()).toEqual(['2', '1']);
});

// One null left the app blank at every start, and kept every later change from being stored.
test('damaged entries are shown as far as they can be read, and stay where they are', async () => {
  const { piezas: _, ...early } = quotation('2');
  const damaged = { ...quotation('3'), id: 3, cliente: { nombre: 55 }, costoTotal: '900', status: 'perdido' };
  const uncounted = { ...quotation('0'), cortesPorPieza: [[{ perfil: 'Riel', medida: 150 }]] };
  texts.set(PLAIN, JSON.stringify([null, damaged, 'x', early, quotation('1'), uncounted]));
  // The null and the 'x' are passed over. Entry 3 gets a text id, a text name and a numeric cost
  // and loses its unknown status; a cut without a count reads as one.
  expect(await loadHistory()).toEqual([
    quotation('3', { cliente: { ...NO_CLIENT, nombre: '55' }, costoTotal: 900 }),
    quotation('2'),
    quotation('1'),
    quotation('0', { cortesPorPieza: [[{ perfil: 'Riel', medida: 150, cantidad: 1 }]] }),
  ]);
  await updateQuotation(quotation('1', { fecha: 'edited' }));
  await upsertQuotationFromSync(quotation('2'));
  expect([await updateQuotationStatus('3', 'aprobado'), await deleteQuotation('2')]).toEqual([true, true]);
  expect(await saveQuotation(quotation('4'))).toBe(true);
  // What loading repairs isn't written back by these changes: 3 is found by the text '3', yet
  // keeps its numeric id and its '900' and changes in status alone, and the uncounted cut stays
  // without a count. The null and the 'x' keep their places among the others.
  expect(JSON.parse(texts.get(PLAIN) ?? '')).toEqual([
    quotation('4'),
    null,
    { ...damaged, status: 'aprobado' },
    'x',
    quotation('1', { fecha: 'edited' }),
    uncounted,
  ]);
});

test('a change counts as stored once the plain copy holds it', async () => {
  memoryKeyValue.refuse((operation, key) => operation === 'set' && key === BACKUP);
  expect(await saveQuotation(quotation('1'))).toBe(true);
  await updateQuotation(quotation('1', { fecha: 'edited' }));
  await changeHistory((history) => [...history, quotation('0')]);
  expect(JSON.parse(texts.get(PLAIN) ?? '')).toEqual([quotation('1', { fecha: 'edited' }), quotation('0')]);
  // Now the plain copy itself refuses, so 2 is not stored and is missing from the last expectation
  // too.
  memoryKeyValue.refuse((operation, key) => operation === 'set' && key === PLAIN);
  expect(await saveQuotation(quotation('2'))).toBe(false);
  memoryKeyValue.refuse(() => false);
  memoryFiles.missing.documents = true;
  expect(await saveQuotation(quotation('3'))).toBe(true);
  expect(storedIds()).toEqual(['3', '1', '0']);
});

test('the synchronisation hears of changed quotations alone', async () => {
  await saveQuotation(quotation('1'));
  await updateQuotationStatus('1', 'aprobado');
  await updateQuotationStatus('unknown', 'aprobado');
  await deleteQuotation('unknown');
  await upsertQuotationFromSync(quotation('2'));
  // A status for an unknown id changes nothing and isn't queued, but a delete is queued even then.
  // The quotation that came from the synchronisation isn't queued either, or it would be sent back
  // again.
  expect(vi.mocked(enqueueSyncOperation).mock.calls.map(([change]) => change)).toEqual([
    { entityType: 'quotation', entityId: '1', operation: 'upsert', payload: quotation('1') },
    { entityType: 'quotation', entityId: '1', operation: 'upsert', payload: quotation('1', { status: 'aprobado' }) },
    { entityType: 'quotation', entityId: 'unknown', operation: 'delete', payload: null },
  ]);
});

test('a quotation of another device takes the photos that this one has of its openings', async () => {
  const opening = (openingId: string, ...photoUris: string[]) => ({ openingId, photoUris }) as OpeningReference;
  // Puts the same references in the four places where a quotation holds them: its pieces, its
  // single reference, its list of references and the pieces of its calculation. The photos have to
  // be exchanged in all four.
  const surveyed = (photo: (id: string) => string[], ...openings: string[]) => {
    const references = openings.map((id) => opening(id, ...photo(id)));
    const piezas = references.map((openingReference) => ({ id: '1', openingReference }));
    return quotation('1', {
      piezas: piezas as Quotation['piezas'],
      openingReference: references[0],
      openingReferences: references,
      calculationSnapshot: piezas.map((pieza) => ({
        pieza,
        cortes: [],
        herrajes: [],
      })) as unknown as Quotation['calculationSnapshot'],
    });
  };
  const mine = (id: string) => (id === 'A' ? ['file:///documents/A.jpg'] : []);
  await persistHistory([quotation('0'), surveyed(mine, 'A')]);
  // The other device lists B before A, so photos have to be matched by openingId and not by
  // position. A gets this device's file, B gets none, and the foreign addresses are dropped.
  await upsertQuotationFromSync(surveyed((id) => [`file:///theirs/${id}.jpg`], 'B', 'A'));
  expect(await loadHistory()).toEqual([quotation('0'), surveyed(mine, 'B', 'A')]);

  await persistHistory([]);
  // With no stored quotation to take photos from, the list of A ends up empty.
  await upsertQuotationFromSync(surveyed((id) => [`file:///theirs/${id}.jpg`], 'A'));
  expect(await loadHistory()).toEqual([surveyed(() => [], 'A')]);
});
