import { useMemo } from 'react';
import type { Edit } from '@/lib/custom-lines/builder/edits';
import type { InList, LineEdit } from '@/lib/custom-lines/v1/edits';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import type { FormulaTest } from './use-custom-line-editor';

/** What every tab of the earlier editor gets. */
export interface EditorTabProps {
  line: CustomLineV1;
  /** The same function for ever. */
  updateLine: (edit: LineEdit) => void;
  formulaTest: FormulaTest;
}

/**
 * Changes the elements of one list. All functions stay the same, so that a card is drawn again only when its own element
 * changes.
 */
export function useListEdits<Element extends { id: string }>(
  updateLine: EditorTabProps['updateLine'],
  inList: InList<Element>,
) {
  return useMemo(
    () => ({
      change: (id: string, edit: Edit<Element>) =>
        updateLine(inList((list) => list.map((element) => (element.id === id ? edit(element) : element)))),
      remove: (id: string) => updateLine(inList((list) => list.filter((element) => element.id !== id))),
      add: (element: Element) => updateLine(inList((list) => [...list, element])),
    }),
    [updateLine, inList],
  );
}
