import { technicalKey } from './hardware-templates';
import { HARDWARE_CATALOG_KEYS } from './record-keys';
import type { AppSettings, HardwareCatalogKey, HardwarePreference, HardwareTemplate } from './types';

type Catalogs = Record<HardwareCatalogKey, readonly HardwareTemplate[]>;

/**
 * The hardware lists remembered for each configuration of piece, at the catalogs' new prices. Such a list holds the
 * price of every item, also when the user only switched one off: the others would be quoted at their old price for good.
 * A price that was changed for that configuration stays. Gives nothing where no price of a catalog changes.
 */
export function withNewPrices(
  { hardwarePreferences, ...latest }: AppSettings,
  saved: Catalogs,
): Partial<Pick<AppSettings, 'hardwarePreferences'>> {
  const before = pricesByKey(latest);
  const changed = new Map(
    [...pricesByKey(saved)].filter(([key, price]) => before.has(key) && before.get(key) !== price),
  );
  if (changed.size === 0) return {};
  const reprice = (line: HardwarePreference): HardwarePreference => {
    const price = changed.get(line.claveTecnica);
    return price !== undefined && line.precio === before.get(line.claveTecnica) ? { ...line, precio: price } : line;
  };
  const lists = Object.entries(hardwarePreferences).map(([piece, lines]) => [piece, lines.map(reprice)]);
  return { hardwarePreferences: Object.fromEntries(lists) };
}

/** By technical key: the catalogs share names. An item without a key is left out. */
function pricesByKey(catalogs: Catalogs): Map<string | undefined, number> {
  const items = HARDWARE_CATALOG_KEYS.flatMap((catalog) => catalogs[catalog]);
  return new Map(items.filter(technicalKey).map((item) => [technicalKey(item), item.precioDefault]));
}
