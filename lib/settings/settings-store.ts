import { isRecord } from '@/lib/records/is-record';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { normalizeSettingsProfiles } from '@/lib/settings/normalize';
import type { AppSettings } from '@/lib/settings/types';
import { recordCopies } from '@/lib/storage/record-copies';
import { serialChain } from '@/lib/storage/serial-chain';

/** Stored by any version of the app, so any field may be missing. */
type StoredSettings = Partial<AppSettings>;

const copies = recordCopies<StoredSettings>({
  name: 'settings',
  key: '@tolvarinesca_settings',
  backupKey: '@tolvarinesca_settings_backup_v1',
  backupFile: 'tolvarinesca_settings_backup_v1.json',
  version: 1,
  field: 'settings',
  isValid: (value): value is StoredSettings => isRecord(value),
});

const inTurn = serialChain('@tolvarinesca_settings');

/** The stored settings, or the defaults when nothing is stored. Rejects when they can't be read. */
export const readSettings = (): Promise<AppSettings> => inTurn(read);

/** Settings to work with, whatever happens: after a failed read those of the newest backup, else the defaults. */
export const loadSettings = (): Promise<AppSettings> => inTurn(async () => complete(await copies.load(save)));

/** Answers whether the record was stored. Never fails. */
export const saveSettings = (settings: StoredSettings): Promise<boolean> => inTurn(() => save(settings));

/**
 * Changes the stored settings in one step, so that no other save comes between reading and writing: another tab of the
 * browser may have changed them. Gives the changed record, or null when it wasn't stored; rejects when the settings
 * can't be read.
 */
export const changeStoredSettings = (change: (stored: AppSettings) => AppSettings): Promise<AppSettings | null> =>
  inTurn(async () => {
    const changed = change(await read());
    return (await save(changed)) ? changed : null;
  });

const read = async (): Promise<AppSettings> => complete((await copies.read())?.record ?? null);

const complete = (stored: StoredSettings | null): AppSettings => normalizeSettingsProfiles(stored ?? DEFAULT_SETTINGS);

async function save(settings: StoredSettings): Promise<boolean> {
  let stored = false;
  try {
    const text = await copies.writePlain(normalizeSettingsProfiles(settings));
    stored = true;
    await copies.writeBackups(text);
  } catch (error) {
    console.error('Error saving settings:', error);
  }
  return stored;
}
