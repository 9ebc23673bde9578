/*
 * Runs the extraction of prices and the material catalog against the standard settings and against
 * small changes to them. The table of changes goes through one helper, which compares both
 * extractions by key, so a case names just the amounts that move. Both sides build their keys with
 * the same code, which is why the tests spell keys out in full: a change in a segment, its order
 * or the unit shows here. Amounts are in hundredths of a peso.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import { extractCostReferenceContributions } from './extract-contributions';
import {
  getCostReferenceMaterialCatalog,
  getCostReferenceMaterialDefinition,
  isCostReferenceMaterialKey,
  isStandardLaminatedKey,
} from './material-catalog';

/** The amounts by key that these settings add to or take from those of the standard settings. */
function changedAmounts(settings: Partial<AppSettings>): Record<string, number | undefined> {
  // A map by key makes the comparison independent of the order of the list.
  const amountsOf = (given: AppSettings) =>
    new Map(extractCostReferenceContributions(given).map(({ materialKey, amountMinor }) => [materialKey, amountMinor]));
  const standard = amountsOf(DEFAULT_SETTINGS);
  const changed = amountsOf({ ...DEFAULT_SETTINGS, ...settings });
  // Keys of both sides, since a change may add a material that the standard settings lack or
  // remove one that they have.
  const keys = [...new Set([...standard.keys(), ...changed.keys()])];
  // A key whose amount is the same on both sides drops out; one that the changed settings no
  // longer give is held as undefined.
  return Object.fromEntries(
    keys.filter((key) => standard.get(key) !== changed.get(key)).map((key) => [key, changed.get(key)]),
  );
}

test('the standard settings give every material with a price, by key', () => {
  const list = extractCostReferenceContributions(DEFAULT_SETTINGS);
  expect(list).toHaveLength(244);
  // The default sort compares code units, as the extraction does with its less-than sign.
  expect(list.map(({ materialKey }) => materialKey)).toEqual(list.map(({ materialKey }) => materialKey).sort());
  expect(list.find(({ materialKey }) => materialKey.startsWith('glass|claro|6mm'))).toEqual({
    materialKey: 'glass|claro|6mm|m2|iva_included',
    materialType: 'glass',
    unit: 'm2',
    amountMinor: 30000,
    currency: 'MXN',
    taxTreatment: 'iva_included',
  });
});

// The region needs country and currency together, so changing either one alone has to empty the
// list.
test.each([{ countryCode: 'US' }, { currencyCode: 'USD' }])(
  'outside Mexico and its pesos nothing counts: %j',
  (region) => {
    const regionalConfig = { ...DEFAULT_SETTINGS.regionalConfig, ...region };
    expect(extractCostReferenceContributions({ ...DEFAULT_SETTINGS, regionalConfig })).toEqual([]);
  },
);

/**
 * Takes pairs of layers and price; the order of the pairs is kept, which the case with a repeated
 * laminate relies on.
 */
const combos = (...laminates: [number[], number][]) => ({
  laminadoCombos: laminates.map(([capas, precio], index) => ({ id: String(index), capas, precio })),
});
const hardware = (nombre: string, precioDefault: number) => [{ nombre, cantidadBase: 1, precioDefault }];
const SCREEN = 'mosquitero|estandar|m2|iva_included';

// Amounts follow from price times 100, rounded: 12.5 gives 1250, while 1.005 becomes
// 100.49999999999999 and so 100. A glass price of 0 is kept by the ?? operator and then dropped as
// no amount, instead of falling back to the price of the type. Of the two 3-3 laminates the later
// one, 510, wins, because it overwrites the same key in the map.
test.each<[string, Partial<AppSettings>, Record<string, number | undefined>]>([
  [
    'profiles of standard names and finishes only',
    {
      perfilesAluminio3pulg: { Riel: { blanco: 12.5, custom_rojo: 9 }, 'Riel propio': { blanco: 9 } },
      perfilesAluminio2pulg: { Riel: { nogal: 9 } },
    },
    { 'profile|nacional_3p|riel|blanco|bar_610_cm|iva_included': 1250 },
  ],
  [
    'a glass price of 0 over that of its type, a missing one not',
    { preciosVidrio: { claro: { 6: 0, 8: 410 } } },
    { 'glass|claro|6mm|m2|iva_included': undefined, 'glass|claro|8mm|m2|iva_included': 41000 },
  ],
  ['half a centavo that the computer keeps as less', { precioMosquiteroM2: 1.005 }, { [SCREEN]: 100 }],
  ['no price beyond ten million', { precioMosquiteroM2: 10_000_000.01 }, { [SCREEN]: undefined }],
  ['no price that is a text', { precioMosquiteroM2: '300' as unknown as number }, { [SCREEN]: undefined }],
  [
    'laminates of two or three usual thicknesses, the last price of each',
    combos([[3, 3], 500], [[6, 4, 6], 900], [[7, 7], 1], [[6], 1], [[3, 3, 3, 3], 1], [[3, 3], 510]),
    {
      'glass_process|laminado|3-3|m2|iva_included': 51000,
      'glass_process|laminado|6-4-6|m2|iva_included': 90000,
    },
  ],
  [
    'hardware under its standard name, however it is written',
    { herrajes4600: [...DEFAULT_SETTINGS.herrajes4600, ...hardware(' KIT PERIMÉTRAL ', 170), ...hardware('Kit', 1)] },
    { 'hardware|serie_4600|kit_perimetral|package|iva_included': 17000 },
  ],
  [
    'door accessories in their own finishes',
    { doorAccessoryPrices: { solera_lisa: { oro: 80, nogal: 1 }, adaptador_sombrilla: {}, jaladera_h: { negro: 95 } } },
    {
      'accessory|solera_lisa|oro|bar_610_cm|iva_included': 8000,
      'accessory|jaladera_h|negro|piece|iva_included': 9500,
    },
  ],
])('%s', (_, settings, expected) => {
  expect(changedAmounts(settings)).toEqual(expected);
});

test('the catalog knows the standard materials, with or without a price, and every usual laminate', () => {
  const catalog = getCostReferenceMaterialCatalog();
  // Far more than the 244 above, because profiles enter the catalog without a price too.
  expect(catalog).toHaveLength(1068);
  expect(catalog.every(({ amountMinor }) => amountMinor === 0)).toBe(true);
  expect(isCostReferenceMaterialKey('profile|nacional_3p|riel|blanco|bar_610_cm|iva_included')).toBe(true);
  // The other groups drop what has no amount, so a handle without a standard price is unknown to
  // the catalog although a workshop's own price for it is extracted.
  expect(getCostReferenceMaterialDefinition('accessory|jaladera_h|negro|piece|iva_included')).toBeNull();
  // Laminates are recognised by the form of their key, whether or not the map lists them.
  expect(getCostReferenceMaterialDefinition('glass_process|laminado|4-6|m2|iva_included')).toMatchObject({
    materialType: 'glass_process',
    unit: 'm2',
  });
});

// Each key breaks one rule: no tax treatment, an unusual thickness, a single layer, the wrong
// type, and a closing bar, which splits off a sixth, empty segment.
test.each([
  'glass_process|laminado|4-6|m2',
  'glass_process|laminado|5-7|m2|iva_included',
  'glass_process|laminado|6|m2|iva_included',
  'glass|laminado|4-6|m2|iva_included',
  'glass_process|laminado|4-6|m2|iva_included|',
])('%s is no laminate', (key) => {
  expect(isStandardLaminatedKey(key)).toBe(false);
});
