import type { InventoryReservation, RequirementRectangle } from '@/lib/inventory/types';
import type { PurchaseLine } from './types';

/** `id` names the pane's cut in the reservation that gets it. */
export type OrderedPane = Omit<RequirementRectangle, 'quantity'>;

/** The panes of a line one by one, in the order in which receipts count them. */
export const panesOfLine = ({ id: lineId, rectangles = [] }: Pick<PurchaseLine, 'id' | 'rectangles'>): OrderedPane[] =>
  rectangles
    .flatMap(({ widthCm, heightCm, quantity }) =>
      Array.from({ length: Math.max(0, Math.floor(quantity)) }, () => ({ widthCm, heightCm })),
    )
    .map((size, place) => ({ id: `direct:${lineId}:${place}`, ...size }));

export const panesOfReservation = ({ allocations }: Pick<InventoryReservation, 'allocations'>): OrderedPane[] =>
  allocations.flatMap((allocation) => (allocation.kind === 'rectangular' ? allocation.cuts : []));

/** The panes that a reservation needs, those that it has included. */
export const neededPanes = ({ requirement }: Pick<InventoryReservation, 'requirement'>): RequirementRectangle[] =>
  'rectangles' in requirement ? requirement.rectangles : [];

/** What is needed beside these panes. They count by size: equal panes of several orders serve alike. */
export function rectanglesWithout(
  needed: readonly RequirementRectangle[],
  panes: readonly OrderedPane[],
): RequirementRectangle[] {
  const spare = new Map<string, number>();
  for (const pane of panes) spare.set(sizeOf(pane), (spare.get(sizeOf(pane)) ?? 0) + 1);
  return needed
    .map((rectangle) => {
      const count = spare.get(sizeOf(rectangle)) ?? 0;
      spare.set(sizeOf(rectangle), Math.max(0, count - rectangle.quantity));
      return { ...rectangle, quantity: rectangle.quantity - count };
    })
    .filter(({ quantity }) => quantity > 0);
}

const sizeOf = ({ widthCm, heightCm }: Omit<OrderedPane, 'id'>): string => `${widthCm}×${heightCm}`;

export const countPanes = (rectangles: readonly RequirementRectangle[]): number =>
  rectangles.reduce((sum, { quantity }) => sum + quantity, 0);
