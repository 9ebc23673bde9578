import { grouped } from '@/lib/records/grouped';
import type { PurchaseLine, PurchaseOrder } from '../purchase-types';
import { isLive } from '../reservations/held-stock';
import { isForSameGlass } from '../reservations/panes-at-hand';
import type { InventoryReservation, InventoryState } from '../types';
import { lackedPanes, panesOfLine } from './panes';
import { needsInProduction } from './receipt';

type Records = Pick<InventoryState, 'reservations' | 'workOrders'>;

/** What is ordered and still to come, by the id of the reservation that will get it; what nobody will, under none. */
export function linesOnTheWay(state: Records & Pick<InventoryState, 'purchases'>): Map<string, PurchaseLine[]> {
  const servedBy = reservationsToServe(state);
  const open = state.purchases.flatMap((purchase) => purchase.lines.filter((line) => isOpenLine(purchase, line)));
  return grouped(open, (line) => servedBy(line)?.id ?? '');
}

/** Whether something of the line is still to come. */
export const isOpenLine = ({ status }: Pick<PurchaseOrder, 'status'>, line: PurchaseLine): boolean =>
  status !== 'cancelled' && line.receivedQuantity < line.quantity;

/**
 * Finds who gets what arrives of a line: the reservation that it was bought for, while that still lacks the material.
 * When its quotation was cancelled and approved again, the new reservation of the same need, or of the same material:
 * hardware may have another name since. Else nobody: also when the need was linked to another material.
 */
export function reservationsToServe({
  reservations,
  workOrders,
}: Records): (line: PurchaseLine) => InventoryReservation | null {
  const isInProduction = needsInProduction({ workOrders });
  const isWaiting = (each: InventoryReservation) =>
    each.status !== 'manual' && (isLive(each) || (each.status === 'consumed' && isInProduction(each)));
  const waiting = grouped(reservations.filter(isWaiting), ({ quotationId }) => quotationId);
  const isServedBy = (line: PurchaseLine, reservation: InventoryReservation) =>
    line.directToWorkOrder
      ? reservation.id === line.reservationId ||
        (reservation.requirementId === line.requirementId && lacksPanesOf(line, reservation, { reservations }))
      : reservation.materialId === line.materialId && reservation.shortageQuantity > 0;
  return (line) => {
    const served = (waiting.get(line.quotationId) ?? []).filter((reservation) => isServedBy(line, reservation));
    return (
      served.find(({ id }) => id === line.reservationId) ??
      served.find(({ requirementId }) => requirementId === line.requirementId) ??
      served[0] ??
      null
    );
  };
}

/** Sizes or glass may have changed before the quotation was approved again: it gets the panes that still fit. */
const lacksPanesOf = (
  line: PurchaseLine,
  reservation: InventoryReservation,
  records: Pick<InventoryState, 'reservations'>,
): boolean =>
  'rectangles' in reservation.requirement &&
  isForSameGlass(line, reservation.requirement, records) &&
  lackedPanes(reservation, panesOfLine(line).slice(line.receivedQuantity)).length > 0;
