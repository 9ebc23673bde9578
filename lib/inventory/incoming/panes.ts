import type { PurchaseLine } from '../purchase-types';
import type { InventoryReservation, RequirementRectangle } from '../types';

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

/** Those of these panes that a reservation still lacks. */
export const lackedPanes = <Pane extends Sized>(
  reservation: Pick<InventoryReservation, 'requirement' | 'allocations'>,
  panes: readonly Pane[],
): Pane[] => panesAmong(rectanglesWithout(neededPanes(reservation), panesOfReservation(reservation)), panes);

/** As many of these panes as the rectangles stand for, size by size. */
function panesAmong<Pane extends Sized>(rectangles: readonly RequirementRectangle[], panes: readonly Pane[]): Pane[] {
  const open = new Map<string, number>();
  for (const each of rectangles) open.set(sizeOf(each), (open.get(sizeOf(each)) ?? 0) + each.quantity);
  return panes.filter((pane) => {
    const count = open.get(sizeOf(pane)) ?? 0;
    open.set(sizeOf(pane), count - 1);
    return count > 0;
  });
}

type Sized = Partial<Pick<OrderedPane, 'widthCm' | 'heightCm'>>;

/** A pane of 60 × 80 is turned where one of 80 × 60 is needed. */
const sizeOf = ({ widthCm = 0, heightCm = 0 }: Sized): string =>
  `${Math.min(widthCm, heightCm)}×${Math.max(widthCm, heightCm)}`;

export const countPanes = (rectangles: readonly RequirementRectangle[]): number =>
  rectangles.reduce((sum, { quantity }) => sum + quantity, 0);
