import { withCustomLineCosts } from '../line-costs';
import { signature } from '../signature';
import type { CustomLineDefinitionV2 } from '../types';
import { normalizeCustomBuilderForSimplifiedUx } from './steps';

type Line = CustomLineDefinitionV2;

export type LineEdit = (latest: Line) => Line;

/** The line as the builder holds it. */
export interface HeldLine {
  line: Line;
  /** The stored copy that was last read or saved. */
  saved: Line;
  savedSignature: string;
  /** Whether the store has what was typed since, in place of `saved`, should the app end. */
  isDraftStored?: boolean;
}

export const isUnsaved = ({ line, savedSignature, isDraftStored = false }: HeldLine): boolean =>
  isDraftStored || signature(line) !== savedSignature;

/** Each edit takes the line out of quoting until it is enabled again. */
export function asDraft(line: Line): Line {
  return line.builder ? { ...line, builder: { ...line.builder, status: 'draft' } } : line;
}

/**
 * The line as the store has it now. Where the builder holds unsaved changes, only the costs are taken over, which the
 * settings store in the same line.
 */
export function withStoredLine(held: HeldLine | null, stored: Line | null): HeldLine | null {
  if (held && isUnsaved(held)) {
    if (!stored) return held;
    const saved = held.isDraftStored ? withCustomLineCosts(held.saved, stored) : stored;
    return { ...held, ...asRead(saved, withCustomLineCosts(held.line, stored)) };
  }
  return stored && asRead(stored, normalizeCustomBuilderForSimplifiedUx(stored));
}

/**
 * `edit` went to the store with the line `sent` and came back as `stored`. What was typed on the way stays, takes the same
 * edit and is still to be saved.
 */
export function withSavedLine(held: HeldLine, sent: Line, edit: LineEdit, stored: Line): HeldLine {
  return asRead(stored, held.line === sent ? stored : edit(held.line));
}

const asRead = (saved: Line, line: Line): HeldLine => ({ line, saved, savedSignature: signature(saved) });

/** Without the zeros that the store refuses: a count that is 0 isn't filled in yet. */
export function withoutZeroCounts(line: Line): Line {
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
