/*
 * Goes through the lots in the order the state lists them, takes from each what other reservations
 * leave free, and returns the uncovered rest as the shortage.
 */
import { roundTo } from '@/lib/records/rounding';
import type { HardwareRequirement, InventoryState, UnitAllocation } from '../types';
import { reservedUnitQuantity } from './held-stock';
import type { AllocationResult } from './types';

/** Takes pieces from lot after lot. */
export function allocateUnitRequirement(
  state: InventoryState,
  { materialId, quantity }: Pick<HardwareRequirement, 'materialId' | 'quantity'>,
): AllocationResult<UnitAllocation> {
  // NaN and negative quantities count as 0, so they yield neither allocations nor a shortage.
  let wanted = Math.max(0, quantity || 0);
  if (materialId === null) return { allocations: [], shortage: wanted };
  const allocations: UnitAllocation[] = [];
  for (const lot of state.lots) {
    if (wanted === 0) break;
    if (lot.materialId !== materialId || lot.kind !== 'units' || lot.assignedWorkOrderId) continue;
    // Rounded, as 0.7, 0.2 and 0.1 of one cartridge don't quite add up to it.
    const free = roundTo(lot.quantity - reservedUnitQuantity(state, lot.id), 2);
    const taken = Math.min(wanted, free);
    // Written as a negation so that NaN is skipped too, as is a lot with more held than it has.
    if (!(taken > 0)) continue;
    allocations.push({ kind: 'units', lotId: lot.id, quantity: taken });
    wanted = roundTo(wanted - taken, 2);
  }
  return { allocations, shortage: wanted };
}
