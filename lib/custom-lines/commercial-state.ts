import { isAmount } from '@/lib/records/amount';
import { customBarParameters } from './bar-parameters';
import { isBuilderLine } from './builder/line';
import { commonCustomFinishIdsV2, usedProfileIds } from './common-finishes';
import type { CustomCommercialCheck, CustomFinishReference } from './result-types';
import type { CustomFinishPrice, CustomHardwareDefinition, CustomLineDefinitionV2, CustomProfile } from './types';

/** Whether everything that the line's variants use can be priced: a bar, a finish for all profiles, the hardware. */
export function validateCustomCommercialConfigurationV2(line: CustomLineDefinitionV2): CustomCommercialCheck {
  const profiles = usedProfileIds(line.variants ?? [], true).map((id) => line.profiles.find((one) => one.id === id));
  if (!profiles.every(hasBarAndPrice) || commonCustomFinishIdsV2(line).length === 0) {
    return { valid: false, reason: 'profiles' };
  }
  const hardware = usedHardwareIds(line).map((id) => line.hardware.find((one) => one.id === id));
  return hardware.every((item) => isAmount(item?.unitPrice))
    ? { valid: true, reason: null }
    : { valid: false, reason: 'hardware' };
}

/** Takes a builder line that can't be priced any more back to a draft. Only the builder's last step makes it ready. */
export function reconcileCustomCommercialState(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  if (!line.builder || !isBuilderLine(line) || validateCustomCommercialConfigurationV2(line).valid) return line;
  return {
    ...line,
    builder: { ...line.builder, status: 'draft' },
    review: { ...line.review, status: 'requires_review' },
  };
}

/** Offers a profile in a finish, at first without a price, or no longer. */
export function setCustomProfileFinishEnabled(
  line: CustomLineDefinitionV2,
  profileId: string,
  finishId: string,
  enabled: boolean,
): CustomLineDefinitionV2 {
  return withFinishPrices(line, profileId, (prices) => {
    if (!enabled) return prices.filter((price) => price.finishId !== finishId);
    return prices.some((price) => price.finishId === finishId) ? prices : [...prices, { finishId, pricePerBar: 0 }];
  });
}

/** The very same line when the price is none. */
export function setCustomProfileFinishPrice(
  line: CustomLineDefinitionV2,
  profileId: string,
  finishId: string,
  pricePerBar: number,
): CustomLineDefinitionV2 {
  if (!isAmount(pricePerBar)) return line;
  return withFinishPrices(line, profileId, (prices) =>
    prices.some((price) => price.finishId === finishId)
      ? prices.map((price) => (price.finishId === finishId ? { ...price, pricePerBar } : price))
      : [...prices, { finishId, pricePerBar }],
  );
}

/** Null takes the price away; the very same line when the price is none. */
export function setCustomHardwareUnitPrice(
  line: CustomLineDefinitionV2,
  hardwareId: string,
  unitPrice: number | null,
): CustomLineDefinitionV2 {
  if (unitPrice !== null && !isAmount(unitPrice)) return line;
  const priced = (item: CustomHardwareDefinition) => (item.id === hardwareId ? { ...item, unitPrice } : item);
  return reconcileCustomCommercialState({ ...line, hardware: line.hardware.map(priced) });
}

/** The profiles that offer a finish, priced or not: it can't be removed before they give it up. */
export function findCustomFinishReferences(
  lines: readonly CustomLineDefinitionV2[],
  finishId: string,
): CustomFinishReference[] {
  return lines.flatMap((line) =>
    line.profiles
      .filter(({ finishPrices = [] }) => finishPrices.some((price) => price.finishId === finishId))
      .map((profile) => ({
        lineId: line.id,
        lineName: line.name || 'Línea sin nombre',
        profileId: profile.id,
        profileName: profile.name || 'Perfil sin nombre',
      })),
  );
}

function withFinishPrices(
  line: CustomLineDefinitionV2,
  profileId: string,
  change: (prices: CustomFinishPrice[]) => CustomFinishPrice[],
): CustomLineDefinitionV2 {
  const changed = (profile: CustomProfile) =>
    profile.id === profileId ? { ...profile, finishPrices: change(profile.finishPrices ?? []) } : profile;
  return reconcileCustomCommercialState({ ...line, profiles: line.profiles.map(changed) });
}

function hasBarAndPrice(profile: CustomProfile | undefined): boolean {
  if (!profile) return false;
  const barLength = customBarParameters(profile)?.barLengthCm ?? 0;
  return barLength > 0 && (profile.finishPrices ?? []).some(({ pricePerBar }) => pricePerBar > 0);
}

/** Every variant lists all hardware; what it doesn't use has the quantity 0. */
export function usedHardwareIds({ variants = [] }: Pick<CustomLineDefinitionV2, 'variants'>): string[] {
  const usages = variants.flatMap(({ hardwareUsages = [] }) => hardwareUsages);
  return [...new Set(usages.filter(({ quantity }) => (quantity ?? 0) > 0).map(({ hardwareId }) => hardwareId))];
}
