import type { HardwareLine } from '@/lib/engine/types';
import { changedFields } from '@/lib/records/changed-fields';
import { normalizeHardwarePreferences } from '@/lib/settings/remembered-hardware';
import type { HardwarePreference } from '@/lib/settings/types';
import { takesSameHardware } from './hardware-configuration';

/** What the settings remember of an edited hardware list. */
export function sanitizeHardwarePreferences(lines: HardwareLine[]): HardwarePreference[] {
  const named = lines.filter(({ nombre }) => nombre.trim() !== '');
  const { edited = [] } = normalizeHardwarePreferences({ edited: named });
  return edited.map(({ manualQuantity, ...line }) => ({ ...line, ...(manualQuantity && { manualQuantity }) }));
}

/** The calculated hardware with the quantities, prices and exclusions that the user last chose for such a piece. */
export function applyHardwarePreferences(calculated: HardwareLine[], stored: HardwareLine[] = []): HardwareLine[] {
  const preferences = sanitizeHardwarePreferences(stored);
  return calculated.map((line, index) => {
    const chosen = sameLineIn(preferences, calculated, index);
    if (!chosen || chosen.asCalculated) return { ...line };
    const precio = chosen.pricedAsCalculated ? line.precio : chosen.precio;
    return { ...line, cantidad: chosen.cantidad, precio, incluido: chosen.incluido };
  });
}

/**
 * The remembered lists with an edited one, which also takes the place of those for other sizes of such a piece. What the
 * user changed in the list that was `shown` is laid over what a new piece would get: an old quotation shows old prices.
 */
export function withEditedHardware(
  remembered: Record<string, HardwarePreference[]>,
  key: string,
  edited: HardwarePreference[],
  { shown, calculated }: { shown: HardwareLine[]; calculated: HardwareLine[] },
): Record<string, HardwarePreference[]> {
  const others = Object.entries(remembered).filter(([other]) => !takesSameHardware(other, key));
  const before = sanitizeHardwarePreferences(shown);
  const ofNewPiece = sanitizeHardwarePreferences(
    applyHardwarePreferences(calculated, rememberedHardware(remembered, key)),
  );
  const marked = edited.map((line, index): HardwarePreference => {
    const changes = changedFields(sameLineIn(before, edited, index) ?? line, line);
    const wish = { ...(sameLineIn(ofNewPiece, edited, index) ?? line), ...changes };
    const standard = sameLineIn(calculated, edited, index);
    if (standard?.precio !== wish.precio) return wish;
    const asCalculated = standard.cantidad === wish.cantidad && (standard.incluido ?? true) === wish.incluido;
    return { ...wish, ...(asCalculated ? { asCalculated } : { pricedAsCalculated: true }) };
  });
  return { ...Object.fromEntries(others), [key]: marked };
}

/** The list that was last remembered for such a piece, of whatever size. */
export function rememberedHardware(
  remembered: Record<string, HardwarePreference[]>,
  key: string,
): HardwarePreference[] | undefined {
  const similar = Object.keys(remembered).findLast((other) => takesSameHardware(other, key));
  return remembered[key] ?? (similar === undefined ? undefined : remembered[similar]);
}

/** What another list has in the place of a line: that with its key, or else with its name. */
function sameLineIn<Line extends HardwareLine>(others: Line[], lines: HardwareLine[], index: number): Line | undefined {
  const line = lines[index];
  const sameName = ({ nombre }: HardwareLine) => nombre === line?.nombre;
  // Lines of one name are told apart by their order.
  const occurrence = lines.slice(0, index).filter(sameName).length;
  const sameKey = line?.claveTecnica && others.findLast(({ claveTecnica }) => claveTecnica === line.claveTecnica);
  return sameKey || others.filter(sameName)[occurrence];
}
