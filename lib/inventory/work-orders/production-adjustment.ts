/*
 * Checks an adjustment, changes the lots and the shortages of its order, and then writes one
 * movement and links it to the order. Taking and returning are separate paths that both hand back
 * a new state with the core of the movement, which is completed in one place. A failed check
 * throws before anything is returned, so the caller's state stays as it was.
 */
import { isoNow } from '@/lib/records/iso-now';
import { isPositive } from '../positive-number';
import { takeExtraLength, takeExtraQuantity } from '../stock-out/take-extra-stock';
import type { InventoryMovement, InventoryState, ProductionAdjustment, WorkOrder } from '../types';
import { coverCuts, coverShortage, measuresOf, reopenShortage, type Measures } from './taken-by-hand';
import { changeWorkOrder, workOrderById } from './work-orders';

type ExtraConsumption = Extract<ProductionAdjustment, { kind: 'consume_extra' }>;
type StockReturn = Extract<ProductionAdjustment, { kind: 'return_to_stock' }>;

/** What an adjustment does to the stock, and what the ledger says of it. */
interface Adjusted {
  /**
   * Still without the new movement: the shortages are settled against the earlier ones.
   */
  state: InventoryState;
  movement: Pick<InventoryMovement, 'type' | 'materialId' | 'lotId' | 'quantity'> & Measures;
}

/** Books material that an order in production took beyond its reservations, or gave back. */
export function applyProductionAdjustment(
  state: InventoryState,
  adjustment: ProductionAdjustment,
  adjustedAt: string = isoNow(),
): InventoryState {
  const note = adjustment.note.trim();
  if (!note) throw new Error('La nota del ajuste es obligatoria.');
  const order = workOrderById(state, adjustment.workOrderId);
  if (order.status !== 'in_production') throw new Error('Sólo se ajusta material en una orden en producción.');
  // A return carries its quantity in the lot that comes back.
  const { quantity } = adjustment.kind === 'consume_extra' ? adjustment : adjustment.lot;
  if (!isPositive(quantity)) throw new Error('La cantidad del ajuste debe ser mayor que cero.');

  const adjusted =
    adjustment.kind === 'consume_extra'
      ? consumeExtra(state, order, adjustment, note, adjustedAt)
      : returnToStock(state, order, adjustment, note, adjustedAt);
  const { movementId: id } = adjustment;
  const movement = {
    ...adjusted.movement,
    id,
    quotationId: order.quotationId,
    workOrderId: order.id,
    note,
    createdAt: adjustedAt,
  };
  const booked = changeWorkOrder(adjusted.state, order, { movementIds: [...order.movementIds, id] }, adjustedAt);
  // Appended last, as the order of movements matters: a later return is matched with the newest
  // equal entry before it.
  return { ...booked, movements: [...booked.movements, movement] };
}

function returnToStock(
  state: InventoryState,
  order: WorkOrder,
  { lot, movementId }: StockReturn,
  note: string,
  returnedAt: string,
): Adjusted {
  if (!lot.materialId.trim()) throw new Error('El material devuelto es obligatorio.');
  if (state.lots.some(({ id }) => id === lot.id)) throw new Error('El lote devuelto ya existe.');
  // The new date also marks the reservations that this return reopens.
  const returned = { ...lot, note, createdAt: returnedAt, updatedAt: returnedAt, sourceMovementId: movementId };
  const { materialId, id: lotId, quantity } = lot;
  return {
    state: reopenShortage({ ...state, lots: [...state.lots, returned] }, order, returned),
    movement: { type: 'production_return', materialId, lotId, quantity, ...measuresOf(lot) },
  };
}

/**
 * Without a length whole units are taken and cover missing ones; with a length, equal cuts are
 * made and cover the missing cuts that fit in them.
 */
function consumeExtra(
  state: InventoryState,
  order: WorkOrder,
  { materialId, lotId, quantity, lengthCm, movementId }: ExtraConsumption,
  note: string,
  takenAt: string,
): Adjusted {
  const lot = state.lots.find(({ id }) => id === lotId);
  // An unknown lot has no material to compare and fails here too.
  if (lot?.materialId !== materialId) throw new Error('El lote seleccionado no corresponde al material.');
  if (quantity > lot.quantity) throw new Error('La cantidad supera la existencia del lote.');
  const movement = { type: 'adjustment_out', materialId, lotId, quantity, ...measuresOf(lot) } as const;
  if (lengthCm === undefined) {
    const left = takeExtraQuantity(state, lot, quantity, takenAt);
    // Known by its movement: what is left of the lot keeps its id.
    return { state: coverShortage(left, order, { ...lot, id: movementId, quantity }, takenAt), movement };
  }

  if (!['full_bar', 'remnant'].includes(lot.kind) || !lot.lengthCm) {
    throw new Error('El lote no admite consumo por longitud.');
  }
  if (!isPositive(lengthCm) || lengthCm > lot.lengthCm) {
    throw new Error('La longitud supera la existencia del rollo.');
  }
  // Half a bar in stock is still one to cut from.
  const bars = Math.ceil(quantity);
  let cut = state;
  // One bar at a time, each from the state that the last one left, because a cut can move or
  // shorten the holds of others. The rests need ids of their own: the second bar of movement
  // "extra" leaves "lot:partial:extra:2".
  for (let bar = 1; bar <= bars; bar += 1) {
    const restLotId = `${lotId}:partial:${movementId}${bar === 1 ? '' : `:${bar}`}`;
    cut = takeExtraLength(cut, lotId, { lengthCm, restLotId, note }, takenAt);
  }
  // The length of the bar before the cut goes along, since the saw needs room between the cuts.
  const taken = { id: movementId, materialId, quantity: bars, barLengthCm: lot.lengthCm, lengthCm };
  return { state: coverCuts(cut, order, taken, takenAt), movement: { ...movement, quantity: bars, lengthCm } };
}
