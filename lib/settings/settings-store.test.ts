/*
 * Runs the settings store against key-value and file stores held in memory, where a test can plant
 * a damaged text or make calls fail. Saving writes three copies; the tests then spoil some of them
 * and check which one reading and loading fall back on. Both stores are shared by the tests, so
 * each test starts from a reset.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { normalizeSettingsProfiles } from '@/lib/settings/normalize';
import { loadSettings, readSettings, saveSettings } from './settings-store';

const PLAIN = '@tolvarinesca_settings';
const BACKUP = '@tolvarinesca_settings_backup_v1';
const FILE = '/documents/tolvarinesca_settings_backup_v1.json';
const { texts, writes } = memoryKeyValue;

beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

test('without stored settings the defaults are given and not stored', async () => {
  const defaults = normalizeSettingsProfiles(DEFAULT_SETTINGS);
  expect([await readSettings(), await loadSettings()]).toEqual([defaults, defaults]);
  expect(writes).toEqual([]);
});

test('settings are stored complete, and a lost copy comes back from the backup in all three places', async () => {
  expect(await saveSettings({ precioClaro: 321 })).toBe(true);
  expect(JSON.parse(texts.get(PLAIN) ?? '')).toEqual(normalizeSettingsProfiles({ precioClaro: 321 }));
  const { version, settings } = JSON.parse(memoryFiles.texts.get(FILE) ?? '');
  expect([version, settings.precioClaro]).toEqual([1, 321]);

  // An array is valid JSON but no record, so with the backup key gone only the file still holds
  // 321; loading then saves it back to all three places.
  texts.set(PLAIN, '[]');
  texts.delete(BACKUP);
  expect((await loadSettings()).precioClaro).toBe(321);
  expect(JSON.parse(texts.get(PLAIN) ?? '').precioClaro).toBe(321);
  expect(texts.get(BACKUP)).toBe(memoryFiles.texts.get(FILE));
});

test('settings that can not be read are told apart from none', async () => {
  await saveSettings({ precioClaro: 321 });
  // Only the plain copy fails to read: `readSettings` passes the failure on, while `loadSettings`
  // turns to the backups.
  memoryKeyValue.refuse((operation, key) => operation === 'get' && key === PLAIN);
  await expect(readSettings()).rejects.toThrow('refuses');
  expect((await loadSettings()).precioClaro).toBe(321);
  memoryKeyValue.refuse(() => true);
  expect(await saveSettings({ precioClaro: 1 })).toBe(false);
});
