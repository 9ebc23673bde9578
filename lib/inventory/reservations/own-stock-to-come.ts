import { isOpenLine } from '../incoming/on-the-way';
import { lotToCome } from '../incoming/receipt';
import type { InventoryLot, InventoryReservation, InventoryState } from '../types';

/**
 * What was ordered for a quotation because it lacked that when it was taken back, as the lots that it will be. Approved
 * again, it goes on waiting for them: what lies free may be another's that is being corrected, too, and both would be
 * bought. Once it had all that it needed, an order that is still open may have come without anybody saying so.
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
