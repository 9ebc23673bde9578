/*
 * Builds one complete settings record out of a value of unknown shape. Control runs from the
 * national hardware step through the hardware catalogs to one large object literal, in which later
 * entries replace earlier ones: defaults first, then stored fields that pass a type check, then
 * the parts that have a normalizer of their own. Prices are laid over the defaults key by key,
 * while glass prices and laminated combinations replace theirs as a whole.
 */
import { normalizeMeasurementPreferences } from '@/lib/localization/measurement';
import { normalizeRegionalConfig } from '@/lib/localization/region';
import { isAppLanguage } from '@/lib/localization/translator';
import { numberInText } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { recordOf } from '@/lib/records/record-of';
import { readRecord } from '@/lib/records/stored-values';
import { DEFAULT_SETTINGS } from './defaults';
import { normalizeAluminumFinishes } from './finishes';
import { normalizeHardwareTemplates, storedHardware } from './hardware-templates';
import { withNationalHardware } from './national-hardware';
import { normalizeProfessionalSettings } from './professional';
import { normalizeProfileTables } from './profile-prices';
import { HARDWARE_CATALOG_KEYS } from './record-keys';
import { normalizeHardwarePreferences } from './remembered-hardware';
import { migrateSeries1400Hardware, type Series1400Kind } from './series-1400-hardware';
import type { AppSettings, DoorAccessoryPrices, HardwareCatalogKey, HardwareTemplate, LaminatedCombo } from './types';

/**
 * The field names are known but the values are not, so each one has to be checked or handed to a
 * normalizer before it counts as a setting.
 */
type StoredSettings = Partial<Record<keyof AppSettings, unknown>>;

/**
 * Catalogs without an entry here give undefined on lookup and skip the series 1400 migration.
 */
const SERIES_1400_KINDS: Partial<Record<HardwareCatalogKey, Series1400Kind>> = {
  herrajes1400Ventana: 'ventana',
  herrajes1400Puerta: 'puerta',
};

/**
 * A complete settings record from whatever was stored, restored or imported: missing parts come from the defaults,
 * names of earlier versions become today's. The same record comes out when it is run again.
 */
export function normalizeSettingsProfiles(value: unknown): AppSettings {
  // This comes first because everything below, the catalogs included, reads from its result and
  // not from the raw value.
  const stored: StoredSettings = withNationalHardware(readRecord(value));
  // These two are taken out because usableFields lets anything through where the default is an
  // object. Left in, a stored text in place of the list would replace the default; taken out, it
  // is simply not added at the end.
  const { preciosVidrio, laminadoCombos, ...plainFields } = stored;
  // Worked out ahead of the literal because it is needed twice: as fields of the result and,
  // flattened into one list, to normalize the hardware preferences.
  const catalogs = normalizeHardwareCatalogs(stored);
  // The order of the spreads matters. The stored fields still hold the raw form of the nested
  // parts, and only the entries after them put the normalized form in its place.
  return {
    ...DEFAULT_SETTINGS,
    ...usableFields(plainFields),
    language: isAppLanguage(stored.language) ? stored.language : DEFAULT_SETTINGS.language,
    measurementPreferences: normalizeMeasurementPreferences(stored.measurementPreferences),
    regionalConfig: normalizeRegionalConfig(stored.regionalConfig),
    professionalSettings: normalizeProfessionalSettings(stored.professionalSettings),
    aluminumFinishes: normalizeAluminumFinishes(stored.aluminumFinishes),
    doorAccessoryPrices: normalizeDoorAccessoryPrices(stored.doorAccessoryPrices),
    preciosDuelaSencilla: overlayPrices(DEFAULT_SETTINGS.preciosDuelaSencilla, stored.preciosDuelaSencilla),
    preciosDuelaDobleVista: overlayPrices(DEFAULT_SETTINGS.preciosDuelaDobleVista, stored.preciosDuelaDobleVista),
    hardwarePreferences: normalizeHardwarePreferences(stored.hardwarePreferences, Object.values(catalogs).flat()),
    ...normalizeProfileTables(stored),
    ...catalogs,
    ...(isRecord(preciosVidrio) && { preciosVidrio: copyGlassPrices(preciosVidrio) }),
    ...(Array.isArray(laminadoCombos) && { laminadoCombos: copyLaminatedCombos(laminadoCombos) }),
  };
}

/**
 * A Map finds only the settings' own names. On a plain object, a stored field called "constructor"
 * would find an inherited member and be taken for a known one.
 */
const STANDARD_VALUES = new Map<string, unknown>(Object.entries(DEFAULT_SETTINGS));

/** Single values that can't be what they stand for give way to the standard ones. Numbers may be stored as text. */
function usableFields(stored: StoredSettings): Partial<AppSettings> {
  const fields = Object.entries(stored).map(([field, value]) => [
    field,
    usableValue(value, STANDARD_VALUES.get(field)),
  ]);
  return Object.fromEntries(fields);
}

/**
 * Picks between a stored value and its default by the type of the default. With a default of true,
 * a stored false stays, but the text "false" gives way to true.
 */
function usableValue(value: unknown, standard: unknown): unknown {
  // Fields without a default are kept as they are, and nested ones are left to their own
  // normalizers. A default of null also counts as an object here.
  if (standard === undefined || typeof standard === 'object') return value;
  if (typeof standard !== 'number') return typeof value === typeof standard ? value : standard;
  const number = numberInText(value);
  // NaN and the infinities fall back to the default; zero is finite and stays.
  return Number.isFinite(number) ? number : standard;
}

function normalizeHardwareCatalogs(stored: StoredSettings): Record<HardwareCatalogKey, HardwareTemplate[]> {
  return recordOf(HARDWARE_CATALOG_KEYS, (key) => {
    const list = storedHardware(stored[key]);
    const kind = SERIES_1400_KINDS[key];
    // The migration works on the stored list alone, before that list meets the defaults.
    return normalizeHardwareTemplates(DEFAULT_SETTINGS[key], kind ? migrateSeries1400Hardware(list, kind) : list);
  });
}

function normalizeDoorAccessoryPrices(stored: unknown): DoorAccessoryPrices {
  const groups: Partial<Record<keyof DoorAccessoryPrices, unknown>> = readRecord(stored);
  const standard = DEFAULT_SETTINGS.doorAccessoryPrices;
  // Just these three groups come out; another group in the stored record is dropped.
  return {
    solera_lisa: overlayPrices(standard.solera_lisa, groups.solera_lisa),
    adaptador_sombrilla: overlayPrices(standard.adaptador_sombrilla, groups.adaptador_sombrilla),
    jaladera_h: overlayPrices(standard.jaladera_h, groups.jaladera_h),
  };
}

/** Stored prices are taken as they are, also for finishes that the defaults lack. */
function overlayPrices(standard: Record<string, number>, stored: unknown): Record<string, number> {
  // Spreading false adds nothing, so a stored value that is no record leaves the standard prices.
  // For example, { a: 10, b: 20 } under { b: 25, c: 5 } gives { a: 10, b: 25, c: 5 }. The result
  // is a new object, so changing it leaves the defaults alone.
  return { ...standard, ...(isRecord(stored) && (stored as Record<string, number>)) };
}

/** Nothing is filled in: a combination without a price of its own costs what its glass type costs. */
function copyGlassPrices(stored: Record<string, unknown>): Record<string, Record<string, number>> {
  // The empty standard means that a glass type whose prices are no record stays in the list with
  // no prices.
  return Object.fromEntries(
    Object.entries(stored).map(([glassType, prices]) => [glassType, overlayPrices({}, prices)]),
  );
}

function copyLaminatedCombos(stored: unknown[]): LaminatedCombo[] {
  // Entries without a list of layers are dropped, and an empty list stays empty instead of
  // bringing the defaults back. The layer list is copied too, so adding a layer to the result
  // doesn't reach the stored record.
  return stored.filter(isLaminatedCombo).map((combo) => ({ ...combo, capas: [...combo.capas] }));
}

function isLaminatedCombo(combo: unknown): combo is LaminatedCombo {
  // Only the layers are checked, because the copy spreads them and would throw if they were
  // missing.
  return isRecord(combo) && Array.isArray(combo.capas);
}
