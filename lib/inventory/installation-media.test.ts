/*
 * Runs the storing of installation photos and signatures against an in-memory file store and
 * checks the addresses that come back. The store is shared by the tests, both its texts and its
 * switch for a missing documents folder, so it is emptied before each one.
 */
import { beforeEach, expect, test } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { persistInstallationPhoto, persistInstallationSignature } from './installation-media';
import { continueStroke, startStroke } from './signature';

const ID = 'installation:work-order:17';
/**
 * The colons of the identifier come out as hyphens in the folder name.
 */
const FOLDER = '/documents/installation-media/installation-work-order-17';

beforeEach(() => memoryFiles.reset());

// An extension counts only with two to five letters or digits right before the end or a question
// mark, and its case is kept. "original" has eight, so that photo falls back to jpg.
test.each([
  ['a.JPEG', 'JPEG'],
  ['a.png?size=2', 'png'],
  ['my.photo', 'photo'],
  ['photo', 'jpg'],
  ['a.original', 'jpg'],
])('%s is copied with the extension %s', async (name, extension) => {
  memoryFiles.texts.set(`/cache/${name.split('?')[0]}`, 'photo');
  // A copy that fails yields its message instead of an address, so the failed match below shows
  // the reason.
  const uri = await persistInstallationPhoto(`file:///cache/${name}`, ID).catch((error: Error) => error.message);
  expect(uri).toMatch(new RegExp(`^file://${FOLDER}/photo-\\d+\\.${extension}$`));
});

test('a photo that is no file of the device keeps its address', async () => {
  expect(await persistInstallationPhoto('content://media/7', ID)).toBe('content://media/7');
  // From here on there is no documents folder, so even a file of the device is not copied.
  memoryFiles.missing.documents = true;
  expect(await persistInstallationPhoto('file:///cache/a.jpg', ID)).toBe('file:///cache/a.jpg');
});

test('a signature is stored as it was drawn, or carried in its address where there are no files', async () => {
  // Coordinates are written with one decimal: 13.46 becomes 13.5, and -0.04 must become 0.0
  // without a minus sign.
  const stroke = continueStroke(startStroke({ x: 12, y: 40.5 }), { x: 13.46, y: -0.04 });
  const uri = await persistInstallationSignature([stroke, 'M 1.0 1.0'], ID);
  const file = uri.replace('file://', '');
  expect(file).toMatch(new RegExp(`^${FOLDER}/signature-\\d+\\.svg$`));
  const path = (d: string) =>
    `<path d="${d}" fill="none" stroke="#111827" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`;
  expect(memoryFiles.texts.get(file)).toBe(
    '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="220" viewBox="0 0 600 220">' +
      `<rect width="600" height="220" fill="white"/>${path('M 12.0 40.5 L 13.5 0.0')}${path('M 1.0 1.0')}</svg>`,
  );

  memoryFiles.missing.documents = true;
  // Percent-encoding matters here, as the # of the stroke colour would otherwise begin the
  // fragment of the address.
  expect(await persistInstallationSignature([stroke], ID)).toMatch(/^data:image\/svg\+xml;utf8,%3Csvg%20xmlns%3D%22/);
  await expect(persistInstallationSignature([], ID)).rejects.toThrow('Dibuja la firma antes de guardarla.');
});
