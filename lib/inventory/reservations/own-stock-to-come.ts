import { isOpenLine } from '../incoming/on-the-way';
import { lotToCome } from '../incoming/receipt';
import type { InventoryLot, InventoryReservation, InventoryState } from '../types';

/**
 * What is on order for a quotation that was taken back, of the materials that it lacked, as the lots that it will be.
 * Approved again, it waits for that.
 */
export function ownStockToCome(
  state: Pick<InventoryState, 'reservations' | 'purchases'>,
  quotationId: string,
): InventoryLot[] {
  const lacked = new Set(
    lastReservations(state, quotationId)
      .filter(({ shortageQuantity }) => shortageQuantity > 0)
      .map(({ materialId }) => materialId),
  );
  return state.purchases.flatMap((purchase) =>
    purchase.lines
      .filter((line) => line.quotationId === quotationId && line.materialId !== null && lacked.has(line.materialId))
      .filter((line) => isOpenLine(purchase, line))
      .map(lotToCome),
  );
}

/** Those of the latest approval: all its needs are reserved at one time. */
export function lastReservations(
  { reservations }: Pick<InventoryState, 'reservations'>,
  quotationId: string,
): InventoryReservation[] {
  const all = reservations.filter((each) => each.quotationId === quotationId);
  const last = all.at(-1)?.createdAt;
  return all.filter(({ createdAt }) => createdAt === last);
}
