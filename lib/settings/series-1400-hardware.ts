import { normalizedHardwareName, technicalKey } from './hardware-templates';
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

/**
 * Carries a stored hardware list of series 1400 to today's item names.
 * An item under its former name gives way to one that has the current name already, unless the workshop had edited it.
 */
export function migrateSeries1400Hardware(
  stored: readonly HardwareTemplate[] | undefined,
  kind: Series1400Kind,
): readonly HardwareTemplate[] | undefined {
  if (!stored) return stored;
  const renames = new Map(SERIES_1400_HARDWARE_RENAMES[kind].map((rename) => [rename.legacyName, rename]));

  // Rows that the user added are filed under themselves: whatever they are called, no catalog item touches them.
  const filed = new Map<string | HardwareTemplate, HardwareTemplate>();
  for (const item of stored) {
    const nombre = item.nombre.trim();
    const nameKey = normalizedHardwareName(item);
    if (isAddedByUser(item)) filed.set(item, item);
    else if (!renames.has(nombre) && !RETIRED_BY_KIND[kind].has(nameKey)) filed.set(nameKey, { ...item, nombre });
  }
  for (const item of stored) {
    const rename = renames.get(item.nombre.trim());
    if (!rename || isAddedByUser(item)) continue;
    const renamed = { ...item, nombre: rename.currentName };
    const nameKey = normalizedHardwareName(renamed);
    if (!filed.has(nameKey) || wasEdited(item, rename)) filed.set(nameKey, renamed);
  }
  return [...filed.values()];
}

function isAddedByUser(item: HardwareTemplate): boolean {
  return technicalKey(item)?.startsWith('manual:') ?? false;
}

function wasEdited(item: HardwareTemplate, rename: HardwareRename): boolean {
  return item.cantidadBase !== rename.cantidadBase || item.precioDefault !== rename.precioDefault;
}
