import { sameJson } from '@/lib/records/same-json';
import { withCustomLineCosts, type CustomLineCosts } from './line-costs';
import type { CustomLineDefinitionV2, CustomProfile } from './types';

type Line = CustomLineDefinitionV2;

/** The lines of the cost editor. */
export interface EditedLines {
  /** As last read or saved. */
  stored: readonly Line[];
  /** By id, those with costs that aren't saved yet. */
  unsaved: ReadonlyMap<string, Line>;
}

export const NO_LINES: EditedLines = { stored: [], unsaved: new Map() };

export const shownLines = ({ stored, unsaved }: EditedLines): Line[] =>
  stored.map((line) => unsaved.get(line.id) ?? line);

export function withEdit(lines: EditedLines, id: string, edit: (line: Line) => Line): EditedLines {
  const stored = lines.stored.find((line) => line.id === id);
  if (!stored) return lines;
  const edited = edit(lines.unsaved.get(id) ?? stored);
  return { ...lines, unsaved: withUnsavedCosts(lines.unsaved, stored, editedCosts(stored, edited)) };
}

/**
 * Laid on the line as it is stored: a price that was deleted to be typed again has made a draft of the edited line, but
 * only costs that are saved incomplete take a line out of quoting. Costs that are back at the stored ones are none.
 */
function withUnsavedCosts(unsaved: EditedLines['unsaved'], stored: Line, costs: CustomLineCosts): Map<string, Line> {
  const left = new Map(unsaved);
  const line = withCustomLineCosts(stored, costs);
  const { profiles, hardware } = editedCosts(stored, line);
  if (profiles.length + hardware.length > 0) left.set(stored.id, line);
  else left.delete(stored.id);
  return left;
}

/** The lines as they are stored now, which the builder may have changed meanwhile, with the unsaved costs on them. */
export function withLoadedLines(lines: EditedLines, loaded: readonly Line[]): EditedLines {
  let unsaved = new Map<string, Line>();
  for (const line of loaded) {
    const edited = lines.unsaved.get(line.id);
    const before = lines.stored.find(({ id }) => id === line.id);
    if (edited && before) unsaved = withUnsavedCosts(unsaved, line, editedCosts(before, edited));
  }
  return { stored: loaded, unsaved };
}

/** `sent` went to the store and came back as `saved`. What was typed on the way stays unsaved. */
export function withSavedLine(lines: EditedLines, sent: Line, saved: Line): EditedLines {
  const shown = shownLines(lines).find(({ id }) => id === saved.id) ?? sent;
  return {
    stored: lines.stored.map((line) => (line.id === saved.id ? saved : line)),
    unsaved: withUnsavedCosts(lines.unsaved, saved, editedCosts(sent, shown)),
  };
}

/** By the id of their line. */
export type UnsavedCosts = Readonly<Record<string, CustomLineCosts>>;

export const unsavedCosts = ({ stored, unsaved }: EditedLines): UnsavedCosts =>
  Object.fromEntries(stored.map((line) => [line.id, editedCosts(line, unsaved.get(line.id) ?? line)]));

/** With costs that an earlier visit left unsaved, under those that were typed since. */
export const withLeftCosts = (lines: EditedLines, left: UnsavedCosts): EditedLines =>
  lines.stored.reduce(
    (latest, line) =>
      withEdit(latest, line.id, (typed) =>
        withCustomLineCosts(withCustomLineCosts(line, left[line.id] ?? NO_COSTS), editedCosts(line, typed)),
      ),
    lines,
  );

const NO_COSTS: CustomLineCosts = { profiles: [], hardware: [] };

/** The costs that differ. */
export function editedCosts(before: Line, edited: Line): CustomLineCosts {
  const pricesBefore = new Map(before.profiles.map(({ id, finishPrices }) => [id, pricesByFinish(finishPrices)]));
  const hardwareBefore = new Map(before.hardware.map(({ id, unitPrice }) => [id, unitPrice]));
  return {
    profiles: edited.profiles.filter(
      ({ id, finishPrices }) => !sameJson(pricesByFinish(finishPrices), pricesBefore.get(id) ?? {}),
    ),
    hardware: edited.hardware.filter(({ id, unitPrice }) => unitPrice !== hardwareBefore.get(id)),
  };
}

/** A finish that was unticked and ticked again stands last, which is no change. */
const pricesByFinish = (prices: CustomProfile['finishPrices'] = []): Record<string, number> =>
  Object.fromEntries(prices.map(({ finishId, pricePerBar }) => [finishId, pricePerBar]));
