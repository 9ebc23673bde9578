import { isAmount, numberInText } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import type { HardwareTemplate } from './types';

/** An item of a stored list or a file: what can't be read of it is missing. */
export type StoredHardware = Pick<HardwareTemplate, 'nombre'> & Partial<HardwareTemplate>;

/** Two items with the same key are the same item, however their names are written. */
export function normalizedHardwareName(item: StoredHardware): string {
  return item.nombre.trim().toLocaleLowerCase('es-MX');
}

/** The usable items of a stored list: without a name there is nothing to show or to find again. */
export function storedHardware(stored: unknown): StoredHardware[] | undefined {
  return Array.isArray(stored) ? stored.filter(isHardwareItem).map(withoutBadNumbers) : undefined;
}

/** Here 0 is a price, so a bad one is left out and the catalog's holds: the item would be free. */
function withoutBadNumbers({ cantidadBase, precioDefault, ...item }: StoredHardware): StoredHardware {
  const quantity = numberInText(cantidadBase);
  const price = numberInText(precioDefault);
  return {
    ...item,
    ...(isAmount(quantity) && { cantidadBase: quantity }),
    ...(isAmount(price) && { precioDefault: price }),
  };
}

/** The catalog's items with the values that the workshop gave them, then the items that it added. */
export function normalizeHardwareTemplates(
  defaults: readonly HardwareTemplate[],
  stored: readonly StoredHardware[] | undefined,
): HardwareTemplate[] {
  if (!stored) return defaults.map((item) => ({ ...item }));
  const byTechnicalKey = new Map(stored.filter(technicalKey).map((item) => [technicalKey(item), item]));
  const byName = new Map(stored.map((item) => [normalizedHardwareName(item), item]));

  const catalogItems = defaults.map((item) => ({
    ...item,
    ...(byTechnicalKey.get(item.claveTecnica) ?? byName.get(normalizedHardwareName(item))),
    claveTecnica: item.claveTecnica,
    manualQuantity: false,
  }));

  const catalogKeys = new Set(defaults.map((item) => item.claveTecnica));
  const catalogNames = new Set(defaults.map(normalizedHardwareName));
  const addedItems = [...new Map(stored.map((item) => [addedItemKey(item), item])).values()]
    .filter((item) => !catalogNames.has(normalizedHardwareName(item)) && !catalogKeys.has(technicalKey(item)))
    // What is missing is as in a row that was just added.
    .map((item) => ({ cantidadBase: 1, precioDefault: 0, ...item, manualQuantity: true }));

  return [...catalogItems, ...addedItems];
}

/** A workshop may give two of its rows one name, with a price for each. */
const addedItemKey = (item: StoredHardware) =>
  wasAddedByWorkshop(item) ? technicalKey(item) : normalizedHardwareName(item);

export const wasAddedByWorkshop = (item: StoredHardware): boolean => technicalKey(item)?.startsWith('manual:') ?? false;

function isHardwareItem(item: unknown): item is StoredHardware {
  return isRecord(item) && typeof item.nombre === 'string';
}

/** Absent when the item has none, or one that is no text. */
export function technicalKey(item: StoredHardware): string | undefined {
  return typeof item.claveTecnica === 'string' ? item.claveTecnica.trim() || undefined : undefined;
}
