import type { LineEdit } from '@/lib/custom-lines/builder/held-line';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';

/**
 * Makes a change of the line under edit. `edit` gets the latest line, which can be newer than the one that was drawn, and
 * gives the whole new line; the very same line when nothing changes. The same function for ever, for remembered
 * components.
 */
export type ChangeLine = (edit: LineEdit) => void;

/** What each step gets but the last. It stores nothing: the builder does, at every move to another step. */
export interface BuilderStepProps {
  line: CustomLineDefinitionV2;
  onChange: ChangeLine;
}
