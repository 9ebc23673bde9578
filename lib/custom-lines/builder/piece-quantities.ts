import { selectedSlotIds } from '../piece/quantity-scope';
import type { CustomQuantityScope, CustomVariant } from '../types';

/**
 * The earlier builder could count cuts and hardware for each leaf. The cards say how many one piece takes, so the total
 * stands there: two for each of two leaves, shown as 2, would be corrected to 4 and cut eight times.
 */
export function withPieceQuantities(variant: CustomVariant): CustomVariant {
  const total = <Usage extends { quantity: number | null; scope: CustomQuantityScope }>(usage: Usage): Usage => {
    const { quantity, scope } = usage;
    if (scope.type === 'per_unit' || scope.type === 'modulation_total') return usage;
    // Leaves that the configuration has no more keep a piece from being calculated; the user sees the number and decides.
    const times = Math.max(selectedSlotIds(scope, variant).multiplier, 1);
    return { ...usage, quantity: quantity === null ? null : quantity * times, scope: { type: 'per_unit' } };
  };
  return {
    ...variant,
    profileUsages: variant.profileUsages.map(total),
    hardwareUsages: variant.hardwareUsages?.map(total),
  };
}
