/*
 * Turns the settings of a workshop into contributions, group by group: profiles, glass, panels,
 * hardware and the rest. What may appear is decided by the standard tables and fixed lists, and
 * the workshop's settings are mainly asked for the price. The same functions run on the standard
 * settings to build the catalog, so a change to a name, unit or filter here moves the extracted
 * prices and the known keys together. Profiles keep entries with amount 0, while the other groups
 * drop them. A key may occur twice, and the extraction then keeps the last.
 */
import { sheetPrice } from '@/lib/engine/glass/glass-price';
import { isRecord } from '@/lib/records/is-record';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import { GLASS_THICKNESSES, GLASS_TYPES } from '@/lib/settings/glass';
import { PROFILE_CATEGORIES } from '@/lib/settings/profile-categories';
import type { AppSettings, DoorAccessoryPrices, HardwareCatalogKey, LaminatedCombo } from '@/lib/settings/types';
import { canonicalSegment, contributionOf, hasAmount } from './contribution';
import type { CostReferenceContribution, CostReferenceUnit } from './types';

type Contributions = CostReferenceContribution[];

/** Every price that a workshop may share. What it added itself, under names of its own, stays on the device. */
export const materialPrices = (settings: AppSettings): Contributions => [
  ...profileContributions(settings),
  ...glassContributions(settings),
  ...panelContributions(settings),
  ...hardwareContributions(settings),
  ...additionalContributions(settings),
];

/**
 * Finishes with other ids are filtered out of the profiles, and planks are looked up under these
 * ids alone.
 */
const SYSTEM_FINISH_IDS = DEFAULT_ALUMINUM_FINISHES.map(({ id }) => id);

/** Each profile and finish of the standard tables, also without a price: together they are the profiles of the catalog. */
export const profileContributions = (settings: AppSettings): Contributions =>
  PROFILE_CATEGORIES.flatMap(({ field, costReferenceSeries }) =>
    Object.entries(DEFAULT_SETTINGS[field]).flatMap(([profile, standardPrices]) => {
      // Read as unknown because the workshop's table may lack the profile or hold something else
      // there; such a profile is left out.
      const prices: unknown = settings[field]?.[profile];
      if (!isRecord(prices)) return [];
      const names = [costReferenceSeries, canonicalSegment(profile)];
      // The finishes come from the standard table, not from the workshop's, so one it added is not
      // even looked up. A missing price becomes amount 0 and stays in the list.
      return Object.keys(standardPrices)
        .filter((finish) => SYSTEM_FINISH_IDS.includes(finish))
        .map((finish) => contributionOf('profile', [...names, finish], 'bar_610_cm', prices[finish]));
    }),
  );

const GLASS_PROCESSES = [
  ['esmerilado', 'precioEsmerilado'],
  ['templado', 'precioTemplado'],
  ['insulado', 'precioInsulado'],
] as const;

export function glassContributions(settings: AppSettings): Contributions {
  const panes = GLASS_TYPES.flatMap((type) =>
    GLASS_THICKNESSES.map((thickness) => {
      // The workshop's price for this very thickness goes first. Only null or undefined falls back
      // to the sheet price: an entered 0 stays 0, and the pane is dropped at the end.
      const price = settings.preciosVidrio?.[type]?.[thickness] ?? sheetPrice(type, thickness, settings);
      return contributionOf('glass', [type, `${thickness}mm`], 'm2', price);
    }),
  );
  const processes = GLASS_PROCESSES.map(([name, field]) =>
    contributionOf('glass_process', [name], 'm2', settings[field]),
  );
  // The layers go into the key in their given order, so 4-6 and 6-4 are two materials. Repeated
  // combinations all pass; the last one counts once the extraction maps them by key.
  const laminates = (settings.laminadoCombos ?? [])
    .filter(isStandardLaminate)
    .map(({ capas, precio }) => contributionOf('glass_process', ['laminado', capas.join('-')], 'm2', precio));
  // Run on the standard settings, this filter also decides which panes and processes the catalog
  // lists.
  return [...panes, ...processes, ...laminates].filter(hasAmount);
}

/**
 * The same rule as isStandardLaminatedKey applies to a key: both must change together, or prices
 * are extracted under keys that the catalog rejects.
 */
const isStandardLaminate = ({ capas }: LaminatedCombo): boolean =>
  (capas.length === 2 || capas.length === 3) && capas.every((layer) => GLASS_THICKNESSES.includes(layer));

const PLASTIC_SHEETS = [
  ['70x180cm', 'precioPlastico70x180'],
  ['80x180cm', 'precioPlastico80x180'],
  ['100x180cm', 'precioPlastico100x180'],
  ['120x180cm', 'precioPlastico120x180'],
] as const;

const PLANKS = [
  ['duela_sencilla', 'preciosDuelaSencilla'],
  ['duela_doble_vista', 'preciosDuelaDobleVista'],
] as const;

export function panelContributions(settings: AppSettings): Contributions {
  const sheets = PLASTIC_SHEETS.map(([size, field]) =>
    contributionOf('panel', ['plastico_bano', size], 'sheet', settings[field]),
  );
  // Both plank tables must exist in the settings; a finish missing from them merely gives amount 0
  // and is dropped.
  const planks = PLANKS.flatMap(([plank, field]) =>
    SYSTEM_FINISH_IDS.map((finish) => contributionOf('panel', [plank, finish], 'bar_610_cm', settings[field][finish])),
  );
  return [...sheets, ...planks].filter(hasAmount);
}

/** The hardware list of each line, and the line's name in keys. */
const HARDWARE_FAMILIES: readonly (readonly [HardwareCatalogKey, string])[] = [
  ['herrajes2Pulg', 'nacional_2p'],
  ['herrajes3Pulg', 'nacional_3p'],
  ['herrajes4600', 'serie_4600'],
  ['herrajesBano', 'cancel_bano'],
  ['herrajesPuerta', 'puerta_abatible_ligera'],
  ['herrajes1400Ventana', 'serie_1400_ventana'],
  ['herrajes1400Puerta', 'serie_1400_puerta'],
  ['herrajes3500', 'serie_3500'],
  ['herrajesFijoTubular3500', 'serie_3500_fijo'],
  ['herrajes4000Ventana', 'serie_4000_ventana'],
  ['herrajes4000Puerta', 'serie_4000_puerta'],
  ['herrajes8500', 'serie_8500'],
  ['herrajesSerie50', 'zodedivu_50'],
  ['herrajesSerie80', 'zodedivu_80'],
];

export const hardwareContributions = (settings: AppSettings): Contributions =>
  HARDWARE_FAMILIES.flatMap(([field, family]) => {
    const rows = settings[field];
    // A line without a list contributes nothing.
    if (!Array.isArray(rows)) return [];
    // Names are compared in canonical form, so case, accents and spacing don't matter: " KIT
    // PERIMÉTRAL " meets "kit_perimetral".
    const standardNames = new Set(DEFAULT_SETTINGS[field].map(({ nombre }) => canonicalSegment(nombre)));
    // The rows are the workshop's, in its order. Where two share a canonical name, both come out,
    // and the later price wins in the extraction.
    return rows
      .map(({ nombre, precioDefault }) => ({ name: canonicalSegment(nombre), price: precioDefault }))
      .filter(({ name }) => standardNames.has(name))
      .map(({ name, price }) =>
        contributionOf(isConsumable(name) ? 'consumable' : 'hardware', [family, name], hardwareUnit(name), price),
      );
  }).filter(hasAmount);

/**
 * Written as canonical names hold them, in lower case and without accents. Each word also stands
 * in HARDWARE_UNITS; one added here alone would be sold by the piece.
 */
const CONSUMABLES = ['silicon', 'acrilastic', 'vinil', 'felpa'];

const isConsumable = (name: string): boolean => CONSUMABLES.some((word) => name.includes(word));

/** How hardware is sold, by a word in its name; the first one that it holds decides. */
const HARDWARE_UNITS: readonly (readonly [string, CostReferenceUnit])[] = [
  ['felpa', 'meter'],
  ['vinil', 'kilogram'],
  ['silicon', 'package'],
  ['acrilastic', 'package'],
  ['kit', 'package'],
];

/**
 * The order of the table matters where a name holds two words: "kit_felpa" is measured in meters,
 * not packages. A name with none of them counts as a piece.
 */
const hardwareUnit = (name: string): CostReferenceUnit =>
  HARDWARE_UNITS.find(([word]) => name.includes(word))?.[1] ?? 'piece';

/**
 * One kind of door accessory with the finishes it is offered in, which differ from kind to kind
 * and include some that the kinds list for themselves.
 */
interface AccessoryKind {
  kind: keyof DoorAccessoryPrices;
  finishes: readonly string[];
  unit: CostReferenceUnit;
}

const DOOR_ACCESSORIES: readonly AccessoryKind[] = [
  {
    kind: 'solera_lisa',
    finishes: ['aluminio_brillante', 'negro', 'blanco', 'aluminio_mate', 'oro'],
    unit: 'bar_610_cm',
  },
  {
    kind: 'adaptador_sombrilla',
    finishes: [...SYSTEM_FINISH_IDS, 'oro', 'aluminio_brillante', 'aluminio_mate'],
    unit: 'bar_610_cm',
  },
  { kind: 'jaladera_h', finishes: ['satinado', 'negro', 'oro'], unit: 'piece' },
];

/**
 * The price table of each kind must exist but may be empty: {} gives undefined for each finish,
 * hence amount 0, and the filter removes it.
 */
export function additionalContributions(settings: AppSettings): Contributions {
  const insectScreen = contributionOf('mosquitero', ['estandar'], 'm2', settings.precioMosquiteroM2);
  const accessories = DOOR_ACCESSORIES.flatMap(({ kind, finishes, unit }) =>
    finishes.map((finish) =>
      contributionOf('accessory', [kind, finish], unit, settings.doorAccessoryPrices[kind][finish]),
    ),
  );
  return [insectScreen, ...accessories].filter(hasAmount);
}
