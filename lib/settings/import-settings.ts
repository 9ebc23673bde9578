import { amountOrZero, isAmount } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { recordOf } from '@/lib/records/record-of';
import { DEFAULT_SETTINGS } from './defaults';
import { HARDWARE_CATALOG_KEYS, PROFILE_PRICE_TABLE_KEYS } from './record-keys';
import type { AppSettings } from './types';

/** The optional fields have no default, so their kind stands here. */
const EXPECTED_KINDS = new Map(
  Object.entries({ ...DEFAULT_SETTINGS, preciosVidrio: {}, laminadoCombos: [] }).map(([field, value]) => [
    field,
    kindOf(value),
  ]),
);

const REPAIRS = new Map<string, (value: unknown) => unknown>(
  Object.entries({
    ...recordOf(PROFILE_PRICE_TABLE_KEYS, () => repairPriceTable),
    ...recordOf(HARDWARE_CATALOG_KEYS, () => repairHardware),
    preciosDuelaSencilla: repairPrices,
    preciosDuelaDobleVista: repairPrices,
    doorAccessoryPrices: repairPriceTable,
    preciosVidrio: repairGlassPrices,
    laminadoCombos: repairLaminatedCombos,
  }),
);

/**
 * What can be used of a settings record that came in a file. The file may be damaged or made by hand:
 * a field that this leaves out keeps the value that the device has.
 */
export function cleanImportedSettings(value: unknown, isOwnFile: (uri: string) => boolean): Partial<AppSettings> {
  const fields = Object.entries(isRecord(value) ? value : {});
  return Object.fromEntries(
    fields
      .filter(([field, content]) => isUsable(field, content, isOwnFile))
      .map(([field, content]) => [field, REPAIRS.get(field)?.(content) ?? content]),
  );
}

function isUsable(field: string, value: unknown, isOwnFile: (uri: string) => boolean): boolean {
  const expected = EXPECTED_KINDS.get(field);
  if (expected && expected !== kindOf(value)) return false;
  if (expected === 'number' && !isAmount(value)) return false;
  // A price is the cost divided by what the margin leaves of 100 %.
  if (field === 'porcentajeUtilidad' || field === 'porcentajeMinimo') return Number(value) < 100;
  // Documents embed the logo: an address elsewhere would carry a foreign file into them.
  if (field === 'logoUri') return value === '' || isOwnFile(String(value));
  return true;
}

function kindOf(value: unknown): string {
  if (value === null) return 'null';
  return Array.isArray(value) ? 'list' : typeof value;
}

function repairPrices(prices: unknown) {
  return mapFields(prices, amountOrZero);
}

function repairPriceTable(table: unknown) {
  return mapFields(table, repairPrices);
}

function repairHardware(items: unknown) {
  const records = Array.isArray(items) ? items.filter(isRecord) : [];
  return records.map((item) => ({
    ...item,
    cantidadBase: amountOrZero(item.cantidadBase),
    precioDefault: amountOrZero(item.precioDefault),
  }));
}

/** Here 0 is a price, so a bad one is left out: the glass then costs what its type costs. */
function repairGlassPrices(table: unknown) {
  return mapFields(table, (prices) =>
    Object.fromEntries(Object.entries(isRecord(prices) ? prices : {}).filter(([, price]) => isAmount(price))),
  );
}

function repairLaminatedCombos(combos: unknown) {
  const records = Array.isArray(combos) ? combos.filter(isRecord) : [];
  return records.filter(
    ({ id, capas, precio }) =>
      typeof id === 'string' && Array.isArray(capas) && capas.every(isAmount) && isAmount(precio),
  );
}

function mapFields<T>(value: unknown, change: (field: unknown) => T): Record<string, T> {
  const fields = Object.entries(isRecord(value) ? value : {});
  return Object.fromEntries(fields.map(([name, field]) => [name, change(field)]));
}
