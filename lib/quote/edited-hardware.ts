import type { HardwareLine, TypedHardwareField } from '@/lib/engine/types';
import { changedFields } from '@/lib/records/changed-fields';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';
import { normalizeHardwarePreferences, TYPED_HARDWARE_FIELDS } from '@/lib/settings/remembered-hardware';
import type { HardwarePreference } from '@/lib/settings/types';
import { takesSameHardware } from './hardware-configuration';

/** What the settings remember of an edited hardware list. */
export function sanitizeHardwarePreferences(lines: HardwareLine[]): HardwarePreference[] {
  const named = lines.filter(({ nombre }) => nombre.trim() !== '');
  const { edited = [] } = normalizeHardwarePreferences({ edited: named });
  return edited.map(({ manualQuantity, ...line }) => ({ ...line, ...(manualQuantity && { manualQuantity }) }));
}

/** The calculated hardware with the quantities, prices and exclusions that somebody typed. */
export function applyHardwarePreferences(calculated: HardwareLine[], stored: HardwareLine[] = []): HardwareLine[] {
  const preferences = sanitizeHardwarePreferences(stored);
  return calculated.map((line, index) => {
    const chosen = sameLineIn(preferences, calculated, index);
    if (!chosen) return { ...line, typed: [] };
    const { cantidad, precio, incluido } = chosen;
    // An older list doesn't say what was typed: a price that is the calculated one follows the settings.
    const typed = chosen.typed ?? TYPED_HARDWARE_FIELDS.filter((field) => field !== 'precio' || precio !== line.precio);
    return {
      ...line,
      ...(typed.includes('cantidad') && { cantidad }),
      ...(typed.includes('precio') && { precio }),
      ...(typed.includes('incluido') && { incluido }),
      typed: [...typed],
    };
  });
}

interface EditedFrom {
  /** The list that the user saw and changed. */
  shown: HardwareLine[];
  calculated: HardwareLine[];
}

/**
 * An edited list that says what was typed. A value that was typed once and is the calculated one again follows the settings
 * from now on.
 */
export function editedHardware(lines: HardwareLine[], { shown, calculated }: EditedFrom): HardwarePreference[] {
  const edited = sanitizeHardwarePreferences(lines);
  const [before, standard] = [shown, calculated].map(sanitizeHardwarePreferences);
  return edited.map((line, index) => {
    const earlier = sameLineIn(before ?? [], edited, index) ?? line;
    const wasTyped = earlier.typed ?? TYPED_HARDWARE_FIELDS;
    const untyped = (field: TypedHardwareField) =>
      wasTyped.includes(field) ? sameLineIn(standard ?? [], edited, index) : earlier;
    return { ...line, typed: TYPED_HARDWARE_FIELDS.filter((field) => line[field] !== untyped(field)?.[field]) };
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
  { shown, calculated }: EditedFrom,
): Record<string, HardwarePreference[]> {
  const others = Object.entries(remembered).filter(([other]) => !takesSameHardware(other, key));
  const before = sanitizeHardwarePreferences(shown);
  const ofNewPiece = sanitizeHardwarePreferences(
    applyHardwarePreferences(calculated, rememberedHardware(remembered, key)),
  );
  const wished = edited.map((line, index) => ({
    ...(sameLineIn(ofNewPiece, edited, index) ?? line),
    ...changedFields(valuesOf(sameLineIn(before, edited, index) ?? line), valuesOf(line)),
  }));
  return { ...Object.fromEntries(others), [key]: editedHardware(wished, { shown: ofNewPiece, calculated }) };
}

const valuesOf = ({ cantidad, precio, incluido }: HardwarePreference) => ({ cantidad, precio, incluido });

/** The list that was last remembered for such a piece, of whatever size. */
export function rememberedHardware(
  remembered: Record<string, HardwarePreference[]>,
  key: string,
): HardwarePreference[] | undefined {
  const similar = Object.keys(remembered).findLast((other) => takesSameHardware(other, key));
  return remembered[key] ?? (similar === undefined ? undefined : remembered[similar]);
}

/**
 * Whether somebody typed the same into two lists of a piece. What was calculated isn't compared: it has the prices and
 * quantities of its day.
 */
export function isTypedAlike(one: HardwareLine[], other: HardwareLine[]): boolean {
  const [first, second] = [sanitizeHardwarePreferences(one), sanitizeHardwarePreferences(other)];
  return sameJson(typedValues(first, second), typedValues(second, first));
}

/** A list of an earlier version doesn't say what was typed: the other one does. */
const typedValues = (lines: HardwarePreference[], other: HardwarePreference[]) =>
  lines
    .map((line, index) => {
      const { typed = sameLineIn(other, lines, index)?.typed ?? [] } = line;
      return { nombre: line.nombre, typed: recordOf(typed, (field) => line[field]) };
    })
    .filter(({ typed }) => Object.keys(typed).length > 0);

/** What another list has in the place of a line: that with its key, or else with its name. */
function sameLineIn<Line extends HardwareLine>(others: Line[], lines: HardwareLine[], index: number): Line | undefined {
  const line = lines[index];
  const sameName = ({ nombre }: HardwareLine) => nombre === line?.nombre;
  // Lines of one name are told apart by their order.
  const occurrence = lines.slice(0, index).filter(sameName).length;
  const sameKey = line?.claveTecnica && others.findLast(({ claveTecnica }) => claveTecnica === line.claveTecnica);
  return sameKey || others.filter(sameName)[occurrence];
}
