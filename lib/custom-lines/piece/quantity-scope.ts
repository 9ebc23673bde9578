import type { CustomLeafSlot, CustomQuantityScope, CustomVariant } from '../types';

export interface CustomScopeSelection {
  /** How many times a usage's quantity is taken. */
  multiplier: number;
  slotIds: string[];
  valid: boolean;
}

/** The leaves that a usage is for, and how often its quantity counts. */
export function selectedSlotIds(scope: CustomQuantityScope, { leafSlots }: CustomVariant): CustomScopeSelection {
  switch (scope.type) {
    case 'per_unit':
    case 'modulation_total':
      return { multiplier: 1, slotIds: [], valid: true };
    case 'all_leaves':
      return allOf(leafSlots);
    case 'leaf_role':
      return allOf(leafSlots.filter(({ role }) => role === scope.role));
    case 'leaf_slots':
      return selectedLeaves(scope.slotIds, leafSlots);
    case 'regions':
      return leavesOfRegions(scope.regionIds, leafSlots);
    default:
      return { multiplier: 0, slotIds: [], valid: false };
  }
}

/** Leaves that are listed by their ids. One that the configuration lacks makes the list invalid. */
export function selectedLeaves(
  listedIds: readonly string[],
  leafSlots: readonly CustomLeafSlot[],
): CustomScopeSelection {
  const listed = [...new Set(listedIds)];
  const slotIds = listed.filter((listedId) => leafSlots.some(({ id }) => id === listedId));
  return {
    multiplier: slotIds.length,
    slotIds,
    valid: slotIds.length > 0 && slotIds.length === listed.length,
  };
}

const allOf = (slots: CustomLeafSlot[]): CustomScopeSelection => ({
  multiplier: slots.length,
  slotIds: slots.map(({ id }) => id),
  valid: slots.length > 0,
});

/** A region counts once, however many leaves lie in it. */
function leavesOfRegions(regionIds: string[], leafSlots: CustomLeafSlot[]): CustomScopeSelection {
  const listed = new Set(regionIds);
  const slots = leafSlots.filter(({ regionId }) => regionId !== undefined && listed.has(regionId));
  const found = new Set(slots.map(({ regionId }) => regionId));
  return {
    multiplier: found.size,
    slotIds: slots.map(({ id }) => id),
    valid: found.size > 0 && found.size === listed.size,
  };
}
