import type { HardwareLine } from '@/lib/engine/types';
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
    return chosen && !chosen.asCalculated
      ? { ...line, cantidad: chosen.cantidad, precio: chosen.precio, incluido: chosen.incluido }
      : { ...line };
  });
}

/**
 * The remembered lists with an edited one, which also takes the place of those for other sizes of such a piece. `shown`
 * is what the user began with: that of an old quotation has old prices, and what wasn't touched of it is nobody's wish.
 */
export function withEditedHardware(
  remembered: Record<string, HardwarePreference[]>,
  key: string,
  edited: HardwarePreference[],
  { shown, calculated }: { shown: HardwareLine[]; calculated: HardwareLine[] },
): Record<string, HardwarePreference[]> {
  const others = Object.entries(remembered).filter(([other]) => !takesSameHardware(other, key));
  const wished = rememberedHardware(remembered, key) ?? [];
  const marked = edited.map((line, index): HardwarePreference => {
    const untouched = isSameChoice(line, sameLineIn(shown, edited, index));
    const wish = untouched ? (sameLineIn(wished, edited, index) ?? { ...line, asCalculated: true }) : line;
    return isSameChoice(wish, sameLineIn(calculated, edited, index)) ? { ...wish, asCalculated: true } : wish;
  });
  return { ...Object.fromEntries(others), [key]: marked };
}

const isSameChoice = (line: HardwareLine, other?: HardwareLine): boolean =>
  other?.cantidad === line.cantidad &&
  other.precio === line.precio &&
  (other.incluido ?? true) === (line.incluido ?? true);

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
