import { optimizarBarras } from '@/lib/engine/bars/bars';
import { remainingLinearCuts, remainingRectangles } from '@/lib/inventory/reservations/remaining';
import type { InventoryItem, InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { jobsThatAreOver } from '@/lib/quote/finished-quotations';
import type { Quotation } from '@/lib/quote/quotation';
import { grouped } from '@/lib/records/grouped';
import { roundTo } from '@/lib/records/rounding';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { linesOnTheWay } from './on-the-way';
import { countPanes, neededPanes, panesOfLine, panesOfReservation, rectanglesWithout, type OrderedPane } from './panes';
import type { PurchaseCandidate, PurchaseLine } from './types';

type Records = Pick<InventoryState, 'reservations' | 'purchases' | 'items' | 'workOrders'>;

/** What the reservations of approved quotations still lack and nobody has ordered. */
export function buildPurchaseCandidates(state: Records): PurchaseCandidate[] {
  const known = indexOf(state);
  return state.reservations.flatMap((reservation) => candidateOf(reservation, known) ?? []);
}

/** Those of jobs that go on. Nothing is bought any more for one that is over. */
export function candidatesOfOpenJobs(state: Records, history: readonly Quotation[]): PurchaseCandidate[] {
  const isOver = jobsThatAreOver(history);
  return buildPurchaseCandidates(state).filter(({ quotationId }) => !isOver(quotationId));
}

interface Known {
  items: ReadonlyMap<string, InventoryItem>;
  workOrders: ReadonlyMap<string, WorkOrder>;
  /** By reservation. */
  onTheWay: ReadonlyMap<string, readonly PurchaseLine[]>;
  /** The lines for glass to size. */
  paneLinesOf: ReadonlyMap<string, readonly PurchaseLine[]>;
}

/** Looked up once: with years of orders it would take seconds to go through all their lines for each need. */
function indexOf(records: Records): Known {
  const { items, workOrders, purchases } = records;
  const paneLines = purchases.flatMap(({ lines }) => lines.filter(({ directToWorkOrder }) => directToWorkOrder));
  return {
    items: new Map(items.map((item) => [item.id, item])),
    workOrders: new Map(workOrders.map((order) => [order.id, order])),
    onTheWay: linesOnTheWay(records),
    paneLinesOf: grouped(paneLines, ({ reservationId }) => reservationId),
  };
}

function candidateOf(reservation: InventoryReservation, known: Known): PurchaseCandidate | null {
  const { id, requirement, requirementId, quotationId, status } = reservation;
  const toSize = requirement.status === 'purchase_to_size';
  const workOrder = reservation.workOrderId === undefined ? undefined : known.workOrders.get(reservation.workOrderId);
  const wanted = status !== 'released' && status !== 'manual' && (toSize || reservation.shortageQuantity > 0);
  const onTheWay = known.onTheWay.get(id) ?? [];
  const isOrdered = onTheWay.some(({ reservationId }) => reservationId === id);
  // What a finished order did without isn't bought any more.
  if (!wanted || isOrdered || workOrder?.status === 'completed') return null;
  const lacking = toSize ? missingPanes(reservation, known) : missingStock(reservation, known);
  const missing = lacking && onTheWay.length > 0 ? besideWhatComes(lacking, onTheWay) : lacking;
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

/**
 * A quotation that was taken back and approved again also gets what was ordered before. It may need more by now, and
 * that mustn't wait for the first order.
 */
function besideWhatComes(lacking: Missing, onTheWay: readonly PurchaseLine[]): Missing | null {
  if (lacking.rectangles) {
    const rectangles = rectanglesWithout(lacking.rectangles, onTheWay.flatMap(panesToCome));
    return rectangles.length > 0 ? { ...lacking, rectangles, quantity: countPanes(rectangles) } : null;
  }
  const coming = onTheWay.reduce((sum, line) => sum + line.quantity - line.receivedQuantity, 0);
  const quantity = roundTo(lacking.quantity - coming, 2);
  if (quantity <= 0) return null;
  return { ...lacking, quantity, ...(lacking.plannedCutsCm && { plannedCutsCm: lacking.plannedCutsCm.slice(coming) }) };
}

/** Of sheets nobody counts which panes have come: those that are lacking are cut from the rest. */
const panesToCome = (line: PurchaseLine): OrderedPane[] =>
  panesOfLine(line).slice(line.directToWorkOrder ? line.receivedQuantity : 0);

/** Glass that is bought finished: the panes that haven't come, or were taken for another order. */
function missingPanes(reservation: InventoryReservation, known: Known): Missing | null {
  const arrived = arrivedPanes(reservation, known);
  const rectangles = rectanglesWithout(neededPanes(reservation), arrived);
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
