import { roundTo } from '@/lib/engine/rounding';
import type { HardwareRequirement, InventoryState, UnitAllocation } from '../types';
import { reservedUnitQuantity } from './held-stock';
import type { AllocationResult } from './types';

/** Takes pieces from lot after lot. */
export function allocateUnitRequirement(
  state: InventoryState,
  { materialId, quantity }: Pick<HardwareRequirement, 'materialId' | 'quantity'>,
): AllocationResult<UnitAllocation> {
  let wanted = Math.max(0, quantity || 0);
  if (materialId === null) return { allocations: [], shortage: wanted };
  const allocations: UnitAllocation[] = [];
  for (const lot of state.lots) {
    if (wanted === 0) break;
    if (lot.materialId !== materialId || lot.kind !== 'units' || lot.assignedWorkOrderId) continue;
    const taken = Math.min(wanted, lot.quantity - reservedUnitQuantity(state, lot.id));
    if (!(taken > 0)) continue;
    allocations.push({ kind: 'units', lotId: lot.id, quantity: taken });
    wanted = roundTo(wanted - taken, 2);
  }
  return { allocations, shortage: wanted };
}
