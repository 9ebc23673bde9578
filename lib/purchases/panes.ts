import type { RequirementRectangle } from '@/lib/inventory/types';
import type { PurchaseLine } from './types';

/** `id` names the pane's cut in the reservation that gets it. */
export type OrderedPane = Omit<RequirementRectangle, 'quantity'>;

/** The panes of a line one by one, in the order in which receipts count them. */
export const panesOfLine = ({ id: lineId, rectangles = [] }: Pick<PurchaseLine, 'id' | 'rectangles'>): OrderedPane[] =>
  rectangles
    .flatMap(({ widthCm, heightCm, quantity }) =>
      Array.from({ length: Math.max(0, Math.floor(quantity)) }, () => ({ widthCm, heightCm })),
    )
    .map((size, place) => ({ id: paneCutId(lineId, place), ...size }));

export const paneCutId = (lineId: string, place: number): string => `direct:${lineId}:${place}`;
