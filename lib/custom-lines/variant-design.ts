import { readGridTemplates } from './grid-templates';
import {
  applyCustomSlidingPattern,
  defaultCustomSlidingPattern,
  isCustomSlidingPatternForLeafCount,
} from './sliding-patterns';
import type {
  CustomGridTemplate,
  CustomGridUsage,
  CustomLineDefinitionV2,
  CustomSlidingPattern,
  CustomVariant,
} from './types';

/** The variant with its sliding pattern, leaf roles and grid designs in order. Doing it twice changes nothing more. */
export function normalizeCustomVariantDesign(variant: CustomVariant): CustomVariant {
  const slidingPattern = readSlidingPattern(variant);
  const gridTemplates = readGridTemplates(variant);
  const templateIds = new Set<string | null>(gridTemplates.map(({ id }) => id));
  const design: CustomVariant = {
    ...variant,
    slidingPattern,
    gridTemplates,
    gridUsages: (variant.gridUsages ?? []).map((usage) => ({
      ...usage,
      templateId: templateIds.has(usage.templateId) ? usage.templateId : (gridTemplates[0]?.id ?? null),
    })),
  };
  return slidingPattern ? applyCustomSlidingPattern(design, slidingPattern) : design;
}

export function normalizeCustomLineDesign(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  return line.variants ? { ...line, variants: line.variants.map(normalizeCustomVariantDesign) } : line;
}

/** The chosen grid design. One that no longer exists gives way to the variant's first. */
export function gridTemplateById(variant: CustomVariant, templateId: string | null): CustomGridTemplate | null {
  const { gridTemplates = [] } = normalizeCustomVariantDesign(variant);
  return gridTemplates.find(({ id }) => id === templateId) ?? gridTemplates[0] ?? null;
}

/** The cuts of a grid design; without an id, of the first. */
export function gridUsagesForTemplate(variant: CustomVariant, templateId?: string | null): CustomGridUsage[] {
  const { gridTemplates = [], gridUsages = [] } = normalizeCustomVariantDesign(variant);
  const chosenId = templateId || gridTemplates[0]?.id;
  return chosenId ? gridUsages.filter((usage) => usage.templateId === chosenId) : [];
}

function readSlidingPattern(variant: CustomVariant): CustomSlidingPattern | null {
  const { apertureType, slidingPattern, leafCount } = variant;
  if (apertureType !== 'corrediza') return null;
  return isCustomSlidingPatternForLeafCount(slidingPattern, leafCount)
    ? slidingPattern
    : defaultCustomSlidingPattern(leafCount, variant);
}
