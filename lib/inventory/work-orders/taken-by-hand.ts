import { KERF } from '@/lib/engine/bars/bars';
import { grouped } from '@/lib/records/grouped';
import { roundTo } from '@/lib/records/rounding';
import { sameJson } from '@/lib/records/same-json';
import { holding } from '../reservations/holding';
import { remainingLinearCuts } from '../reservations/remaining';
import { fillReservationShortage } from '../reservations/reservations';
import { amountHeld } from '../stock-out/give-way';
import type {
  InventoryLot,
  InventoryMovement,
  InventoryReservation,
  InventoryState,
  LinearAllocation,
  WorkOrder,
} from '../types';
import { reservationsOfOrder } from './order-material';

/** What an order takes by hand is first what it still lacked, also after a wrong cut: nobody can tell the two apart. */
export function coverShortage(
  state: InventoryState,
  order: WorkOrder,
  taken: InventoryLot,
  takenAt: string,
): InventoryState {
  const lacking = lackingOf(state, order, taken.materialId);
  const { reservations } = lacking.reduce((covered, { id }) => fillReservationShortage(covered, id, takenAt).state, {
    ...state,
    lots: [taken],
    reservations: lacking,
  });
  return withCovered(state, reservations);
}

/** So many equal bars of which the same length was cut by hand. */
interface CutBars {
  id: string;
  materialId: string;
  quantity: number;
  barLengthCm: number;
  lengthCm: number;
}

/** The same for a typed length: it covers the missing cuts that it is made of, the longest first. */
export function coverCuts(
  state: InventoryState,
  order: WorkOrder,
  { id, materialId, quantity, barLengthCm, lengthCm }: CutBars,
  takenAt: string,
): InventoryState {
  const bars = Array.from({ length: quantity }, () => ({ typed: lengthCm, room: barLengthCm }));
  // Several profiles may take the same bars: the longest of all of them comes first.
  const missing = lackingOf(state, order, materialId)
    .flatMap((reservation) => remainingLinearCuts(reservation).map((cut) => ({ reservation, cut })))
    .sort((one, other) => other.cut - one.cut);
  const taken = missing.flatMap(({ reservation, cut }) => {
    const lotUnitIndex = bars.findIndex((bar) => takeCut(bar, cut));
    return lotUnitIndex < 0 ? [] : [{ reservation, cut, lotUnitIndex }];
  });
  const covered = [...grouped(taken, ({ reservation }) => reservation)].map(([reservation, cuts]) => {
    const allocations = [
      ...reservation.allocations,
      ...cuts.map(({ cut, lotUnitIndex }): LinearAllocation => {
        return { kind: 'linear', lotId: id, lotUnitIndex, cutsCm: [cut], remainingLengthCm: 0 };
      }),
    ];
    const shortage = remainingLinearCuts({ ...reservation, allocations }).length;
    const held = holding(allocations, reservation.reservedQuantity + cuts.length, shortage);
    return { ...reservation, ...held, updatedAt: takenAt };
  });
  return withCovered(state, covered);
}

/** Who cuts types the printed length, rounded to 1/8" at the coarsest: the cut can be longer by half of that. */
const ROUNDED_OFF_CM = 0.16;

/**
 * The typed length is that of the cuts, without what the saw took between them. The bar itself must have had room for
 * that: who types 610 for a whole one got no two cuts of 305 from it.
 */
function takeCut(bar: { typed: number; room: number }, cut: number): boolean {
  const shortest = roundTo(cut - ROUNDED_OFF_CM, 2);
  if (shortest > bar.typed || cut > bar.room) return false;
  bar.typed = roundTo(bar.typed - shortest, 2);
  bar.room = roundTo(bar.room - cut - KERF, 2);
  return true;
}

const lackingOf = (state: InventoryState, order: WorkOrder, materialId: string): InventoryReservation[] =>
  reservationsOfOrder(state, order).filter(
    (reservation) =>
      reservation.status === 'consumed' && reservation.materialId === materialId && reservation.shortageQuantity > 0,
  );

function withCovered(state: InventoryState, reservations: readonly InventoryReservation[]): InventoryState {
  const covered = new Map(reservations.map((reservation) => [reservation.id, reservation]));
  return {
    ...state,
    reservations: state.reservations.map((reservation) => {
      const filled = covered.get(reservation.id);
      return filled ? { ...filled, status: 'consumed' } : reservation;
    }),
  };
}

/** What comes back just as it was taken by hand had been entered by mistake: what it covered is missing again. */
export function reopenShortage(state: InventoryState, order: WorkOrder, returned: InventoryLot): InventoryState {
  const taken = newestTaken(state, order, returned);
  if (!taken) return state;
  const reopened = (reservation: InventoryReservation): InventoryReservation => {
    const covered = reservation.allocations.filter(({ lotId }) => lotId === taken.id);
    if (covered.length === 0) return reservation;
    const left = reservation.allocations.filter(({ lotId }) => lotId !== taken.id);
    const missing = covered.reduce((sum, held) => sum + amountHeld(held), 0);
    const { reservedQuantity, shortageQuantity } = reservation;
    return {
      ...reservation,
      ...holding(left, reservedQuantity - missing, shortageQuantity + missing),
      status: 'consumed',
      updatedAt: returned.updatedAt,
    };
  };
  return { ...state, reservations: state.reservations.map(reopened) };
}

/** The newest entry of the very same material that hasn't come back yet. */
function newestTaken(
  { movements }: InventoryState,
  order: WorkOrder,
  { materialId, quantity, ...lot }: InventoryLot,
): InventoryMovement | undefined {
  const taken: InventoryMovement[] = [];
  for (const movement of movements) {
    const isSame =
      movement.workOrderId === order.id &&
      movement.materialId === materialId &&
      movement.quantity === quantity &&
      sameJson(measuresOf(movement), measuresOf(lot));
    if (isSame && movement.type === 'adjustment_out') taken.push(movement);
    if (isSame && movement.type === 'production_return') taken.pop();
  }
  return taken.at(-1);
}

export type Measures = Pick<InventoryLot, 'lengthCm' | 'widthCm' | 'heightCm'>;

export const measuresOf = ({ lengthCm, widthCm, heightCm }: Measures): Measures => ({
  ...(lengthCm !== undefined && { lengthCm }),
  ...(widthCm !== undefined && { widthCm }),
  ...(heightCm !== undefined && { heightCm }),
});
