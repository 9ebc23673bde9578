import { deterministicCustomLineId } from '../line-id';
import { defaultCustomSlidingPattern } from '../sliding-patterns';
import type {
  CustomApertureType,
  CustomLeafCount,
  CustomLeafSlot,
  CustomLineDefinitionV2,
  CustomVariant,
} from '../types';
import { normalizeCustomVariantDesign } from '../variant-design';
import { withCommonFrame } from './frame-usages';

/** The opening types and leaf counts that the line is built in, and their combinations: its variants. */

/** Variants of an opening type that is no longer offered go. */
export function updateSupportedApertures(
  line: CustomLineDefinitionV2,
  supportedApertures: CustomApertureType[],
): CustomLineDefinitionV2 {
  const variants = remainingVariants(line, ({ apertureType }) => supportedApertures.includes(apertureType));
  return { ...line, supportedApertures, variants };
}

/** Variants of a leaf count that is no longer offered go. */
export function updateSupportedLeafCounts(
  line: CustomLineDefinitionV2,
  supportedLeafCounts: CustomLeafCount[],
): CustomLineDefinitionV2 {
  const variants = remainingVariants(line, ({ leafCount }) => supportedLeafCounts.includes(leafCount));
  return { ...line, supportedLeafCounts, variants };
}

export function setVariantEnabled(
  line: CustomLineDefinitionV2,
  apertureType: CustomApertureType,
  leafCount: CustomLeafCount,
  enabled: boolean,
): CustomLineDefinitionV2 {
  const variants = line.variants ?? [];
  const present = variants.find((one) => one.apertureType === apertureType && one.leafCount === leafCount);
  if (Boolean(present) === enabled) return line;
  return {
    ...line,
    variants: present
      ? remainingVariants(line, ({ id }) => id !== present.id)
      : [...variants, createEmptyVariant(line, apertureType, leafCount)],
  };
}

/**
 * Those that were switched on last may lack the common frame yet: they get it before it goes with the others. Where none
 * goes it waits, as a variant with a frame counts as filled in, and isn't switched off without a question.
 */
function remainingVariants(line: CustomLineDefinitionV2, stays: (variant: CustomVariant) => boolean): CustomVariant[] {
  const { variants = [] } = line;
  return variants.every(stays) ? variants : (withCommonFrame(line).variants ?? []).filter(stays);
}

export function updateCustomVariant(line: CustomLineDefinitionV2, variant: CustomVariant): CustomLineDefinitionV2 {
  return { ...line, variants: line.variants?.map((stored) => (stored.id === variant.id ? variant : stored)) };
}

/** Whether it can be removed without losing the user's work. */
export function isVariantEmpty({ profileUsages, leafSlots }: CustomVariant): boolean {
  const isSlotEmpty = ({ role, verticalProfileIds, horizontalProfileIds }: CustomLeafSlot) =>
    role === null && verticalProfileIds.length === 0 && horizontalProfileIds.length === 0;
  return profileUsages.length === 0 && leafSlots.every(isSlotEmpty);
}

/** Its ids depend on nothing but the line and the combination, so one that is enabled again gets the same. */
export function createEmptyVariant(
  line: CustomLineDefinitionV2,
  apertureType: CustomApertureType,
  leafCount: CustomLeafCount,
): CustomVariant {
  const path = `builder-variant:${apertureType}:${leafCount}`;
  const id = deterministicCustomLineId(line.id, path, 0, { apertureType, leafCount });
  const slidingPattern = apertureType === 'corrediza' ? defaultCustomSlidingPattern(leafCount) : null;
  const variant: CustomVariant = {
    id,
    apertureType,
    leafCount,
    slidingPattern,
    enabled: true,
    leafSlots: Array.from({ length: leafCount }, (_, index) => ({
      id: deterministicCustomLineId(line.id, `variant:${id}:slot`, index, { apertureType, index, leafCount }),
      index,
      role: null,
      verticalProfileIds: [],
      horizontalProfileIds: [],
      glassRuleId: null,
    })),
    profileUsages: [],
    gridUsages: [],
    gridTemplates: [],
    glassUsages: [],
    fillUsages: [],
    hardwareUsages: [],
  };
  return slidingPattern ? normalizeCustomVariantDesign(variant) : variant;
}
