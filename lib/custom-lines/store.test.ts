/*
 * Runs the store of custom lines against storage that is held in memory. A test plants raw texts
 * under the storage keys or in the backup file, calls the store's exported functions, and then
 * compares what they return, what the copies hold and which keys were written. Covered are the
 * choice between the copies and their mending, the queue that saves share, the takeover of an
 * early list, and storage that refuses to read or write. The memory stores are shared by the
 * tests, so they are emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { fixtureLine } from './line-fixture';
import {
  createCustomLineDraftV2,
  customLinesSettled,
  deleteCustomLineDefinitionV2,
  loadCustomLineDefinitionV2,
  loadCustomLinesEnvelopeV2,
  saveCustomLineCosts,
  saveCustomLineDefinitionV2,
} from './store';
import type { CustomLineDefinitionV2, CustomLinesEnvelopeV2 } from './types';
import { createDefaultCustomLine } from './v1/defaults';

const PRIMARY = '@tolvarinesca_custom_lines_v2';
const BACKUP = '@tolvarinesca_custom_lines_backup_v2';
const DAMAGED = '@tolvarinesca_custom_lines_v2_damaged';
const LEGACY = '@tolvarinesca_custom_lines';
const FILE = '/documents/tolvarinesca_custom_lines_backup_v2.json';
/**
 * Taken once for the whole file, so a reset has to empty these objects in place. Texts planted
 * directly through `texts` don't show up in `writes`.
 */
const { texts, writes } = memoryKeyValue;

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

/** As the store writes it, so that nothing is left to put in order. */
const inOrder: CustomLineDefinitionV2 = fixtureLine({ gridTemplates: [], gridUsages: [] });

/**
 * The day must be a single digit, since the zero before it is fixed. Results are compared as text
 * too, so the keys stand in the order in which the store writes them.
 */
const envelopeText = (storageRevision: number, day: number, name: string): string =>
  JSON.stringify({
    schemaVersion: 2,
    storageRevision,
    updatedAt: `2026-01-0${day}T00:00:00.000Z`,
    lines: [{ ...inOrder, name }],
  } satisfies CustomLinesEnvelopeV2);

/**
 * The file has to be looked at here, because `writes` lists only keys of the key-value store.
 */
const copies = () => [texts.get(PRIMARY), texts.get(BACKUP), memoryFiles.texts.get(FILE)];

const [older, newer] = [envelopeText(4, 1, 'older'), envelopeText(5, 1, 'newer')];
/**
 * Revision 9 would beat all other copies if this one counted. The text still parses as JSON; only
 * the quantity of 0.5 rules it out.
 */
const broken = envelopeText(9, 9, 'broken').replace('"quantity":2', '"quantity":0.5');

// The three texts are those of the primary copy, the backup key and the file. In the third row the
// backup differs in name only and the file is missing, yet nothing is written.
test.each<[string, (string | undefined)[], string, boolean]>([
  ['the higher revision', [older, newer, older], newer, true],
  ['of equal ones, the later', [newer, newer, envelopeText(5, 2, 'later')], envelopeText(5, 2, 'later'), true],
  ['of equal ones, the primary', [newer, envelopeText(5, 1, 'backup'), undefined], newer, false],
  ['no copy with a damaged line', [broken, older, '{'], older, true],
])('of the copies counts %s, and the others follow it', async (_name, [primary, backup, file], expected, mends) => {
  if (primary) texts.set(PRIMARY, primary);
  if (backup) texts.set(BACKUP, backup);
  if (file) memoryFiles.texts.set(FILE, file);
  expect(await loadCustomLinesEnvelopeV2()).toEqual(JSON.parse(expected));
  expect(writes).toEqual(mends ? [PRIMARY, BACKUP] : []);
  if (mends) expect(copies()).toEqual([expected, expected, expected]);
});

test('lines of an earlier app are put in order once', async () => {
  const text = JSON.stringify({ ...JSON.parse(newer), lines: [fixtureLine()] });
  texts.set(PRIMARY, text);
  const { lines } = await loadCustomLinesEnvelopeV2();
  expect(lines[0]?.variants?.[0]).toMatchObject({ gridTemplates: [], gridUsages: [] });
  expect(await loadCustomLineDefinitionV2('line')).toEqual(lines[0]);
  // The second load adds no writes: the first one has already stored the lines in their new order.
  expect(writes).toEqual([PRIMARY, BACKUP]);
});

test('a load that mends the copies waits for a save under way', async () => {
  texts.set(PRIMARY, older);
  texts.set(BACKUP, newer);
  // Deliberately not awaited. The load finds copies to mend while the save is queued; it must read
  // again when its turn comes, or it would write "newer" over the saved line.
  const loading = loadCustomLinesEnvelopeV2();
  const saving = saveCustomLineDefinitionV2({ ...inOrder, name: 'saved' });
  await Promise.all([loading, saving]);
  expect(await loadCustomLineDefinitionV2('line')).toMatchObject({ name: 'saved' });
  expect(new Set(copies()).size).toBe(1);
});

test('what is loaded once the saves have settled is what they stored', async () => {
  const saving = saveCustomLineDefinitionV2({ ...inOrder, name: 'saved' });
  await customLinesSettled();
  expect(await loadCustomLineDefinitionV2('line')).toMatchObject({ name: 'saved' });
  await saving;
});

test('a save counts the revision of a line by its content, that of the store by its writes', async () => {
  // The store's revision goes 1, 2, 3, 4: a new line, an unchanged save, a changed one, and a
  // deletion that finds nothing. The line's own revision goes 1, 1, 2.
  const first = await saveCustomLineDefinitionV2(inOrder, '2026-02-01T00:00:00.000Z');
  expect(first).toMatchObject({ revision: 1, updatedAt: '2026-02-01T00:00:00.000Z' });
  expect(await saveCustomLineDefinitionV2(first, '2026-02-02T00:00:00.000Z')).toEqual(first);
  // The caller's creation date is ignored; the stored one is kept.
  const changed = { ...first, name: 'Otra', createdAt: '2020-01-01T00:00:00.000Z' };
  expect(await saveCustomLineDefinitionV2(changed, '2026-02-03T00:00:00.000Z')).toMatchObject({
    revision: 2,
    createdAt: first.createdAt,
    updatedAt: '2026-02-03T00:00:00.000Z',
  });
  await deleteCustomLineDefinitionV2('gone');
  expect(await loadCustomLinesEnvelopeV2()).toMatchObject({ storageRevision: 4, lines: [{ name: 'Otra' }] });
});

test('saved costs leave alone what another tab has changed in the line', async () => {
  const [frame, ...others] = inOrder.profiles;
  if (!frame) throw new Error('the fixture lacks its frame');
  const priced = { ...frame, finishPrices: [{ finishId: 'natural', pricePerBar: 950 }] };
  await saveCustomLineDefinitionV2({ ...inOrder, name: 'Elsewhere' });
  // The line passed here still has the old name. It would be stored whole only if the line had
  // been deleted meanwhile; otherwise just the second argument is put into the stored one.
  const saved = await saveCustomLineCosts(
    { ...inOrder, profiles: [priced, ...others] },
    { profiles: [priced], hardware: [] },
  );
  expect(saved).toMatchObject({ name: 'Elsewhere', profiles: [priced, ...others] });
  expect(await loadCustomLineDefinitionV2('line')).toEqual(saved);
});

test('saves that are started together are all kept, and one that fails stops none', async () => {
  const results = await Promise.allSettled([
    saveCustomLineDefinitionV2({ ...inOrder, id: 'a' }),
    saveCustomLineDefinitionV2({ ...inOrder, id: ' ' }),
    saveCustomLineDefinitionV2({ ...inOrder, id: 'b' }),
  ]);
  expect(results.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  const { storageRevision, lines } = await loadCustomLinesEnvelopeV2();
  // The failed save leaves no gap: "a" is written as revision 1 and "b" as 2.
  expect([storageRevision, lines.map(({ id }) => id)]).toEqual([2, ['a', 'b']]);
});

test('there is room for ten lines', async () => {
  for (let count = 0; count < 10; count += 1) await createCustomLineDraftV2();
  const before = copies();
  await expect(createCustomLineDraftV2()).rejects.toThrow('Sólo pueden guardarse 10 Líneas Personalizadas.');
  // The limit is checked before anything is written, so the eleventh draft leaves the copies as
  // they were.
  expect(copies()).toEqual(before);
});

test('the list of an early version is taken over once, with its halves rounded up', async () => {
  const line = createDefaultCustomLine(0);
  line.herrajes = line.herrajes.slice(0, 1).map((item) => ({ ...item, cantidadBase: 1.5 }));
  // Twelve entries, of which the first ten are kept.
  const list = JSON.stringify([line, ...Array.from({ length: 11 }, (_, index) => createDefaultCustomLine(index))]);
  texts.set(LEGACY, list);
  const { storageRevision, lines } = await loadCustomLinesEnvelopeV2();
  expect([storageRevision, lines.length, lines[0]?.hardware[0]?.baseQuantity]).toEqual([1, 10, 2]);
  expect(lines[0]?.review.issues.at(-1)).toMatchObject({ code: 'INVALID_LEGACY_VALUE', path: line.herrajes[0]?.id });
  expect(texts.get(LEGACY)).toBe(list);
  // Emptying the early list changes nothing now, because it is read only while no V2 copy counts.
  texts.set(LEGACY, '[]');
  expect((await loadCustomLinesEnvelopeV2()).lines).toHaveLength(10);
});

test.each([
  ['{', 'La definición legacy de Líneas Personalizadas está dañada y no existe una copia V2 recuperable.'],
  ['{}', 'La definición legacy no contiene una lista válida de Líneas Personalizadas.'],
])('an early list that reads %s says so, until there is a new line', async (text, message) => {
  texts.set(LEGACY, text);
  texts.set(PRIMARY, broken);
  await expect(loadCustomLinesEnvelopeV2()).rejects.toMatchObject({ name: 'CustomLinesStorageError', message });
  // No line could ever be made otherwise.
  await createCustomLineDraftV2();
  expect((await loadCustomLinesEnvelopeV2()).lines).toHaveLength(1);
  expect([texts.get(LEGACY), texts.get(DAMAGED)]).toEqual([text, broken]);
});

test('damaged lines are set aside before new ones take their place', async () => {
  texts.set(PRIMARY, broken);
  expect((await loadCustomLinesEnvelopeV2()).lines).toEqual([]);
  // Loading alone doesn't touch the damaged text; the first change copies it to its own key before
  // overwriting the primary one.
  expect(writes).toEqual([]);
  await createCustomLineDraftV2();
  expect(texts.get(DAMAGED)).toBe(broken);
});

test('lines that can not be read are not replaced', async () => {
  texts.set(PRIMARY, newer);
  texts.set(LEGACY, JSON.stringify([createDefaultCustomLine(0)]));
  memoryKeyValue.refuse((operation, key) => operation === 'get' && key === PRIMARY);
  expect((await loadCustomLinesEnvelopeV2()).lines).toHaveLength(1);
  await expect(createCustomLineDraftV2()).rejects.toThrow('No se pudieron leer las Líneas Personalizadas.');
  // An older copy answers for now; the primary one may be back at the next start.
  texts.set(BACKUP, older);
  expect((await loadCustomLinesEnvelopeV2()).lines[0]?.name).toBe('older');
  // Mending from the older copy would overwrite revision 5, which is still there under the primary
  // key.
  expect(writes).toEqual([]);
});

test('a backup file that holds the only lines is not replaced when it can not be read', async () => {
  memoryFiles.texts.set(FILE, newer);
  memoryFiles.refuse((operation) => operation === 'readText');
  await expect(createCustomLineDraftV2()).rejects.toThrow('No se pudieron leer las Líneas Personalizadas.');
  memoryFiles.refuse(() => false);
  await createCustomLineDraftV2();
  // The line from the file and the new draft. Had the first attempt gone through, only a draft
  // would be left.
  expect((await loadCustomLinesEnvelopeV2()).lines).toHaveLength(2);
});

test('on a full device the lines are there all the same, and are mended once there is room', async () => {
  texts.set(PRIMARY, older);
  texts.set(BACKUP, newer);
  memoryKeyValue.refuse((operation) => operation === 'set');
  expect(await loadCustomLinesEnvelopeV2()).toEqual(JSON.parse(newer));
  memoryKeyValue.refuse(() => false);
  await loadCustomLinesEnvelopeV2();
  expect(copies()).toEqual([newer, newer, newer]);
});

test.each([BACKUP, FILE])('a line is stored though %s can not be written', async (backup) => {
  // In the row for the file no key matches, so each row blocks exactly one backup.
  memoryKeyValue.refuse((operation, key) => operation === 'set' && key === backup);
  memoryFiles.refuse((operation) => operation === 'writeText' && backup === FILE);
  await createCustomLineDraftV2();
  expect((await loadCustomLinesEnvelopeV2()).lines).toHaveLength(1);
});
