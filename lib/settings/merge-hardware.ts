import { changedFields } from '@/lib/records/changed-fields';
import { normalizedHardwareName, technicalKey } from './hardware-templates';
import type { HardwareTemplate } from './types';

const keyOf = (row: HardwareTemplate) => technicalKey(row) ?? normalizedHardwareName(row);

const byKey = (rows: readonly HardwareTemplate[]) => new Map(rows.map((row) => [keyOf(row), row]));

/**
 * A catalog as it was edited, with everything that wasn't touched as it is stored now: an import may have replaced the
 * prices since the editing began.
 */
export function mergeHardware(
  before: readonly HardwareTemplate[],
  edited: readonly HardwareTemplate[],
  latest: readonly HardwareTemplate[],
): readonly HardwareTemplate[] {
  if (latest === before) return edited;
  const rowsBefore = byKey(before);
  const rowsNow = byKey(latest);
  const kept = edited.flatMap((row) => {
    const rowBefore = rowsBefore.get(keyOf(row));
    const rowNow = rowsNow.get(keyOf(row));
    if (!rowBefore) return [row];
    return rowNow ? [{ ...rowNow, ...changedFields(rowBefore, row) }] : [];
  });
  const keptKeys = byKey(kept);
  const addedElsewhere = latest.filter((row) => !rowsBefore.has(keyOf(row)) && !keptKeys.has(keyOf(row)));
  return [...kept, ...addedElsewhere];
}
