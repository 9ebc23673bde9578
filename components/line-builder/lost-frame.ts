import type { LineEdit } from '@/lib/custom-lines/builder/held-line';
import { commonFrameUsages } from '@/lib/custom-lines/builder/frame-usages';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';

/**
 * For the question before configurations are removed, where the frame goes with them: it was filled in once for all, so
 * nobody expects it to depend on the last of them. In Spanish, as some of these questions are in every language.
 */
export const lostFrameWarning = (line: CustomLineDefinitionV2, remove: LineEdit): string =>
  commonFrameUsages(line).length > 0 && commonFrameUsages(remove(line)).length === 0
    ? ' No quedará otra, así que también se eliminará el marco.'
    : '';
