import { useMemo } from 'react';
import type { Change, Edit } from '@/lib/custom-lines/builder/edits';
import { editCut, editCutFormula } from '@/lib/custom-lines/builder/usage-edits';
import type { CustomFormula, CustomGridUsage, CustomOrientation, CustomProfileUsage } from '@/lib/custom-lines/types';

/** What the parts of a card report. They stay the same functions: a digit typed into one part draws only that one. */
export function useCutEdits<Usage extends CustomProfileUsage | CustomGridUsage>(onChange: Change<Usage>) {
  return useMemo(() => {
    const change: Change<Usage> = (edit) => onChange(editCut(edit));
    return {
      change,
      chooseProfile: (profileId: string) => change((latest) => ({ ...latest, profileId })),
      turn: (orientation: CustomOrientation) => change((latest) => ({ ...latest, orientation })),
      changeFormula: (edit: Edit<CustomFormula>) => onChange(editCutFormula(edit)),
    };
  }, [onChange]);
}
