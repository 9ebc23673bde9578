import { useMemo } from 'react';
import type { Edit } from '@/lib/custom-lines/builder/edits';
import { editUsage, editVariant, removeUsage, type Listed } from '@/lib/custom-lines/builder/variant-edits';
import type { ChangeLine } from '../builder-step';

/** What the card of one usage reports: the same functions for as long as it is shown. */
export function useUsageEdits<Name extends keyof Listed>(
  variantId: string,
  list: Name,
  usageId: string,
  onChange: ChangeLine,
) {
  return useMemo(
    () => ({
      onChange: (edit: Edit<Listed[Name]>) => onChange(editVariant(variantId, editUsage(list, usageId, edit))),
      onDelete: () => onChange(editVariant(variantId, removeUsage(list, usageId))),
    }),
    [variantId, list, usageId, onChange],
  );
}
