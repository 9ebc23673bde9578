import type { CustomBarParameters, CustomLineDefinitionV2, CustomProfile, CustomProfilePricing } from './types';

/** The bars that a profile comes in; older profiles hold them with their price. */
export function customBarParameters({ barParameters, pricing }: CustomProfile): CustomBarParameters | null {
  return barParameters ?? (pricing.mode === 'per_bar' ? pricing.bar : null);
}

/** By profile id; undefined where the profile has no bars yet. */
export const barLengthsOf = ({ profiles }: CustomLineDefinitionV2): ReadonlyMap<string, number | undefined> =>
  new Map(profiles.map((profile) => [profile.id, customBarParameters(profile)?.barLengthCm]));

export function unconfiguredCustomPricing(): CustomProfilePricing {
  return { mode: 'unconfigured', price: null, bar: null };
}
