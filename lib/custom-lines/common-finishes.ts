import type { CustomLineDefinitionV2 } from './types';

/** The profiles that a piece of the variant is made of, each once; the grid brings those of all its templates. */
export function requiredCustomProfileIds(
  line: CustomLineDefinitionV2,
  variantId: string,
  includeGrid: boolean,
): string[] {
  const { profileUsages = [], gridUsages = [] } = line.variants?.find(({ id }) => id === variantId) ?? {};
  const usages = includeGrid ? [...profileUsages, ...gridUsages] : profileUsages;
  return [...new Set(usages.map(({ profileId }) => profileId))];
}

/** The finishes that every profile of the piece has a price for. */
export function commonCustomFinishIds(line: CustomLineDefinitionV2, variantId: string, includeGrid: boolean): string[] {
  const [first = [], ...others] = requiredCustomProfileIds(line, variantId, includeGrid).map((id) =>
    pricedFinishIds(line, id),
  );
  return first.filter((finishId) => others.every((finishIds) => finishIds.includes(finishId)));
}

/** One finish for every profile of the piece, or null where a profile has no price for it. */
export function buildUniformCustomFinishSelections(
  line: CustomLineDefinitionV2,
  variantId: string,
  finishId: string,
  includeGrid: boolean,
): Record<string, string> | null {
  if (!commonCustomFinishIds(line, variantId, includeGrid).includes(finishId)) return null;
  const profileIds = requiredCustomProfileIds(line, variantId, includeGrid);
  return Object.fromEntries(profileIds.map((profileId) => [profileId, finishId]));
}

function pricedFinishIds(line: CustomLineDefinitionV2, profileId: string): string[] {
  const prices = line.profiles.find(({ id }) => id === profileId)?.finishPrices ?? [];
  return prices
    .filter(({ finishId, pricePerBar }) => finishId.trim() && Number.isFinite(pricePerBar) && pricePerBar > 0)
    .map(({ finishId }) => finishId);
}
