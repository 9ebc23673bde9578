import { visualGridCount } from '@/lib/custom-lines/grid-templates';
import type { CustomGridTemplate, CustomLineDefinitionV2, CustomOrientation } from '@/lib/custom-lines/types';
import { gridUsagesForTemplate, normalizeCustomVariantDesign } from '@/lib/custom-lines/variant-design';
import type { QuoteState } from '@/lib/quote/types';

/** One kind of bar in the chosen grid. */
export interface CustomGridRule {
  id: string;
  profileName: string | null;
  orientation: CustomOrientation | null;
  barsPerLeaf: number;
}

export interface CustomGridChoice {
  leafCount: number;
  /** Every design of the variant that has bars to cut, with how many kinds of them. */
  offered: readonly { template: CustomGridTemplate; ruleCount: number }[];
  /** What is taken where nothing was chosen yet, whether or not it has bars. */
  firstTemplateId: string | null;
  /** The design that the piece gets; null leaves it without a grid. */
  chosen: CustomGridTemplate | null;
  /** The design of the piece was taken out of the line since, or lost its bars: it must not get another one silently. */
  isGone: boolean;
  rules: readonly CustomGridRule[];
}

/** The grids of a custom line's variant, and the one that the quotation holds. Null when the line lacks the variant. */
export function customGridChoice(
  line: CustomLineDefinitionV2,
  {
    customVariantId,
    customGridEnabled,
    customGridTemplateId,
  }: Pick<QuoteState, 'customVariantId' | 'customGridEnabled' | 'customGridTemplateId'>,
): CustomGridChoice | null {
  const variant = line.variants?.find(({ id }) => id === customVariantId);
  if (!variant) return null;
  const design = normalizeCustomVariantDesign(variant);
  const templates = design.gridTemplates ?? [];
  const offered = templates
    .map((template) => ({ template, ruleCount: gridUsagesForTemplate(design, template.id).length }))
    .filter(({ ruleCount }) => ruleCount > 0);
  const firstTemplateId = templates[0]?.id ?? null;
  const held = offered.find(({ template }) => template.id === (customGridTemplateId ?? firstTemplateId));
  const chosen = (customGridEnabled && held?.template) || null;
  return {
    leafCount: design.leafCount,
    offered,
    firstTemplateId,
    chosen,
    isGone: customGridEnabled && !chosen,
    rules: chosen
      ? gridUsagesForTemplate(design, chosen.id).map(({ id, profileId, orientation }) => ({
          id,
          profileName: line.profiles.find((profile) => profile.id === profileId)?.name ?? null,
          orientation,
          barsPerLeaf: visualGridCount(chosen, orientation),
        }))
      : [],
  };
}
