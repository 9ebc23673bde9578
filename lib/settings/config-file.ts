import { isRecord } from '@/lib/records/is-record';
import { isoNow } from '@/lib/records/iso-now';
import { withNationalHardware } from '@/lib/settings/national-hardware';
import { normalizeSettingsProfiles } from '@/lib/settings/normalize';
import type { AppSettings } from '@/lib/settings/types';
import { APP_TAG } from '@/lib/storage/app-tag';
import { cleanImportedSettings } from './clean-imported-settings';
import { changeStoredSettings, readSettings } from './settings-store';

const TYPE = 'configuracion';

/** The workshop's configuration on its way to another device. */
interface ConfigExport {
  version: 2;
  app: typeof APP_TAG;
  type: typeof TYPE;
  exportDate: string;
  settings: AppSettings;
}

/** Rejects when the settings can't be read: a backup of the defaults would be taken for one of the workshop's prices. */
export async function exportConfigJson(): Promise<string> {
  const settings = await readSettings();
  const file: ConfigExport = { version: 2, app: APP_TAG, type: TYPE, exportDate: isoNow(), settings };
  return JSON.stringify(file, null, 2);
}

/**
 * Lays the fields of a configuration file over the stored settings; those that the file lacks stay as they are. Gives
 * the record that is stored now: reading it again could fail, and answer with an older one.
 */
export async function importConfigJson(text: string): Promise<{ fieldsImported: number; settings: AppSettings }> {
  const { fields, emptied } = settingsOf(readJson(text));
  const imported = cleanImportedSettings(fields);
  const settings = await changeStoredSettings((stored) =>
    normalizeSettingsProfiles({
      ...stored,
      ...emptied,
      // Before it lies on the stored settings, which have all lists.
      ...withNationalHardware(imported),
      // Custom lines aren't in the file: one that is priced in a finish of this device alone couldn't be quoted any more.
      aluminumFinishes: [...(imported.aluminumFinishes ?? []), ...stored.aluminumFinishes],
    }),
  );
  if (!settings) throw new Error('No se pudo guardar la configuración.');
  return { fieldsImported: Object.keys(imported).length, settings };
}

/** Nothing for a text that was cut off, or is no JSON at all. */
function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Settings lack these until a screen writes them: kept from the device, they would go on beside the restored prices. */
const WITHOUT_GLASS_PRICES = { preciosVidrio: {}, laminadoCombos: [] };

/** An export of the app, or a bare settings record; and what the workshop of an export had left empty. */
function settingsOf(file: unknown): { fields: Record<string, unknown>; emptied?: Partial<AppSettings> } {
  if (isRecord(file)) {
    const { settings: fields } = file;
    if (file.app === APP_TAG && file.type === TYPE && isRecord(fields)) {
      const missing = Object.entries(WITHOUT_GLASS_PRICES).filter(([field]) => !(field in fields));
      return { fields, emptied: Object.fromEntries(missing) };
    }
    if ('precioClaro' in file) return { fields: file };
  }
  throw new Error(
    'Formato de archivo no reconocido. Asegúrate de seleccionar un archivo de configuración de Tolvarinesca Orbe.',
  );
}
