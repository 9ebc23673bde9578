import { DEFAULT_SETTINGS } from './defaults';
import { normalizedHardwareName, technicalKey, wasAddedByWorkshop, type StoredHardware } from './hardware-templates';
import type { HardwareTemplate } from './types';

export type Series1400Kind = 'ventana' | 'puerta';

interface HardwareRename {
  legacyName: string;
  currentName: string;
  /** What the catalog gave the item under its former name. */
  cantidadBase: number;
  precioDefault: number;
}

const CORNER_BRACKET_RENAMES: readonly HardwareRename[] = [
  { legacyName: 'Escuadras Marco', currentName: 'Escuadras marco', cantidadBase: 4, precioDefault: 8 },
  { legacyName: 'Escuadras Hoja', currentName: 'Escuadras hojas', cantidadBase: 4, precioDefault: 8 },
];

const SERIES_1400_HARDWARE_RENAMES: Record<Series1400Kind, readonly HardwareRename[]> = {
  ventana: [
    ...CORNER_BRACKET_RENAMES,
    { legacyName: 'Bisagra', currentName: 'Bisagra de 2 palas', cantidadBase: 3, precioDefault: 45 },
  ],
  puerta: [
    ...CORNER_BRACKET_RENAMES,
    { legacyName: 'Juego Tapón Pilastra', currentName: 'Juego tapón pilastra', cantidadBase: 1, precioDefault: 35 },
    { legacyName: 'Bisagra', currentName: 'Bisagra de 3 palas', cantidadBase: 3, precioDefault: 45 },
  ],
};

const RETIRED_1400_HARDWARE_NAMES = ['gomas', 'cremona', 'multipunto', 'unión pilastra'];

const RETIRED_BY_KIND: Record<Series1400Kind, ReadonlySet<string>> = {
  ventana: new Set([...RETIRED_1400_HARDWARE_NAMES, 'juego tapón pilastra']),
  puerta: new Set(RETIRED_1400_HARDWARE_NAMES),
};

const CATALOGS: Record<Series1400Kind, readonly HardwareTemplate[]> = {
  ventana: DEFAULT_SETTINGS.herrajes1400Ventana,
  puerta: DEFAULT_SETTINGS.herrajes1400Puerta,
};

/** Carries a stored hardware list of series 1400 to today's item names. */
export function migrateSeries1400Hardware(
  stored: readonly StoredHardware[] | undefined,
  kind: Series1400Kind,
): readonly StoredHardware[] | undefined {
  if (!stored) return stored;
  const namedByWorkshop = stored.filter((item) => isNamedByWorkshop(item, kind));
  const catalogItems = stored.filter((item) => !isNamedByWorkshop(item, kind));
  const items = [...underCurrentNames(catalogItems, kind), ...namedByWorkshop];
  return kind === 'ventana' ? items.map(withHingesAsQuoted) : items;
}

const WINDOW_HINGE = /^bisagra de 2 palas$|:bisagra de 2 palas:/i;

/**
 * Early settings count three hinges for a window. Versions that quoted two whatever the settings said went on storing
 * that three, and nobody asked for the third.
 */
function withHingesAsQuoted(item: StoredHardware): StoredHardware {
  const isHinge = [item.nombre, technicalKey(item) ?? ''].some((text) => WINDOW_HINGE.test(text));
  return isHinge && !item.quantityCounts && item.cantidadBase === 3 ? { ...item, cantidadBase: 2 } : item;
}

/** Rows that the workshop added or renamed: one that it calls "Cremona" is not the retired item of that name. */
function isNamedByWorkshop(item: StoredHardware, kind: Series1400Kind): boolean {
  if (wasAddedByWorkshop(item)) return true;
  const catalogItem = CATALOGS[kind].find(({ claveTecnica }) => claveTecnica === technicalKey(item));
  return catalogItem !== undefined && normalizedHardwareName(catalogItem) !== normalizedHardwareName(item);
}

/** An item under its former name gives way to one that has the current name already, unless the workshop had edited it. */
function underCurrentNames(items: readonly StoredHardware[], kind: Series1400Kind): StoredHardware[] {
  const renames = new Map(SERIES_1400_HARDWARE_RENAMES[kind].map((rename) => [rename.legacyName, rename]));
  const byName = new Map<string, StoredHardware>();
  for (const item of items) {
    const nombre = item.nombre.trim();
    const nameKey = normalizedHardwareName(item);
    if (!renames.has(nombre) && !RETIRED_BY_KIND[kind].has(nameKey)) byName.set(nameKey, { ...item, nombre });
  }
  for (const item of items) {
    const rename = renames.get(item.nombre.trim());
    if (!rename) continue;
    const renamed = { ...item, nombre: rename.currentName };
    const nameKey = normalizedHardwareName(renamed);
    if (!byName.has(nameKey) || wasEdited(item, rename)) byName.set(nameKey, renamed);
  }
  return [...byName.values()];
}

function wasEdited(item: StoredHardware, rename: HardwareRename): boolean {
  return item.cantidadBase !== rename.cantidadBase || item.precioDefault !== rename.precioDefault;
}
