/*
 * Turns the settings into the standard materials of the stock: profile bars, hardware, glass and
 * planks. Each builder walks its part and passes a name, a category and a source to catalogItem,
 * which derives the id from the source key. Equal ids are then united and the rest is sorted by
 * name. The items carry a blank alias and count as active; mergeSystemCatalog puts the stored
 * values of both over them.
 */
import { compareTexts } from '@/lib/localization/text-order';
import { rememberLast } from '@/lib/records/remember-last';
import { isRecord } from '@/lib/records/is-record';
import { GLASS_THICKNESSES, GLASS_TYPE_LABELS, GLASS_TYPES } from '@/lib/settings/glass';
import { technicalKey } from '@/lib/settings/hardware-templates';
import { PROFILE_CATEGORIES } from '@/lib/settings/profile-categories';
import { COLORES_4, COLORES_8, STANDARD_BAR } from '@/lib/settings/profiles';
import type { AluminumFinish, AppSettings, HardwareTemplate } from '@/lib/settings/types';
import { canonicalHardwareSource, FIXED_WINDOW_HARDWARE } from './hardware-names';
import { inventorySourceKey } from './source-key';
import type { InventoryItem, InventorySource } from './types';

/** The hardware lists of the settings: the family in source keys, the label in names, and where the list stands. */
const HARDWARE_FAMILIES = [
  ['nacional_2', 'Línea Nacional 2 pulgadas', 'herrajes2Pulg'],
  ['nacional_3', 'Línea Nacional 3 pulgadas', 'herrajes3Pulg'],
  ['serie_4600', 'Serie 4600', 'herrajes4600'],
  ['serie_3500', 'Serie 3500', 'herrajes3500'],
  ['fijo_3500', 'Fijo tubular Serie 3500', 'herrajesFijoTubular3500'],
  ['bano', 'Canceles de baño', 'herrajesBano'],
  ['puerta_ligera', 'Puerta abatible ligera', 'herrajesPuerta'],
  ['serie_1400_ventana', 'Serie 1400 Ventana', 'herrajes1400Ventana'],
  ['serie_1400_puerta', 'Serie 1400 Puerta', 'herrajes1400Puerta'],
  ['serie_4000_ventana', 'Serie 4000 Ventana', 'herrajes4000Ventana'],
  ['serie_4000_puerta', 'Serie 4000 Puerta', 'herrajes4000Puerta'],
  ['serie_8500', 'Serie 8500', 'herrajes8500'],
  ['serie_50', 'Zodedivu Serie 50', 'herrajesSerie50'],
  ['serie_80', 'Zodedivu Serie 80', 'herrajesSerie80'],
  [FIXED_WINDOW_HARDWARE, 'Ventana fija', 'herrajesVentanaFija'],
] as const satisfies readonly (readonly [string, string, keyof AppSettings])[];

const PLANKS = [
  ['single', 'Duela sencilla', 'preciosDuelaSencilla'],
  ['double', 'Duela doble vista', 'preciosDuelaDobleVista'],
] as const;

/** The materials that can be quoted with these settings, by name. Built once for each settings record. */
export const buildStandardMaterialCatalog = rememberLast((settings: AppSettings): InventoryItem[] => {
  const finishName = finishNames(settings.aluminumFinishes);
  const items = [
    ...profileItems(settings, finishName),
    ...hardwareItems(settings),
    ...glassItems(),
    ...plankItems(settings, finishName),
  ];
  // What several lists name is one material: it keeps the place of the first and the name of the last.
  const byId = new Map<string, InventoryItem>();
  // Setting a key that a Map already has keeps its place. The rows gathered so far are passed
  // along, so a third list adds to those of the first two.
  for (const item of items) byId.set(item.id, withRowsOf(item, byId.get(item.id)));
  return [...byId.values()].sort((a, b) => compareTexts(a.canonicalName, b.canonicalName));
});

/**
 * Silicone in two lists ends up with the rows of both, the earlier list first. With the rows of
 * the last list alone, a new name there would carry off the stock that the other lists still use.
 */
const withRowsOf = (item: InventoryItem, earlier: InventoryItem | undefined): InventoryItem =>
  item.hardwareRows && earlier?.hardwareRows
    ? { ...item, hardwareRows: [...earlier.hardwareRows, ...item.hardwareRows] }
    : item;

/** Names finishes by their id. One that the settings have lost keeps its id. */
export function finishNames(finishes: readonly AluminumFinish[] | undefined): (finishId: string) => string {
  // Without a list of finishes the map is empty, and each finish goes by its id.
  const names = new Map(finishes?.map(({ id, name }) => [id, name]));
  return (finishId) => names.get(finishId) ?? finishId;
}

type FinishName = ReturnType<typeof finishNames>;

/**
 * One bar for each profile and finish; prices are not read. The source holds the stock category
 * and not the settings field, so tables with the same stock category share their bars.
 */
function profileItems(settings: AppSettings, finishName: FinishName): InventoryItem[] {
  return PROFILE_CATEGORIES.flatMap(({ field, stockCategory, stockLabel }) =>
    entriesOf(settings[field]).flatMap(([profileName, row]) =>
      finishesOf(row).map((finishId) =>
        catalogItem({
          canonicalName: `${profileName} · ${stockLabel} · ${finishName(finishId)}`,
          category: 'profile',
          trackingMode: 'linear_lots',
          defaultLengthCm: STANDARD_BAR,
          source: { kind: 'standard_profile', category: stockCategory, profileName, finishId },
        }),
      ),
    ),
  );
}

/**
 * The 2-inch tables have prices for four finishes, though windows are quoted in all eight: the other bars are bought and
 * stocked as well.
 */
function finishesOf(row: unknown): string[] {
  const priced = Object.keys(isRecord(row) ? row : {});
  // A row with all four finishes gets the eight added, and the Set drops those it had already. A
  // row with only three of the four keeps just these, and finishes beyond the eight stay in either
  // case.
  return COLORES_4.every((finish) => priced.includes(finish)) ? [...new Set([...priced, ...COLORES_8])] : priced;
}

/** Of a damaged price table nothing is known, and it must not cost the rest of the catalog. */
const entriesOf = (table: unknown): [string, unknown][] => (isRecord(table) ? Object.entries(table) : []);

function hardwareItems(settings: AppSettings): InventoryItem[] {
  return HARDWARE_FAMILIES.flatMap(([family, label, field]) => {
    const list: readonly HardwareTemplate[] = settings[field];
    return list.map((row) => {
      const { nombre } = row;
      // Without a key the row list is empty but present. The merge then finds no row in common and
      // can know the material only by its name.
      const key = technicalKey(row);
      const source = canonicalHardwareSource(family, nombre);
      // The last list gives a shared material its name, so a universal one carries no line label:
      // otherwise it would be named after whichever list came last.
      return catalogItem({
        canonicalName: source.family === 'universal' ? `${source.hardwareName} · Universal` : `${nombre} · ${label}`,
        category: 'hardware',
        trackingMode: 'units',
        // Early settings gave two lists rows with the same key.
        hardwareRows: key === undefined ? [] : [`${family}:${key}`],
        source,
      });
    });
  });
}

/**
 * Needs no settings: each glass type comes in each thickness.
 */
function glassItems(): InventoryItem[] {
  return GLASS_TYPES.flatMap((glassType) =>
    GLASS_THICKNESSES.map((thicknessMm) =>
      catalogItem({
        canonicalName: `${GLASS_TYPE_LABELS[glassType]} · ${thicknessMm} mm`,
        category: 'glass',
        trackingMode: 'rectangular_lots',
        source: { kind: 'glass', glassType, thicknessMm },
      }),
    ),
  );
}

function plankItems(settings: AppSettings, finishName: FinishName): InventoryItem[] {
  return PLANKS.flatMap(([presentation, label, field]) =>
    Object.keys(settings[field]).map((finishId) =>
      catalogItem({
        canonicalName: `${label} · ${finishName(finishId)}`,
        category: 'duela',
        trackingMode: 'linear_lots',
        defaultLengthCm: STANDARD_BAR,
        source: { kind: 'duela', presentation, finishId },
      }),
    ),
  );
}

/**
 * The source is required here, because the id and the source key are both made from it.
 */
interface SystemMaterial extends Pick<
  InventoryItem,
  'canonicalName' | 'category' | 'trackingMode' | 'defaultLengthCm' | 'hardwareRows'
> {
  source: InventorySource;
}

function catalogItem({
  canonicalName,
  category,
  trackingMode,
  source,
  defaultLengthCm,
  hardwareRows,
}: SystemMaterial): InventoryItem {
  const sourceKey = inventorySourceKey(source);
  // The id follows from the source alone, as in 'material:duela:double:nogal', so a new label or
  // finish name does not change it. Optional fields are left out when undefined, while an empty
  // row list stays.
  return {
    id: `material:${sourceKey}`,
    canonicalName,
    alias: '',
    category,
    trackingMode,
    source,
    sourceKey,
    ...(defaultLengthCm !== undefined && { defaultLengthCm }),
    ...(hardwareRows && { hardwareRows }),
    active: true,
    system: true,
  };
}
