import type { TypedHardwareField } from '@/lib/engine/types';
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
      ...typedFields(line),
    },
  ];
}

export const TYPED_HARDWARE_FIELDS = ['cantidad', 'precio', 'incluido'] as const satisfies TypedHardwareField[];

/** Earlier versions marked what was left as calculated. A line without any mark says nothing of what was typed. */
function typedFields({ typed, asCalculated, pricedAsCalculated }: Record<string, unknown>) {
  if (asCalculated === true) return { typed: [] };
  if (pricedAsCalculated === true) return { typed: TYPED_HARDWARE_FIELDS.filter((field) => field !== 'precio') };
  return Array.isArray(typed) && { typed: TYPED_HARDWARE_FIELDS.filter((field) => typed.includes(field)) };
}

type Catalogs = Record<HardwareCatalogKey, readonly HardwareTemplate[]>;

/**
 * The remembered lists at the catalogs' new prices. Older ones don't say what was typed: an item whose quantity alone was
 * changed would be quoted at the old price for good. A price that was changed for a configuration stays. Gives nothing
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
    return price !== undefined && !line.typed && line.precio === before.get(line.claveTecnica)
      ? { ...line, precio: price }
      : line;
  };
  const lists = Object.entries(hardwarePreferences).map(([piece, lines]) => [piece, lines.map(reprice)]);
  return { hardwarePreferences: Object.fromEntries(lists) };
}

/** By technical key: the catalogs share names. An item without a key is left out. */
function pricesByKey(catalogs: Catalogs): Map<string | undefined, number> {
  const items = HARDWARE_CATALOG_KEYS.flatMap((catalog) => catalogs[catalog]);
  return new Map(items.filter(technicalKey).map((item) => [technicalKey(item), item.precioDefault]));
}
