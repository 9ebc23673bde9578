/*
 * Books finished panes as they arrive: it picks the next panes of the purchase line, makes a lot
 * for each and puts them all into stock with a receiving movement. The ones the reservation still
 * lacks are then held for it, or consumed at once if its work order is in production. Each step
 * works on the state the previous one returned. The line's received quantity is read here but not
 * raised, so it must still be the count from before this receipt.
 */
import { lackedPanes, panesOfLine, type OrderedPane } from '@/lib/inventory/incoming/panes';
import { needsInProduction, type Receipt } from '@/lib/inventory/incoming/receipt';
import { addInventoryLot } from '@/lib/inventory/lots';
import type { PurchaseLine } from '@/lib/inventory/purchase-types';
import { holdPanes } from '@/lib/inventory/reservations/panes-at-hand';
import type {
  InventoryItem,
  InventoryLot,
  InventoryMovement,
  InventoryReservation,
  InventoryState,
} from '@/lib/inventory/types';

/**
 * Panes that were bought finished go to their work order, never to free stock. Only those that its quotation doesn't need any
 * more, since it was corrected, lie free.
 */
export function receivePanesToSize(state: InventoryState, receipt: Receipt): InventoryState {
  const { line, count, reservation, receivedAt } = receipt;
  // The fallback id comes from the line, so a later delivery of the same line finds the material
  // that the first one added.
  const materialId = line.materialId ?? `material:direct:${line.id}`;
  // Panes arrive in the order of the line: with 2 received and a count of 3, the slice takes the
  // third to the fifth. Past the end it yields fewer panes than the count.
  const panes = panesOfLine(line).slice(line.receivedQuantity, line.receivedQuantity + count);
  // The set compares by identity, so this relies on getting back the very objects of `panes`, not
  // copies.
  const wanted = new Set(reservation ? lackedPanes(reservation, panes) : []);
  const received = panes.map((pane) => {
    const isWanted = wanted.has(pane);
    const servedBy = { ...receipt, reservation: isWanted ? reservation : null };
    return { isWanted, lot: paneLot(pane, materialId, servedBy) };
  });
  // The material is added first, as the starting value, so that it is there before any lot refers
  // to it. Panes nobody needs are booked as well.
  const stocked = received.reduce(
    (stock, { lot }) =>
      addInventoryLot(stock, {
        lot,
        movementId: lot.id.replace('lot:direct:', 'movement:purchase-receive:'),
        movementType: 'purchase_receive',
      }),
    withMaterial(state, materialId, line),
  );
  const lots = received.filter(({ isWanted }) => isWanted).map(({ lot }) => lot);
  if (!reservation || lots.length === 0) return stocked;
  // One in production keeps them as a record of what has come for it.
  const held = { ...reservation, ...holdPanes(reservation, lots) };
  // Both branches build on `stocked`, not `state`; otherwise the new lots and their receiving
  // movements would be lost.
  return needsInProduction(stocked)(reservation)
    ? consumePanes(stocked, lots, { ...held, status: 'consumed' }, receipt)
    : withReservation(stocked, held, receivedAt);
}

function withMaterial(state: InventoryState, id: string, { description }: PurchaseLine): InventoryState {
  if (state.items.some((item) => item.id === id)) return state;
  const item: InventoryItem = {
    id,
    canonicalName: description,
    alias: '',
    category: 'glass',
    trackingMode: 'rectangular_lots',
    system: false,
    source: null,
    sourceKey: null,
    active: true,
  };
  return { ...state, items: [...state.items, item] };
}

/** Without an order that waits for it, the pane is stock like any other. */
function paneLot(
  { id, widthCm, heightCm }: OrderedPane,
  materialId: string,
  { line, location, receivedAt, reservation }: Receipt,
): InventoryLot {
  // Stays undefined for a free pane, and the key is then left out of the lot altogether.
  const assignedWorkOrderId = reservation ? (reservation.workOrderId ?? line.workOrderId) : undefined;
  return {
    id: `lot:${id}:${receivedAt}`,
    materialId,
    kind: 'glass_remnant',
    quantity: 1,
    widthCm,
    heightCm,
    location,
    note: `Compra a medida · ${line.description}`,
    ...(assignedWorkOrderId !== undefined && { assignedWorkOrderId }),
    purchaseLineId: line.id,
    createdAt: receivedAt,
    updatedAt: receivedAt,
  };
}

/**
 * Takes the lots out of stock again and leaves a consuming movement for each, so the history shows
 * both arrival and use. The work order lists the new movement ids, and the reservation is stored
 * as passed in, already marked as consumed.
 */
function consumePanes(
  state: InventoryState,
  lots: readonly InventoryLot[],
  reservation: InventoryReservation,
  { line, receivedAt }: Receipt,
): InventoryState {
  const movements = lots.map((lot): InventoryMovement => {
    const { id, materialId, widthCm, heightCm } = lot;
    // Swapping the prefix gives this movement an id other than that of the lot and its receiving
    // movement. It relies on pane ids that start with "direct:", as `replace` leaves other ids
    // unchanged.
    return {
      id: id.replace('lot:direct:', 'movement:direct-consume:'),
      type: 'production_consume',
      materialId,
      lotId: id,
      quotationId: line.quotationId,
      workOrderId: reservation.workOrderId,
      quantity: 1,
      widthCm,
      heightCm,
      note: `Consumo automático de compra a medida · ${line.description}`,
      createdAt: receivedAt,
    };
  });
  const consumed = new Set(lots.map(({ id }) => id));
  return withReservation(
    {
      ...state,
      lots: state.lots.filter(({ id }) => !consumed.has(id)),
      movements: [...state.movements, ...movements],
      workOrders: state.workOrders.map((order) =>
        order.id === reservation.workOrderId
          ? {
              ...order,
              movementIds: [...order.movementIds, ...movements.map(({ id }) => id)],
              updatedAt: receivedAt,
            }
          : order,
      ),
    },
    reservation,
    receivedAt,
  );
}

/**
 * Replaces the whole reservation of the same id, so `changed` must carry all its fields. If none
 * matches, the reservations keep their contents.
 */
const withReservation = (state: InventoryState, changed: InventoryReservation, updatedAt: string): InventoryState => ({
  ...state,
  reservations: state.reservations.map((each) => (each.id === changed.id ? { ...changed, updatedAt } : each)),
});
