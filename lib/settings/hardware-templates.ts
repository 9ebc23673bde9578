import { isRecord } from '@/lib/records/is-record';
import type { HardwareTemplate } from './types';

/** Two items with the same key are the same item, however their names are written. */
export function normalizedHardwareName(item: HardwareTemplate): string {
  return item.nombre.trim().toLocaleLowerCase('es-MX');
}

/** The usable items of a stored list: without a name there is nothing to show or to find again. */
export function storedHardware(stored: unknown): HardwareTemplate[] | undefined {
  return Array.isArray(stored) ? stored.filter(isHardwareItem) : undefined;
}

/** The catalog's items with the values that the workshop gave them, then the items that it added. */
export function normalizeHardwareTemplates(
  defaults: readonly HardwareTemplate[],
  stored: readonly HardwareTemplate[] | undefined,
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
  const addedItems = [...byName]
    .filter(([name, item]) => !catalogNames.has(name) && !catalogKeys.has(technicalKey(item)))
    .map(([, item]) => ({ ...item, manualQuantity: true }));

  return [...catalogItems, ...addedItems];
}

function isHardwareItem(item: unknown): item is HardwareTemplate {
  return isRecord(item) && typeof item.nombre === 'string';
}

/** Absent when the item has none, or one that is no text. */
export function technicalKey(item: HardwareTemplate): string | undefined {
  return typeof item.claveTecnica === 'string' ? item.claveTecnica.trim() || undefined : undefined;
}
