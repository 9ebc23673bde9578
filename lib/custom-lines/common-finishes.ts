import type { CustomLineDefinitionV2, CustomVariant } from './types';
import { gridUsagesForTemplate } from './variant-design';

/**
 * The profiles that a piece of the variant is made of, each once. The grid brings those of its design, or of all designs
 * while none is chosen.
 */
export function requiredCustomProfileIds(
  line: CustomLineDefinitionV2,
  variantId: string,
  includeGrid: boolean,
  gridTemplateId: string | null = null,
): string[] {
  const variants = line.variants?.filter(({ id }) => id === variantId) ?? [];
  const withChosenGrid = (variant: CustomVariant): CustomVariant =>
    gridTemplateId ? { ...variant, gridUsages: gridUsagesForTemplate(variant, gridTemplateId) } : variant;
  return usedProfileIds(variants.map(withChosenGrid), includeGrid);
}

/** The finishes that every profile of the piece has a price for. */
export function commonCustomFinishIds(
  line: CustomLineDefinitionV2,
  variantId: string,
  includeGrid: boolean,
  gridTemplateId?: string | null,
): string[] {
  return sharedFinishIds(line, requiredCustomProfileIds(line, variantId, includeGrid, gridTemplateId));
}

/** The finishes in which the variant, or else every variant of the line, can be built with any of its grids. */
export function commonCustomFinishIdsV2(line: CustomLineDefinitionV2, variantId?: string): string[] {
  if (variantId) return commonCustomFinishIds(line, variantId, true);
  return sharedFinishIds(line, usedProfileIds(line.variants ?? [], true));
}

/** One finish for every profile of the piece, or null where a profile has no price for it. */
export function buildUniformCustomFinishSelections(
  line: CustomLineDefinitionV2,
  variantId: string,
  finishId: string,
  includeGrid: boolean,
  gridTemplateId?: string | null,
): Record<string, string> | null {
  if (!commonCustomFinishIds(line, variantId, includeGrid, gridTemplateId).includes(finishId)) return null;
  const profileIds = requiredCustomProfileIds(line, variantId, includeGrid, gridTemplateId);
  return Object.fromEntries(profileIds.map((profileId) => [profileId, finishId]));
}

export function usedProfileIds(variants: readonly CustomVariant[], includeGrid: boolean): string[] {
  const usages = variants.flatMap(({ profileUsages, gridUsages = [] }) =>
    includeGrid ? [...profileUsages, ...gridUsages] : profileUsages,
  );
  return [...new Set(usages.map(({ profileId }) => profileId))];
}

function sharedFinishIds(line: CustomLineDefinitionV2, profileIds: string[]): string[] {
  const [first = [], ...others] = profileIds.map((id) => pricedFinishIds(line, id));
  return [...new Set(first)].filter((finishId) => others.every((finishIds) => finishIds.includes(finishId)));
}

function pricedFinishIds(line: CustomLineDefinitionV2, profileId: string): string[] {
  const prices = line.profiles.find(({ id }) => id === profileId)?.finishPrices ?? [];
  return prices
    .filter(({ finishId, pricePerBar }) => finishId.trim() && Number.isFinite(pricePerBar) && pricePerBar > 0)
    .map(({ finishId }) => finishId);
}
