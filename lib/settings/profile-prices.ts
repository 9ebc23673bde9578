import { isRecord } from '@/lib/records/is-record';
import { recordOf } from '@/lib/records/record-of';
import { readRecord } from '@/lib/records/stored-values';
import { DEFAULT_SETTINGS } from './defaults';
import { HORIZONTAL_PROFILES_3PULG } from './profiles';
import { PROFILE_PRICE_TABLE_KEYS } from './record-keys';
import type { ProfilePriceTable, ProfilePriceTableKey } from './types';

type PriceRow = ProfilePriceTable[string];

/** Current profile name, then the one under which earlier versions kept its prices. */
type FormerNames = Record<string, string>;

const FORMER_NAMES: Partial<Record<ProfilePriceTableKey, FormerNames>> = {
  perfilesAluminio3pulg: { 'Zoclo 1 vena': 'Zoclo' },
  perfilesPuertaAbatible: { 'Zoclo 1 vena': 'Zoclo' },
  perfilesAluminio2pulg: { 'Zoclo 2 venas': 'Zoclo' },
  perfilesSerie50: { 'Zoclo Lujo': 'Zoclo' },
};

/** All price tables of a stored settings record, complete and under today's profile names. */
export function normalizeProfileTables(
  stored: Partial<Record<ProfilePriceTableKey, unknown>>,
): Record<ProfilePriceTableKey, ProfilePriceTable> {
  const tables = recordOf(PROFILE_PRICE_TABLE_KEYS, (key) =>
    normalizeProfileTable(DEFAULT_SETTINGS[key], stored[key], FORMER_NAMES[key]),
  );

  // Planks have a price list of their own now.
  delete tables.perfilesPuertaAbatible.Duela;

  const shared = normalizeSharedDoorHorizontalPrices(tables.perfilesAluminio3pulg, tables.perfilesPuertaAbatible);
  return { ...tables, perfilesAluminio3pulg: shared.aluminum3Inch, perfilesPuertaAbatible: shared.lightDoor };
}

/** Prices kept under a former name move to the current one, unless that one has prices already. */
export function normalizeProfileTable(
  defaults: ProfilePriceTable,
  stored: unknown,
  formerNames: FormerNames = {},
): ProfilePriceTable {
  const storedRows = new Map(Object.entries(readRecord(stored)).filter(isPriceRow));
  const rows = new Map(storedRows);
  for (const [name, columns] of Object.entries(defaults)) {
    const current = storedRows.get(name);
    const formerName = formerNames[name];
    const former = formerName === undefined ? undefined : storedRows.get(formerName);
    const moves = hasConfiguredPrice(former) && !hasConfiguredPrice(current);
    rows.set(name, { ...columns, ...(moves ? former : current) });
  }
  for (const formerName of Object.values(formerNames)) rows.delete(formerName);
  return Object.fromEntries(rows);
}

/** The 3-inch line and the light swing door use the same three bars, so both show one price for them. */
export function normalizeSharedDoorHorizontalPrices(
  aluminum3Inch: ProfilePriceTable,
  lightDoor: ProfilePriceTable,
): { aluminum3Inch: ProfilePriceTable; lightDoor: ProfilePriceTable } {
  const result = { aluminum3Inch: { ...aluminum3Inch }, lightDoor: { ...lightDoor } };
  for (const name of HORIZONTAL_PROFILES_3PULG) {
    const doorWins = hasConfiguredPrice(lightDoor[name]) && !hasConfiguredPrice(aluminum3Inch[name]);
    const winner = doorWins ? lightDoor[name] : aluminum3Inch[name];
    result.aluminum3Inch[name] = { ...winner };
    result.lightDoor[name] = { ...winner };
  }
  return result;
}

function hasConfiguredPrice(row: PriceRow | undefined): boolean {
  return Object.values(row ?? {}).some((price) => price > 0);
}

function isPriceRow(entry: [string, unknown]): entry is [string, PriceRow] {
  return isRecord(entry[1]);
}
