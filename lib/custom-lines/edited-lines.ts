import { withCustomLineCosts, type CustomLineCosts } from './line-costs';
import type { CustomLineDefinitionV2 } from './types';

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
  const line = shownLines(lines).find((one) => one.id === id);
  return line ? { ...lines, unsaved: new Map(lines.unsaved).set(id, edit(line)) } : lines;
}

/** The lines as they are stored now, which the builder may have changed meanwhile, with the unsaved costs on them. */
export function withLoadedLines(lines: EditedLines, loaded: readonly Line[]): EditedLines {
  const unsaved = new Map<string, Line>();
  for (const line of loaded) {
    const edited = lines.unsaved.get(line.id);
    const before = lines.stored.find(({ id }) => id === line.id);
    if (edited && before) unsaved.set(line.id, withCustomLineCosts(line, editedCosts(before, edited)));
  }
  return { stored: loaded, unsaved };
}

/** `sent` went to the store and came back as `saved`. What was typed on the way stays unsaved. */
export function withSavedLine({ stored, unsaved }: EditedLines, sent: Line, saved: Line): EditedLines {
  const left = new Map(unsaved);
  const edited = left.get(saved.id);
  if (edited === sent) left.delete(saved.id);
  else if (edited) left.set(saved.id, withCustomLineCosts(saved, editedCosts(sent, edited)));
  return { stored: stored.map((line) => (line.id === saved.id ? saved : line)), unsaved: left };
}

/** An edit makes a new list of prices for the profile that it concerns, and leaves the others' as they were. */
function editedCosts(before: Line, edited: Line): CustomLineCosts {
  const pricesBefore = new Map(before.profiles.map(({ id, finishPrices }) => [id, finishPrices]));
  const hardwareBefore = new Map(before.hardware.map(({ id, unitPrice }) => [id, unitPrice]));
  return {
    profiles: edited.profiles.filter(({ id, finishPrices }) => finishPrices !== pricesBefore.get(id)),
    hardware: edited.hardware.filter(({ id, unitPrice }) => unitPrice !== hardwareBefore.get(id)),
  };
}
