import { optimizarBarras } from '@/lib/engine/bars/bars';
import { linesOnTheWay } from '@/lib/inventory/incoming/on-the-way';
import {
  countPanes,
  neededPanes,
  panesOfLine,
  panesOfReservation,
  rectanglesWithout,
  type OrderedPane,
} from '@/lib/inventory/incoming/panes';
import { lotToCome } from '@/lib/inventory/incoming/receipt';
import { hasEnded } from '@/lib/inventory/installations';
import type { PurchaseCandidate, PurchaseLine } from '@/lib/inventory/purchase-types';
import { requestedQuantity } from '@/lib/inventory/reservations/allocate';
import { remainingRequirement, requirementBeside } from '@/lib/inventory/reservations/remaining';
import type {
  InventoryItem,
  InventoryRequirement,
  InventoryReservation,
  InventoryState,
  WorkOrder,
} from '@/lib/inventory/types';
import { jobsThatAreOver } from '@/lib/quote/finished-quotations';
import type { Quotation } from '@/lib/quote/quotation';
import { grouped } from '@/lib/records/grouped';
import { STANDARD_BAR } from '@/lib/settings/profiles';

/** What the reservations of approved quotations still lack and nobody has ordered. */
export function buildPurchaseCandidates(state: InventoryState): PurchaseCandidate[] {
  const known = indexOf(state);
  return state.reservations.flatMap((reservation) => candidateOf(reservation, known) ?? []);
}

/** Those of jobs that go on. Nothing is bought any more for one that is over. */
export function candidatesOfOpenJobs(state: InventoryState, history: readonly Quotation[]): PurchaseCandidate[] {
  const isOver = jobsThatAreOver(history);
  return buildPurchaseCandidates(state).filter(({ quotationId }) => !isOver(quotationId));
}

interface Known {
  record: InventoryState;
  items: ReadonlyMap<string, InventoryItem>;
  workOrders: ReadonlyMap<string, WorkOrder>;
  /** The orders whose installation has ended. */
  fitted: ReadonlySet<string>;
  /** By reservation. */
  onTheWay: ReadonlyMap<string, readonly PurchaseLine[]>;
  /** The lines for glass to size. */
  paneLinesOf: ReadonlyMap<string, readonly PurchaseLine[]>;
}

/** Looked up once: years of orders have too many lines to go through for each need. */
function indexOf(record: InventoryState): Known {
  const { items, workOrders, purchases, installations } = record;
  const paneLines = purchases.flatMap(({ lines }) => lines.filter(({ directToWorkOrder }) => directToWorkOrder));
  return {
    record,
    items: new Map(items.map((item) => [item.id, item])),
    workOrders: new Map(workOrders.map((order) => [order.id, order])),
    fitted: new Set(installations.filter(hasEnded).map(({ workOrderId }) => workOrderId)),
    onTheWay: linesOnTheWay(record),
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
  // What a finished order did without isn't bought any more, but for glass to size: many order it only when the frames are
  // done. Once they are fitted, it came some other way.
  const isTooLate = workOrder?.status === 'completed' && (!toSize || known.fitted.has(workOrder.id));
  if (!wanted || isOrdered || isTooLate) return null;
  // A quotation that was taken back and approved again also gets what was ordered before, but may need more by now.
  const missing = toSize ? missingPanes(reservation, onTheWay, known) : missingStock(reservation, onTheWay, known);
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
function missingPanes(
  reservation: InventoryReservation,
  onTheWay: readonly PurchaseLine[],
  known: Known,
): Missing | null {
  const coming = onTheWay.flatMap((line) => panesOfLine(line).slice(line.receivedQuantity));
  const ordered = [...arrivedPanes(reservation, known), ...coming];
  const rectangles = rectanglesWithout(neededPanes(reservation), ordered);
  if (rectangles.length === 0 && ordered.length > 0) return null;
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

function missingStock(
  reservation: InventoryReservation,
  onTheWay: readonly PurchaseLine[],
  { record, items }: Known,
): Missing | null {
  const item = items.get(reservation.materialId ?? '');
  if (!item) return null;
  const needed = requirementBeside(record, remainingRequirement(reservation), onTheWay.map(lotToCome));
  const quantity = requestedQuantity(needed);
  if (quantity <= 0) return null;
  const material = { materialId: item.id, trackingMode: item.trackingMode };
  if (item.trackingMode === 'units') return { ...material, quantity };
  if (item.trackingMode === 'rectangular_lots') {
    const rectangles = neededPanes({ requirement: needed });
    return { ...material, quantity: Math.max(1, countPanes(rectangles)), rectangles };
  }
  const cuts = 'cutLengthsCm' in needed ? needed.cutLengthsCm : [];
  const { barras, totalBarras } = optimizarBarras(cuts, 0, barLengthOf(item, needed));
  return { ...material, quantity: totalBarras, plannedCutsCm: barras.map(({ cortes }) => cortes) };
}

function barLengthOf({ defaultLengthCm }: InventoryItem, requirement: InventoryRequirement): number {
  const planned = 'plannedBars' in requirement ? requirement.plannedBars[0]?.barLengthCm : undefined;
  return defaultLengthCm || planned || STANDARD_BAR;
}
