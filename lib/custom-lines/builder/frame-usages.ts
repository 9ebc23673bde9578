import { withEntry } from '@/lib/records/with-entry';
import { deterministicCustomLineId } from '../line-id';
import type { CustomLineDefinitionV2, CustomProfileUsage, CustomVariant } from '../types';

/**
 * The frame is filled in once and counts for every variant: each holds a copy of the cut, and the copies share a
 * `configurationKey`. Lines of the earlier builder have frame cuts without one.
 */

/** Each frame cut once, as the builder lists it. */
export function commonFrameUsages({ variants = [] }: CustomLineDefinitionV2): CustomProfileUsage[] {
  const frameUsages = variants
    .flatMap(({ profileUsages }) => profileUsages)
    .filter(({ assemblyRole }) => assemblyRole === 'frame');
  const firstOfEach = new Map<string, CustomProfileUsage>();
  for (const usage of frameUsages) {
    const key = frameUsageKey(usage);
    if (!firstOfEach.has(key)) firstOfEach.set(key, usage);
  }
  return [...firstOfEach.values()];
}

/** Gives every variant the frame cut as it is now, in the place of its earlier copy. */
export function upsertCommonFrameUsage(
  line: CustomLineDefinitionV2,
  usage: CustomProfileUsage,
): CustomLineDefinitionV2 {
  const configurationKey =
    usage.configurationKey ?? deterministicCustomLineId(line.id, 'simple-frame', 0, { sourceId: usage.id });
  const template: CustomProfileUsage = {
    ...usage,
    configurationKey,
    assemblyRole: 'frame',
    scope: { type: 'per_unit' },
  };
  // A cut without a key gives way to its copy, or its variant would have it twice.
  const isCopy = (stored: CustomProfileUsage) =>
    stored.configurationKey === configurationKey || (!stored.configurationKey && stored.id === usage.id);

  const withCopy = (variant: CustomVariant): CustomVariant => {
    const { id: variantId, profileUsages } = variant;
    const earlier = profileUsages.find(isCopy);
    if (earlier) {
      const copy = { ...template, id: earlier.id };
      return { ...variant, profileUsages: withEntry(profileUsages, earlier, copy) };
    }
    const path = `variant:${variantId}:simple-frame`;
    const id = deterministicCustomLineId(line.id, path, profileUsages.length, { configurationKey });
    return { ...variant, profileUsages: [...profileUsages, { ...template, id }] };
  };
  return { ...line, variants: line.variants?.map(withCopy) };
}

/**
 * Gives variants that were switched on later the frame of the others: without it their windows miss its cuts and its
 * price. Drafts of the earlier builder have frames without a key, which can differ from variant to variant.
 */
export function withCommonFrame(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const isMissing = (key: string) =>
    line.variants?.some(({ profileUsages }) => !profileUsages.some(({ configurationKey }) => configurationKey === key));
  return commonFrameUsages(line)
    .filter(({ configurationKey }) => configurationKey && isMissing(configurationKey))
    .reduce(upsertCommonFrameUsage, line);
}

/**
 * Puts the edited cut in the place of a listed one, in every variant. Where the earlier builder gave variants frames of
 * their own it stays in its variant: as a copy it would double the frames of the others.
 */
export function replaceFrameUsage(
  line: CustomLineDefinitionV2,
  listed: CustomProfileUsage,
  edited: CustomProfileUsage,
): CustomLineDefinitionV2 {
  const { variants = [] } = line;
  const isOneOfSeveral = !listed.configurationKey && variants.filter(hasOwnFrame).length > 1;
  if (!isOneOfSeveral) return upsertCommonFrameUsage(line, edited);
  const withEdited = ({ profileUsages }: CustomVariant) => withEntry(profileUsages, listed, edited);
  return { ...line, variants: variants.map((variant) => ({ ...variant, profileUsages: withEdited(variant) })) };
}

const hasOwnFrame = ({ profileUsages }: CustomVariant): boolean =>
  profileUsages.some(({ assemblyRole, configurationKey }) => assemblyRole === 'frame' && !configurationKey);

/** Takes the frame cut that is listed under the key from every variant. */
export function removeCommonFrameUsage(line: CustomLineDefinitionV2, key: string): CustomLineDefinitionV2 {
  return {
    ...line,
    variants: line.variants?.map((variant) => ({
      ...variant,
      profileUsages: variant.profileUsages.filter((usage) => frameUsageKey(usage) !== key),
    })),
  };
}

/** What the builder knows a frame cut by. */
export const frameUsageKey = ({ configurationKey, id }: CustomProfileUsage): string => configurationKey ?? id;
