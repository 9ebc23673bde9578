/*
 * Checks which extension a project's photo gets and where its copy lies, using the file store in
 * memory.
 */
import { expect, test } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { extensionFromUri, persistProjectPhoto } from './project-photos';

// The query is cut off before the extension is sought; a single letter is too short to be one, so
// jpg takes its place.
test.each([
  ['file:///cache/a.JPG', 'jpg'],
  ['file:///cache/a.png?size=1.webp', 'png'],
  ['file:///cache/photo', 'jpg'],
  ['file:///cache/a.x', 'jpg'],
])('%s is copied as %s', (uri, extension) => {
  expect(extensionFromUri(uri)).toBe(extension);
});

test('a photo is copied into the folder of its project, whatever the id says', async () => {
  memoryFiles.reset();
  memoryFiles.texts.set('/cache/a.png', 'photo');
  const copy = await persistProjectPhoto('file:///cache/a.png', '../../x');
  // Each of the six characters in "../../" has become a dash, so the id can't lead out of
  // project-media.
  expect(copy).toMatch(/\/documents\/project-media\/------x\/\d+-[a-z0-9]{6}\.png$/);
  expect(memoryFiles.texts.get(copy.replace('file://', ''))).toBe('photo');
  // Only "file:" addresses are copied; another comes back as it was.
  expect(await persistProjectPhoto('content://gallery/7', 'P')).toBe('content://gallery/7');
});
