import { roundTo } from '@/lib/records/rounding';
import type { InventoryMovement, InventoryReservation, LinearAllocation, ReservationAllocation } from '../types';

type Booking = Pick<InventoryMovement, 'id' | 'type' | 'note' | 'createdAt' | 'workOrderId'>;

/** One entry of the ledger for each bar, sheet or number of pieces that is held or given back. */
export function allocationMovements(
  { materialId, quotationId }: InventoryReservation,
  allocations: readonly ReservationAllocation[],
  book: (index: number) => Booking,
): InventoryMovement[] {
  if (materialId === null) return [];
  return allocations.map((allocation, index) => ({
    ...book(index),
    materialId,
    lotId: allocation.lotId,
    quotationId,
    ...amountOf(allocation),
  }));
}

/** What a reservation gives back. */
export const releaseMovements = (reservation: InventoryReservation, releasedAt: string): InventoryMovement[] =>
  allocationMovements(reservation, reservation.allocations, (index) => ({
    id: `movement:release:${reservation.id}:${index}:${releasedAt}`,
    type: 'release',
    note: `Liberación de reserva · ${reservation.requirement.label}`,
    createdAt: releasedAt,
  }));

/** Pieces by their number, a bar by what is cut from it, without kerfs and trim. */
export function amountOf(allocation: ReservationAllocation): Pick<InventoryMovement, 'quantity' | 'lengthCm'> {
  if (allocation.kind === 'units') return { quantity: allocation.quantity };
  return allocation.kind === 'linear' ? { quantity: 1, lengthCm: lengthOfCuts(allocation) } : { quantity: 1 };
}

const lengthOfCuts = ({ cutsCm }: LinearAllocation): number =>
  roundTo(
    cutsCm.reduce((sum, cut) => sum + cut, 0),
    2,
  );
