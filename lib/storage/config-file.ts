import { isOwnFile } from '@/lib/platform/files/addresses';
import { isRecord } from '@/lib/records/is-record';
import { cleanImportedSettings } from '@/lib/settings/import-settings';
import { APP_TAG, exchangeText } from './exchange-file';
import { changeStoredSettings, readSettings } from './settings-store';

const TYPE = 'configuracion';

/** Rejects when the settings can't be read: a backup of the defaults would be taken for one of the workshop's prices. */
export const exportConfigJson = async (): Promise<string> => exchangeText({ settings: await readSettings() }, TYPE);

/** Lays the fields of a configuration file over the stored settings; those that the file lacks stay as they are. */
export async function importConfigJson(text: string): Promise<{ fieldsImported: number }> {
  const imported = cleanImportedSettings(settingsOf(JSON.parse(text)), isOwnFile);
  const stored = await changeStoredSettings((settings) => ({ ...settings, ...imported }));
  if (!stored) throw new Error('No se pudo guardar la configuración.');
  return { fieldsImported: Object.keys(imported).length };
}

/** An export of the app, or a bare settings record. */
function settingsOf(file: unknown): Record<string, unknown> {
  if (isRecord(file)) {
    if (file.app === APP_TAG && file.type === TYPE && isRecord(file.settings)) return file.settings;
    if ('precioClaro' in file) return file;
  }
  throw new Error(
    'Formato de archivo no reconocido. Asegúrate de seleccionar un archivo de configuración de Tolvarinesca Orbe.',
  );
}
