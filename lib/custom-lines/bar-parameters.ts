import type { CustomBarParameters, CustomProfile, CustomProfilePricing } from './types';

/** The bars that a profile comes in; older profiles hold them with their price. */
export function customBarParameters({ barParameters, pricing }: CustomProfile): CustomBarParameters | null {
  return barParameters ?? (pricing.mode === 'per_bar' ? pricing.bar : null);
}

export function unconfiguredCustomPricing(): CustomProfilePricing {
  return { mode: 'unconfigured', price: null, bar: null };
}
