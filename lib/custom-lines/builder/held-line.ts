import { createWorkingCopy } from '@/lib/storage/working-copy';
import { withCustomLineCosts } from '../line-costs';
import { isCustomLineQuoteReady } from '../readiness';
import { signature } from '../signature';
import { customLinesSettled, loadCustomLineDefinitionV2, saveBuilderLine } from '../store';
import type { CustomLineDefinitionV2 } from '../types';
import { normalizeCustomBuilderForSimplifiedUx } from './steps';

type Line = CustomLineDefinitionV2;

export type LineEdit = (latest: Line) => Line;

/** The line that the builder edits, beside the stored one. Null: it isn't read yet, or there is none. */
export function holdLine(id: string, show: (line: Line | null, hasUnsaved: boolean) => void) {
  const copy = createWorkingCopy<Line | null>(null, {
    save: async (line, known) => line && saveBuilderLine(withoutZeroCounts(line), known),
    isSame: (one, other) => signature(one) === signature(other),
    // An enabled line would leave quoting without a word.
    takesDraft: (saved) => saved !== null && !isCustomLineQuoteReady(saved),
    show,
  });
  return {
    ...copy,
    readAgain: () => copy.readAgain(() => readLine(id), withStoredCosts),
    edit: (edit: LineEdit) => copy.change((latest, saved) => latest && withSavedStatus(edit(latest), saved)),
  };
}

/** What was changed back by hand is offered again as it was: it needs no saving, and nobody would enable it anew. */
function withSavedStatus(line: Line, saved: Line | null): Line {
  if (!line.builder || !saved?.builder || line.builder.status === saved.builder.status) return line;
  const changedBack = { ...line, builder: { ...line.builder, status: saved.builder.status } };
  return signature(changedBack) === signature(saved) ? changedBack : line;
}

/** An older line is completed before anything is compared with it: to look at it is no change. */
async function readLine(id: string): Promise<Line | null> {
  // Costs can still be on their way: the settings may be left while they save.
  await customLinesSettled();
  const stored = id ? await loadCustomLineDefinitionV2(id) : null;
  return stored && normalizeCustomBuilderForSimplifiedUx(stored);
}

/** The settings store the costs in the same line. */
const withStoredCosts = (line: Line | null, stored: Line | null): Line | null =>
  line && stored ? withCustomLineCosts(line, stored) : line;

/** Without the zeros that the store refuses: a count that is 0 isn't filled in yet. */
function withoutZeroCounts(line: Line): Line {
  return {
    ...line,
    variants: line.variants?.map((variant) => ({
      ...variant,
      gridUsages: variant.gridUsages?.map((usage) => ({
        ...usage,
        quantity: usage.quantity || null,
        visualElementCount: usage.visualElementCount || null,
      })),
      glassUsages: variant.glassUsages?.map((usage) => ({ ...usage, quantity: usage.quantity || null })),
    })),
  };
}
