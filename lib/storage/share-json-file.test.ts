/*
 * Shares through in-memory files and an in-memory share sheet, so the tests can read back what was
 * handed over.
 */
import { beforeEach, expect, test } from 'vitest';
import { fileStore } from '@/lib/platform/files';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memorySharing } from '@/lib/platform/share/index.memory';
import { shareJsonFile } from './share-json-file';

beforeEach(() => {
  memoryFiles.reset();
  Object.assign(memorySharing, { shared: [], available: true });
});

test('the shared file holds the text, and a device without a share sheet is no success', async () => {
  expect(await shareJsonFile('{"a":1}', 'respaldo.json', 'Exportar')).toBe(true);
  expect(await Promise.all(memorySharing.shared.map(fileStore.readText))).toEqual(['{"a":1}']);

  // Only the sharing is skipped: the text is written before the share sheet is asked for, so the
  // list stays at one.
  memorySharing.available = false;
  expect(await shareJsonFile('{}', 'respaldo.json', 'Exportar')).toBe(false);
  expect(memorySharing.shared).toHaveLength(1);
});
