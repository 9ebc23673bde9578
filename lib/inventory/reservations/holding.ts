import { roundTo } from '@/lib/records/rounding';
import type { InventoryReservation, ReservationAllocation } from '../types';

type Holding = Pick<
  InventoryReservation,
  'status' | 'reservedLotIds' | 'reservedQuantity' | 'shortageQuantity' | 'allocations' | 'shortageDescription'
>;

/** What a reservation says of the stock that it holds and of what it lacks, in cuts, panes or pieces. */
export function holding(allocations: ReservationAllocation[], reserved: number, shortage: number): Holding {
  const shortageQuantity = roundTo(shortage, 2);
  return {
    status: shortageQuantity > 0 ? 'shortage' : 'active',
    reservedLotIds: [...new Set(allocations.map(({ lotId }) => lotId))],
    reservedQuantity: Math.max(0, roundTo(reserved, 2)),
    shortageQuantity,
    allocations,
    shortageDescription: shortageQuantity > 0 ? `Faltan ${shortageQuantity} unidad(es) física(s).` : '',
  };
}
