import type { HardwareLine, TypedHardwareField } from '@/lib/engine/types';
import { changedFields } from '@/lib/records/changed-fields';
import { toPreference, TYPED_HARDWARE_FIELDS } from '@/lib/settings/remembered-hardware';
import type { HardwarePreference } from '@/lib/settings/types';
import { takesSameHardware } from './hardware-configuration';

/** What the settings remember of an edited hardware list. */
export const sanitizeHardwarePreferences = (lines: HardwareLine[]): HardwarePreference[] =>
  lines.filter(({ nombre }) => nombre.trim() !== '').flatMap(toPreference);

/** The calculated hardware with what somebody typed: all of a list that doesn't say it. */
export function applyHardwarePreferences(calculated: HardwareLine[], stored: HardwareLine[] = []): HardwareLine[] {
  const chosen = partnersOf(calculated, stored);
  return calculated.map((line, index) => {
    const { typed = TYPED_HARDWARE_FIELDS, ...values } = chosen[index] ?? { ...line, typed: [] };
    return { ...line, ...Object.fromEntries(typed.map((field) => [field, values[field]])), typed: [...typed] };
  });
}

interface EditedFrom {
  /** The list that the user saw and changed. It says what was typed before. */
  shown: HardwareLine[];
  calculated: HardwareLine[];
  /** Of a piece that a client bought, maybe with other numbers than the calculated ones. */
  isSold?: boolean;
}

/**
 * An edited list that says what was typed. A value that was typed once and is the calculated one again follows the settings
 * from now on; that of a sold piece stays typed, else the piece would get the number that it was sold with.
 */
export function editedHardware(lines: HardwareLine[], { shown, calculated, isSold }: EditedFrom): HardwarePreference[] {
  const edited = sanitizeHardwarePreferences(lines);
  const [before, standard] = [partnersOf(edited, shown), partnersOf(edited, isSold ? [] : calculated)];
  return edited.map((line, index) => {
    const earlier = before[index] ?? line;
    const untyped = (field: TypedHardwareField) => (earlier.typed?.includes(field) ? standard[index] : earlier);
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
  const ofNewPiece = applyHardwarePreferences(calculated, rememberedHardware(remembered, key));
  const [before, after] = [partnersOf(ofNewPiece, shown), partnersOf(ofNewPiece, edited)];
  const wished = ofNewPiece.map((line, index) => ({
    ...line,
    ...changedFields(before[index] ?? line, after[index] ?? line),
  }));
  return { ...Object.fromEntries(others), [key]: editedHardware(wished, { shown: ofNewPiece, calculated }) };
}

/** The list that was last remembered for such a piece, of whatever size. */
export const rememberedHardware = (
  remembered: Record<string, HardwarePreference[]>,
  key: string,
): HardwarePreference[] | undefined =>
  remembered[key] ?? Object.entries(remembered).findLast(([other]) => takesSameHardware(other, key))?.[1];

/**
 * Whether nobody typed anything else into a list than an earlier one of the piece holds. What was typed back counts as
 * untouched, and what was calculated isn't compared: it has the prices and quantities of its day.
 */
export function isTypedAlike(lines: HardwareLine[], earlier: HardwareLine[]): boolean {
  const named = sanitizeHardwarePreferences(lines);
  const before = partnersOf(named, earlier);
  return named.every((line, index) => {
    const typed = [...(line.typed ?? []), ...(before[index]?.typed ?? [])];
    return typed.every((field) => line[field] === before[index]?.[field]);
  });
}

/** What another list has in the place of each line: that with its key, or else with its name. */
export function partnersOf(lines: HardwareLine[], others: HardwareLine[]): (HardwarePreference | undefined)[] {
  const named = sanitizeHardwarePreferences(others);
  return lines.map(({ nombre, claveTecnica }, index) => {
    const hasSameName = (line: HardwareLine) => line.nombre === nombre;
    // Lines of one name are told apart by their order.
    const turn = lines.slice(0, index).filter(hasSameName).length;
    const withSameKey = claveTecnica && named.findLast((other) => other.claveTecnica === claveTecnica);
    return withSameKey || named.filter(hasSameName)[turn];
  });
}
