/*
 * Runs `openExternalCatalog` against the in-memory alerts and opener, which record calls instead
 * of reaching the device.
 */
import { afterEach, expect, test } from 'vitest';
import { memoryAlerts } from '@/lib/platform/alert/index.memory';
import { memoryOpener } from '@/lib/platform/open/index.memory';
import { openExternalCatalog } from './open-external-catalog';

// Both records are shared by the module, so they are emptied after each test; setting the length
// clears the opener's array in place.
afterEach(() => {
  memoryAlerts.reset();
  memoryOpener.opened.length = 0;
});

test('a catalogue opens outside the app, and one without an address says that it cannot', async () => {
  const url = 'https://example.com/serie-4600.pdf';
  await openExternalCatalog({ label: 'Abrir catálogo oficial', url });
  expect(memoryOpener.opened).toEqual([url]);
  expect(memoryAlerts.shown).toEqual([]);

  // The list of opened addresses must stay as it was: an empty address may not reach the opener.
  await openExternalCatalog({ label: 'Abrir catálogo oficial', url: '' });
  expect(memoryOpener.opened).toEqual([url]);
  expect(memoryAlerts.shown.map(({ message }) => message)).toEqual([
    'Esta versión no tiene la dirección de este catálogo.',
  ]);
});
