import { DEFAULT_SETTINGS } from './defaults';
import { storedHardware, technicalKey, type StoredHardware } from './hardware-templates';
import type { AppSettings } from './types';

type Stored = Partial<Record<keyof AppSettings, unknown>>;

/** Early settings have one hardware list for the national line; the windows of 2 and 3 inches take theirs from it. */
export function withNationalHardware(stored: Stored): Stored {
  const national = storedHardware(stored.herrajesNacional);
  if (!national) return stored;
  const listFor = (catalog: 'herrajes2Pulg' | 'herrajes3Pulg') =>
    storedHardware(stored[catalog]) ?? national.map((item) => underKeyOf(catalog, item));
  return { ...stored, herrajes2Pulg: listFor('herrajes2Pulg'), herrajes3Pulg: listFor('herrajes3Pulg') };
}

/** The three catalogs have the same items, each under keys of its own: an item that was renamed is found by its key. */
function underKeyOf(catalog: 'herrajes2Pulg' | 'herrajes3Pulg', item: StoredHardware): StoredHardware {
  const key = technicalKey(item);
  const position = DEFAULT_SETTINGS.herrajesNacional.findIndex(({ claveTecnica }) => claveTecnica === key);
  return { ...item, claveTecnica: DEFAULT_SETTINGS[catalog][position]?.claveTecnica ?? key };
}
