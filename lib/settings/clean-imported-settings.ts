import { amountOrZero, isAmount, numberInText } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { recordOf } from '@/lib/records/record-of';
import { readRecord } from '@/lib/records/stored-values';
import { DEFAULT_SETTINGS } from './defaults';
import { storedHardware } from './hardware-templates';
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
    ...recordOf(HARDWARE_CATALOG_KEYS, () => storedHardware),
    hardwarePreferences: repairRememberedHardware,
    preciosDuelaSencilla: usablePrices,
    preciosDuelaDobleVista: usablePrices,
    doorAccessoryPrices: usablePriceTable,
    preciosVidrio: usablePriceTable,
    laminadoCombos: repairLaminatedCombos,
  }),
);

/**
 * What can be used of a settings record that came in a file. The file may be damaged or made by hand:
 * a field that this leaves out keeps the value that the device has.
 */
export function cleanImportedSettings(value: unknown): Partial<AppSettings> {
  const fields = Object.entries(readRecord(value));
  return Object.fromEntries(
    fields
      .map(([field, content]) => [field, EXPECTED_KINDS.has(field) ? readNumbers(content, field) : content] as const)
      .filter(([field, content]) => isUsable(field, content))
      .map(([field, content]) => [field, REPAIRS.get(field)?.(content) ?? content]),
  );
}

/** Names and the texts of the papers, which may look like numbers: a company can be called "1910". */
const TEXT_FIELD = /^(id|name|nombre|claveTecnica|pdf\w+)$/;

/** Files made by hand or by a spreadsheet hold numbers as text, at any depth. */
function readNumbers(value: unknown, field = ''): unknown {
  if (TEXT_FIELD.test(field)) return value;
  if (Array.isArray(value)) return value.map((entry) => readNumbers(entry));
  if (!isRecord(value)) return numberInText(value);
  return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, readNumbers(entry, name)]));
}

function isUsable(field: string, value: unknown): boolean {
  const expected = EXPECTED_KINDS.get(field);
  if (expected && expected !== kindOf(value)) return false;
  if (expected === 'number' && !isAmount(value)) return false;
  // A price is the cost divided by what the margin leaves of 100 %.
  if (field === 'porcentajeUtilidad' || field === 'porcentajeMinimo') return Number(value) < 100;
  // No file holds the picture of the logo, so each device keeps its own.
  if (field === 'logoUri') return false;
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

/** Here 0 is a price, so a bad one is left out and the standard price holds: planks would be free. */
function usablePrices(prices: unknown) {
  return Object.fromEntries(Object.entries(readRecord(prices)).filter(([, price]) => isAmount(price)));
}

function usablePriceTable(table: unknown) {
  return mapFields(table, usablePrices);
}

/** What is left out of a remembered list is as in the catalog. */
function repairRememberedHardware(lists: unknown) {
  return mapFields(lists, (lines) =>
    (Array.isArray(lines) ? lines : []).filter(
      (line) => isRecord(line) && isAmount(line.cantidad) && isAmount(line.precio),
    ),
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
  const fields = Object.entries(readRecord(value));
  return Object.fromEntries(fields.map(([name, field]) => [name, change(field)]));
}
