import type { TypedHardwareField } from '@/lib/engine/types';
import { amountOrZero } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { readRecord } from '@/lib/records/stored-values';
import { technicalKey } from './hardware-templates';
import type { HardwarePreference, HardwareTemplate } from './types';

export const TYPED_HARDWARE_FIELDS = ['cantidad', 'precio', 'incluido'] as const satisfies TypedHardwareField[];

/**
 * The hardware lists that the user last saved, by configuration of piece, with what was typed of each line. Older lists
 * don't say it: there all counts as typed but a price that is the catalog's.
 */
export function normalizeHardwarePreferences(
  stored: unknown,
  catalogItems: readonly HardwareTemplate[],
): Record<string, HardwarePreference[]> {
  const hasCatalogPrice = ({ claveTecnica, precio }: HardwarePreference) =>
    claveTecnica !== undefined &&
    catalogItems.some((item) => technicalKey(item) === claveTecnica && item.precioDefault === precio);
  const remembered = (line: unknown) => {
    // Some versions marked what was left as calculated.
    const { asCalculated, pricedAsCalculated } = readRecord(line);
    return toPreference(line).map((preference) => {
      const older = typedInOlderLine(pricedAsCalculated !== true && !hasCatalogPrice(preference));
      return { manualQuantity: false, ...preference, typed: preference.typed ?? (asCalculated === true ? [] : older) };
    });
  };
  const configurations = Object.entries(readRecord(stored));
  return Object.fromEntries(
    configurations.map(([key, lines]) => [key, Array.isArray(lines) ? lines.flatMap(remembered) : []]),
  );
}

/** What counts as typed of a line that doesn't say it. */
export const typedInOlderLine = (isPriceTyped: boolean): TypedHardwareField[] =>
  TYPED_HARDWARE_FIELDS.filter((field) => field !== 'precio' || isPriceTyped);

/** One line as it is remembered; none of a line without a name. */
export function toPreference(line: unknown): HardwarePreference[] {
  if (!isRecord(line) || typeof line.nombre !== 'string') return [];
  const { typed } = line;
  const claveTecnica = typeof line.claveTecnica === 'string' ? line.claveTecnica.trim() : '';
  return [
    {
      nombre: line.nombre,
      cantidad: amountOrZero(line.cantidad),
      precio: amountOrZero(line.precio),
      incluido: line.incluido !== false,
      ...(claveTecnica && { claveTecnica }),
      ...(line.manualQuantity === true && { manualQuantity: true }),
      ...(Array.isArray(typed) && { typed: TYPED_HARDWARE_FIELDS.filter((field) => typed.includes(field)) }),
    },
  ];
}
