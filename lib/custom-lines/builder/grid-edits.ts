import { visualGridCount } from '../grid-templates';
import type {
  CustomGridTemplate,
  CustomGridUsage,
  CustomLineDefinitionV2,
  CustomOrientation,
  CustomVariant,
} from '../types';
import type { Edit } from './edits';
import { formulaForOrientation } from './usage-edits';
import { createEmptyGridUsage } from './usages';

/** A second press on the same design adds none. */
export const addGridTemplate =
  (template: CustomGridTemplate): Edit<CustomVariant> =>
  (variant) => {
    const templates = variant.gridTemplates ?? [];
    if (templates.some(({ id }) => id === template.id)) return variant;
    return { ...variant, gridTemplates: [...templates, template] };
  };

/** The design goes with its cuts. */
export const removeGridTemplate =
  (templateId: string): Edit<CustomVariant> =>
  (variant) => ({
    ...variant,
    gridUsages: variant.gridUsages?.filter((usage) => usage.templateId !== templateId),
    gridTemplates: variant.gridTemplates?.filter(({ id }) => id !== templateId),
  });

/** A muntin in every leaf, as long as the opening until the user says more. */
export function createTemplateGridUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  template: CustomGridTemplate,
  profileId: string,
  orientation: CustomOrientation,
): CustomGridUsage {
  const usage = createEmptyGridUsage(line, variant);
  return {
    ...usage,
    templateId: template.id,
    profileId,
    leafSlotIds: variant.leafSlots.map(({ id }) => id),
    orientation,
    quantity: 1,
    visualElementCount: visualGridCount(template, orientation),
    formula: formulaForOrientation(usage.formula, orientation),
  };
}
