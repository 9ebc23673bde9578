/*
 * Keeps the sizes from which leftovers are stored, and treats bad values in two ways. An update
 * with a minimum that is not positive is refused as a whole, while stored settings are repaired
 * one minimum at a time.
 */
import { isoNow } from '@/lib/records/iso-now';
import { recordOf } from '@/lib/records/record-of';
import { readRecord } from '@/lib/records/stored-values';
import { isPositive } from './positive-number';
import type { InventorySettings, InventoryState } from './types';

export const DEFAULT_INVENTORY_SETTINGS: Readonly<InventorySettings> = {
  minimumAluminumRemnantCm: 30,
  minimumGlassRemnantWidthCm: 20,
  minimumGlassRemnantHeightCm: 20,
};

/**
 * A minimum left out here would be neither checked nor compared.
 */
const MINIMUMS = [
  'minimumAluminumRemnantCm',
  'minimumGlassRemnantWidthCm',
  'minimumGlassRemnantHeightCm',
] as const satisfies readonly (keyof InventorySettings)[];

/** Says from which sizes on leftovers are kept. */
export function updateInventorySettings(
  state: InventoryState,
  settings: InventorySettings,
  updatedAt: string = isoNow(),
): InventoryState {
  if (!MINIMUMS.every((minimum) => isPositive(settings[minimum]))) {
    throw new Error('Los mínimos reutilizables deben ser mayores que cero.');
  }
  // Unchanged values give back the same state object, with its old date.
  if (MINIMUMS.every((minimum) => settings[minimum] === state.settings[minimum])) return state;
  return { ...state, updatedAt, settings: { ...settings } };
}

/** Of stored settings each minimum that is no length becomes its default. */
export function normalizeInventorySettings(value: unknown): InventorySettings {
  const stored = readRecord(value);
  return recordOf(MINIMUMS, (minimum) => {
    const length = stored[minimum];
    // Stored 0, -5 or the text "30" gives way to the default.
    return typeof length === 'number' && length > 0 ? length : DEFAULT_INVENTORY_SETTINGS[minimum];
  });
}
