import { reconcileCustomCommercialState } from './commercial-state';
import type { CustomHardwareDefinition, CustomLineDefinitionV2, CustomProfile } from './types';

/** The costs of a line, or of only some of its profiles and hardware. */
export interface CustomLineCosts {
  profiles: readonly Pick<CustomProfile, 'id' | 'finishPrices'>[];
  hardware: readonly Pick<CustomHardwareDefinition, 'id' | 'unitPrice'>[];
}

/**
 * The line with costs from elsewhere. The builder and the cost editor hold copies of one line: each takes over what the
 * other has stored without losing what was typed in it. What `costs` doesn't name keeps its own.
 */
export function withCustomLineCosts(line: CustomLineDefinitionV2, costs: CustomLineCosts): CustomLineDefinitionV2 {
  const profiles = new Map(costs.profiles.map((profile) => [profile.id, profile]));
  const hardware = new Map(costs.hardware.map((item) => [item.id, item]));
  return reconcileCustomCommercialState({
    ...line,
    profiles: line.profiles.map((profile) => {
      const finishPrices = profiles.get(profile.id)?.finishPrices;
      return finishPrices ? { ...profile, finishPrices } : profile;
    }),
    hardware: line.hardware.map((item) => {
      const priced = hardware.get(item.id);
      return priced ? { ...item, unitPrice: priced.unitPrice } : item;
    }),
  });
}
