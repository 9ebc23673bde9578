/*
 * Tests the making of a PDF file from end to end against in-memory files, key-value store, granted
 * folder and printer. The pure naming rules are checked first, then whole runs of generatePdfFile:
 * print, private copy, public copy, announcement, deletion of the printed file. The in-memory
 * platforms are shared by the whole module, so what one run leaves in them decides what the next
 * one sees. They are therefore reset before each test, while several tests change them midway to
 * watch the next document react.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fileStore, memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryGrantedFolder } from '@/lib/platform/granted-folder/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { memoryPrinter } from '@/lib/platform/print/index.memory';
import { PageTooLongError } from '@/lib/platform/print/page-too-long';
import { generatePdfFile, subscribeToPdfExports } from './pdf-file';
import { normalizePdfFileName } from './pdf-file-name';

/**
 * The code under test keeps this key to itself, so it is written out again here. The two must
 * change together, or the test of the forgotten folder would set a key that nobody reads.
 */
const FOLDER_KEY = 'tolvarinesca_orbe_pdf_public_folder_uri';
const DOCUMENTS = 'content://tree/Documents';
const PUBLIC = `${DOCUMENTS}/Cotizaciones%20Orbe`;

// The starting state is a user who grants Documents, a folder that refuses nothing and a printer
// that works. The console is silenced because failed public copies and throwing listeners are
// logged on purpose.
beforeEach(() => {
  memoryFiles.reset();
  memoryKeyValue.texts.clear();
  memoryGrantedFolder.contents.clear();
  memoryGrantedFolder.granted = DOCUMENTS;
  memoryGrantedFolder.refuses = () => false;
  memoryPrinter.error = null;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

// The 110 Chinese letters pass the limit by length, but take three bytes each: 66 make 198 bytes,
// and a 67th would make 201, over the 200 allowed. The emoji takes two code units, so the cut at
// 110 leaves its first half behind the 109 letters, and that half is dropped. A name of dots and
// spaces has nothing left after trimming and gets the default.
test.each([
  ['Cotización: Ana/Beto  2025.PDF', 'Cotización-_Ana-Beto_2025.pdf'],
  ['__Plano__', 'Plano.pdf'],
  [' ... ', 'Cotizacion.pdf'],
  ['a'.repeat(130), `${'a'.repeat(110)}.pdf`],
  ['窗'.repeat(110), `${'窗'.repeat(66)}.pdf`],
  [`${'a'.repeat(109)}😀`, `${'a'.repeat(109)}.pdf`],
])('%s is stored as %s', (requested, stored) => {
  expect(normalizePdfFileName(requested)).toBe(stored);
});

test('documents of one name become files of their own, in both folders, and only they stay', async () => {
  const heard: string[] = [];
  // The listener throws after noting the name. Both documents must still resolve, since the file
  // is already stored when the listeners are told.
  const unsubscribe = subscribeToPdfExports(({ fileName }) => {
    heard.push(fileName);
    throw new Error('listener');
  });
  // Both start before either is stored. Without the queue in saveGeneratedPdf both would find
  // "Torre_#5.pdf" free, and the second would overwrite the first.
  const [first, second] = await Promise.all([generatePdfFile('<p>1', 'Torre #5'), generatePdfFile('<p>2', 'Torre #5')]);
  unsubscribe();

  expect(first).toEqual({
    fileName: 'Torre_#5.pdf',
    uri: 'file:///documents/Cotizaciones%20Orbe/Torre_%235.pdf',
    publicUri: `${PUBLIC}/Torre_%235.pdf`,
    storageKind: 'public',
    locationLabel: 'Almacenamiento del dispositivo / Cotizaciones Orbe',
  });
  // The suffix is the clock in milliseconds, which has thirteen digits.
  expect(second?.fileName).toMatch(/^Torre_#5_\d{13}\.pdf$/);
  expect(heard).toEqual([first?.fileName, second?.fileName]);
  // Only the two private copies are left, so the printed files are gone from the store.
  expect([...memoryFiles.texts.values()]).toEqual(['<p>1', '<p>2']);
  expect(memoryGrantedFolder.contents.get(`${PUBLIC}/Torre_%235.pdf`)).toBe(Buffer.from('<p>1').toString('base64'));
});

test('nobody waits until the printed file is deleted', async () => {
  // A deletion that never settles: if generatePdfFile awaited it, this test would time out.
  vi.spyOn(fileStore, 'delete').mockReturnValue(new Promise(() => {}));
  expect(await generatePdfFile('<p>', 'Uno')).toMatchObject({ fileName: 'Uno.pdf' });
});

test('without a public copy the private one does, and a folder that fails is asked for again', async () => {
  // A refused folder is no error: the document is stored privately, and no folder is remembered.
  memoryGrantedFolder.granted = null;
  const refused = await generatePdfFile('<p>', 'Uno');
  expect(refused).toMatchObject({ storageKind: 'app', locationLabel: expect.stringMatching(/^Documentos de /) });
  expect(refused).not.toHaveProperty('publicUri');

  // A remembered folder is used without asking. Here createFile fails for the plain name and again
  // for the one with the time suffix, so the public copy is given up and the key removed.
  memoryKeyValue.texts.set(FOLDER_KEY, 'content://gone');
  memoryGrantedFolder.refuses = (operation) => operation === 'createFile';
  expect(await generatePdfFile('<p>', 'Dos')).toMatchObject({ fileName: 'Dos.pdf', storageKind: 'app' });

  memoryGrantedFolder.refuses = () => false;
  memoryGrantedFolder.granted = PUBLIC;
  expect(await generatePdfFile('<p>', 'Tres')).toMatchObject({ publicUri: `${PUBLIC}/Tres.pdf` });
  expect(memoryKeyValue.texts.get(FOLDER_KEY)).toBe(PUBLIC);
});

test('a document that cannot be printed or stored is announced to nobody', async () => {
  const listener = vi.fn();
  const unsubscribe = subscribeToPdfExports(listener);
  // Printing succeeds here and storing fails, so the printed file has to be deleted on the way
  // out, which the last line checks. The two later cases fail at the printer, before the missing
  // folder matters.
  memoryFiles.missing.documents = true;
  await expect(generatePdfFile('<p>', 'Uno')).rejects.toThrow('El almacenamiento local no está disponible.');
  memoryPrinter.error = new Error('no paper');
  await expect(generatePdfFile('<p>', 'Uno')).rejects.toThrow('no paper');
  // Only this error is reworded for the user; "no paper" above comes through unchanged.
  memoryPrinter.error = new PageTooLongError('The page has 16000000 characters.');
  await expect(generatePdfFile('<p>', 'Uno')).rejects.toThrow(/demasiadas fotos/);
  unsubscribe();
  expect(listener).not.toHaveBeenCalled();
  expect(memoryFiles.texts.size).toBe(0);
});
