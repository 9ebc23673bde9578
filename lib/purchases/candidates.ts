import { optimizarBarras } from '@/lib/engine/bars/bars';
import { remainingLinearCuts, remainingRectangles } from '@/lib/inventory/reservations/remaining';
import type { InventoryItem, InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { awaitedReservations } from './orders';
import { countPanes, panesOfLine, panesOfReservation, rectanglesWithout, type OrderedPane } from './panes';
import type { PurchaseCandidate, PurchaseLine } from './types';

type Records = Pick<InventoryState, 'reservations' | 'purchases' | 'items' | 'workOrders'>;

/** What the reservations of approved quotations still lack and nobody has ordered. */
export function buildPurchaseCandidates(state: Records): PurchaseCandidate[] {
  const known = indexOf(state);
  return state.reservations.flatMap((reservation) => candidateOf(reservation, known) ?? []);
}

interface Known {
  items: ReadonlyMap<string, InventoryItem>;
  workOrders: ReadonlyMap<string, WorkOrder>;
  /** Reservations that wait for an order. */
  awaited: ReadonlySet<string>;
  /** The lines for glass to size. */
  paneLinesOf: ReadonlyMap<string, readonly PurchaseLine[]>;
}

/** Looked up once: each need went through all lines of all orders, and years of them took seconds. */
function indexOf({ items, workOrders, purchases }: Records): Known {
  const paneLinesOf = new Map<string, PurchaseLine[]>();
  for (const purchase of purchases) {
    for (const line of purchase.lines) {
      if (!line.directToWorkOrder) continue;
      const others = paneLinesOf.get(line.reservationId);
      if (others) others.push(line);
      else paneLinesOf.set(line.reservationId, [line]);
    }
  }
  return {
    items: new Map(items.map((item) => [item.id, item])),
    workOrders: new Map(workOrders.map((order) => [order.id, order])),
    awaited: awaitedReservations({ purchases }),
    paneLinesOf,
  };
}

function candidateOf(reservation: InventoryReservation, known: Known): PurchaseCandidate | null {
  const { id, requirement, requirementId, quotationId, status } = reservation;
  const toSize = requirement.status === 'purchase_to_size';
  const workOrder = reservation.workOrderId === undefined ? undefined : known.workOrders.get(reservation.workOrderId);
  const wanted = status !== 'released' && status !== 'manual' && (toSize || reservation.shortageQuantity > 0);
  // What a finished order did without isn't bought any more.
  if (!wanted || known.awaited.has(id) || workOrder?.status === 'completed') return null;
  const missing = toSize ? missingPanes(reservation, known) : missingStock(reservation, known);
  return (
    missing && {
      id: `candidate:${id}`,
      reservationId: id,
      requirementId,
      quotationId,
      ...(workOrder && { workOrderId: workOrder.id }),
      description: requirement.label,
      directToWorkOrder: toSize,
      ...missing,
    }
  );
}

type Missing = Pick<PurchaseCandidate, 'materialId' | 'trackingMode' | 'quantity' | 'rectangles' | 'plannedCutsCm'>;

/** Glass that is bought finished: the panes that haven't come, or were taken for another order. */
function missingPanes(reservation: InventoryReservation, known: Known): Missing | null {
  const arrived = arrivedPanes(reservation, known);
  const rectangles = rectanglesWithout(reservation, arrived);
  if (rectangles.length === 0 && arrived.length > 0) return null;
  return { materialId: null, trackingMode: 'rectangular_lots', quantity: countPanes(rectangles), rectangles };
}

/**
 * What the reservation was given. Its orders count as well, as earlier versions didn't write down what came for an order
 * in production; but not once panes were taken from it, which its orders still name.
 */
function arrivedPanes(reservation: InventoryReservation, { paneLinesOf }: Known): OrderedPane[] {
  const given = panesOfReservation(reservation);
  if (reservation.shortageQuantity > 0) return given;
  const ordered = (paneLinesOf.get(reservation.id) ?? []).flatMap((line) =>
    panesOfLine(line).slice(0, line.receivedQuantity),
  );
  return [...new Map([...ordered, ...given].map((pane) => [pane.id, pane])).values()];
}

function missingStock(reservation: InventoryReservation, { items }: Known): Missing | null {
  const item = reservation.materialId === null ? undefined : items.get(reservation.materialId);
  if (!item) return null;
  const material = { materialId: item.id, trackingMode: item.trackingMode };
  if (item.trackingMode === 'units') return { ...material, quantity: reservation.shortageQuantity };
  if (item.trackingMode === 'rectangular_lots') {
    const rectangles = remainingRectangles(reservation);
    return { ...material, quantity: Math.max(1, countPanes(rectangles)), rectangles };
  }
  const { barras, totalBarras } = optimizarBarras(remainingLinearCuts(reservation), 0, barLengthOf(item, reservation));
  return { ...material, quantity: totalBarras, plannedCutsCm: barras.map(({ cortes }) => cortes) };
}

function barLengthOf({ defaultLengthCm }: InventoryItem, { requirement }: InventoryReservation): number {
  const planned = 'plannedBars' in requirement ? requirement.plannedBars[0]?.barLengthCm : undefined;
  return defaultLengthCm || planned || STANDARD_BAR;
}
