/*
 * Checks how names become addresses and which addresses count as the app's own. The expectations
 * hold only when the './index' that addresses.ts imports resolves to the memory store, whose
 * folders they name.
 */
import { beforeEach, expect, test } from 'vitest';
import { fileUri, isOwnFile } from './addresses';
import { fileStore, memoryFiles } from './index.memory';

beforeEach(() => memoryFiles.reset());

test('names that an address would cut or merge stay files of their own', async () => {
  const names = ['Torre #5', 'Torre #7', 'Torre ?7', 'Torre%20#5', 'Cancel 100%', 'Niño\uD83D'];
  // All names are written before the first is read, so two that merged would show the later text
  // under the earlier name.
  for (const name of names) await fileStore.writeText(fileUri('file:///documents', name), name);
  for (const name of names) expect(await fileStore.readText(fileUri('file:///documents/', name))).toBe(name);
  expect(memoryFiles.texts.has('/documents/Torre #5')).toBe(true);
});

test.each(['', '.', '..', '../settings.json', 'a/b'])('%j is no file name', (name) => {
  expect(() => fileUri('file:///documents/', name)).toThrow();
});

// Paths are compared after decoding and resolving: "project-media/../logo.jpg" becomes
// "/documents/logo.jpg" and passes, while "%2E%2E/databases/app.db" becomes "/databases/app.db"
// and fails.
test.each([
  ['file:///documents/project-media/foto%201.jpg', true],
  ['file:///documents/project-media/../logo.jpg', true],
  ['file:///cache/foto.jpg', true],
  ['file:///documents/', false],
  ['file:///documents-old/foto.jpg', false],
  ['file:///documents/../databases/app.db', false],
  ['file:///documents/%2E%2E/databases/app.db', false],
  ['file:///documents/..%2Fdatabases%2Fapp.db', false],
  ['file:///documents/%', false],
  ['file://server/documents/foto.jpg', false],
  ['https://example.com/documents/foto.jpg', false],
  ['content://media/documents/foto.jpg', false],
  ['/documents/foto.jpg', false],
])('%s is a file of the app: %s', (uri, own) => {
  expect(isOwnFile(uri)).toBe(own);
});

test("without folders no file is the app's own", () => {
  // A null folder is skipped in the comparison; the cache folder remains but doesn't hold this
  // path.
  memoryFiles.missing.documents = true;
  expect(isOwnFile('file:///documents/foto.jpg')).toBe(false);
});
