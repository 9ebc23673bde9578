import type { RequirementRectangle } from '@/lib/inventory/types';

/** The panes of a line one by one, in the order in which receipts count them. */
export const panesOfLine = ({ rectangles = [] }: { rectangles?: readonly RequirementRectangle[] }) =>
  rectangles.flatMap(({ id, widthCm, heightCm, quantity }) =>
    Array.from({ length: Math.max(0, Math.floor(quantity)) }, () => ({ id, widthCm, heightCm })),
  );
