import type { ReservationAllocation } from '../types';

export interface AllocationResult<Allocation extends ReservationAllocation = ReservationAllocation> {
  allocations: Allocation[];
  /** What no free stock covers, in cuts, panes or pieces. */
  shortage: number;
}
