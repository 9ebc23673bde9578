import { clamp } from '@/lib/records/clamp';
import type { CustomGridTemplatePreviewProps } from './types';

interface CustomGridPreviewLayout {
  columns: number;
  rows: number;
  leaves: number;
}

/** What the small picture of a muntin design shows. Counts come from fields and stored lines: any number may arrive. */
export const getCustomGridPreviewLayout = (
  template: CustomGridTemplatePreviewProps['template'],
  leafCount: number | string,
  singleLeaf = false,
): CustomGridPreviewLayout => ({
  columns: safePositiveInteger(template?.baseSpaces, 12),
  rows: safePositiveInteger(template?.heightSpaces, 12),
  leaves: singleLeaf ? 1 : safePositiveInteger(leafCount, 6),
});

function safePositiveInteger(value: number | string | undefined, most: number): number {
  const count = Number(value ?? 1);
  return Number.isFinite(count) ? clamp(Math.floor(count), 1, most) : 1;
}
