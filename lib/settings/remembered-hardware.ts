import { amountOrZero } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { readRecord } from '@/lib/records/stored-values';
import { technicalKey } from './hardware-templates';
import { HARDWARE_CATALOG_KEYS } from './record-keys';
import type { AppSettings, HardwareCatalogKey, HardwarePreference, HardwareTemplate } from './types';

/** The hardware lists that the user last saved, by configuration of piece. */
export function normalizeHardwarePreferences(stored: unknown): Record<string, HardwarePreference[]> {
  const configurations = Object.entries(readRecord(stored));
  return Object.fromEntries(
    configurations.map(([key, lines]) => [key, Array.isArray(lines) ? lines.flatMap(toPreference) : []]),
  );
}

function toPreference(line: unknown): HardwarePreference[] {
  if (!isRecord(line) || typeof line.nombre !== 'string') return [];
  const claveTecnica = typeof line.claveTecnica === 'string' ? line.claveTecnica.trim() : '';
  return [
    {
      nombre: line.nombre,
      cantidad: amountOrZero(line.cantidad),
      precio: amountOrZero(line.precio),
      incluido: line.incluido !== false,
      ...(claveTecnica && { claveTecnica }),
      manualQuantity: line.manualQuantity === true,
      ...(line.asCalculated === true && { asCalculated: true }),
      ...(line.pricedAsCalculated === true && { pricedAsCalculated: true }),
    },
  ];
}

type Catalogs = Record<HardwareCatalogKey, readonly HardwareTemplate[]>;

/**
 * The remembered lists at the catalogs' new prices. An item whose quantity alone was changed is remembered with its price
 * as well, and would be quoted at the old one for good. A price that was changed for a configuration stays. Gives nothing
 * where no price of a catalog changes.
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
