import type { InventoryRequirement, InventoryState } from '../types';
import { allocateLinearRequirement } from './allocate-linear';
import { allocateRectangularRequirement } from './allocate-rectangular';
import { allocateUnitRequirement } from './allocate-units';
import type { AllocationResult } from './types';

/** Finds free stock for a requirement, by what the requirement counts. */
export function allocateRequirement(state: InventoryState, requirement: InventoryRequirement): AllocationResult {
  if ('cutLengthsCm' in requirement) return allocateLinearRequirement(state, requirement);
  if ('rectangles' in requirement) return allocateRectangularRequirement(state, requirement);
  return allocateUnitRequirement(state, requirement);
}

/** How much a requirement asks for, in cuts, panes or pieces. */
export function requestedQuantity(requirement: InventoryRequirement): number {
  if ('cutLengthsCm' in requirement) return requirement.cutLengthsCm.length;
  if ('rectangles' in requirement) return requirement.rectangles.reduce((sum, { quantity }) => sum + quantity, 0);
  return requirement.quantity;
}
