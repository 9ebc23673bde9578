import { customBarParameters } from '../bar-parameters';
import { validateCustomBuilderStep, validateCustomCommercialReadiness } from './checks';
import { DEFAULT_CUSTOM_BAR_LENGTH_CM, DEFAULT_CUSTOM_TEST_MEASURES } from './draft';
import { isBuilderLine } from './line';
import { withPieceQuantities } from './piece-quantities';
import { isLength, profileInventoryGroup } from './profiles';
import { CUSTOM_BUILDER_STEPS, CUSTOM_LEGACY_BUILDER_STEPS } from '../choices';
import { deterministicCustomLineId } from '../line-id';
import type {
  CustomBuilderState,
  CustomBuilderStep,
  CustomHardwareUsage,
  CustomLineDefinitionV2,
  CustomProfile,
  CustomTestMeasures,
  CustomVariant,
} from '../types';
import { normalizeCustomVariantDesign } from '../variant-design';

/** How a line goes through the builder, from the step on which it was left to being ready for quotations. */

/** Opens a line of the builder, also one that an earlier builder with ten steps has begun. */
export function normalizeCustomBuilderForSimplifiedUx(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const { builder, profiles, variants } = line;
  if (!builder || !isBuilderLine(line)) return line;
  const firstBarLength = profiles.map((profile) => customBarParameters(profile)?.barLengthCm).find(isLength);
  return {
    ...line,
    profiles: profiles.map(withInventoryGroup),
    variants: variants?.map((variant) => withPieceQuantities(normalizeCustomVariantDesign(variant))),
    builder: {
      ...builder,
      uxVersion: 2,
      currentStep: simplifiedStep(builder.currentStep),
      completedSteps: [...new Set(builder.completedSteps.map(simplifiedStep))].filter(isBuilderStep),
      barLengthCm: builder.barLengthCm ?? firstBarLength ?? DEFAULT_CUSTOM_BAR_LENGTH_CM,
      testMeasures: builder.testMeasures ?? { ...DEFAULT_CUSTOM_TEST_MEASURES },
    },
  };
}

/** Going on completes the step that is left; going back completes nothing. */
export function setBuilderStep(line: CustomLineDefinitionV2, step: CustomBuilderStep): CustomLineDefinitionV2 {
  const { builder } = line;
  if (!builder) return line;
  const left = positionOf(builder.currentStep);
  const isCompleted = left >= 0 && positionOf(step) > left;
  const completedSteps = isCompleted
    ? [...new Set([...builder.completedSteps, builder.currentStep])]
    : builder.completedSteps;
  return { ...line, builder: { ...builder, currentStep: step, completedSteps } };
}

/** The opening with which the builder shows what formulas give. */
export function setCustomBuilderTestMeasures(
  line: CustomLineDefinitionV2,
  { baseCm, heightCm }: CustomTestMeasures,
): CustomLineDefinitionV2 {
  if (!line.builder || !isLength(baseCm) || !isLength(heightCm)) return line;
  return { ...line, builder: { ...line.builder, testMeasures: { baseCm, heightCm } } };
}

/** Gives the configuration step what it fills in: a quantity for each hardware item, and a role for each leaf. */
export function ensureSimplifiedVariantScaffold(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const withScaffold = (variant: CustomVariant): CustomVariant => {
    const usages = variant.hardwareUsages ?? [];
    const unlisted = line.hardware.filter(({ id }) => !usages.some(({ hardwareId }) => hardwareId === id));
    const added = unlisted.map(({ id: hardwareId }): CustomHardwareUsage => ({
      id: deterministicCustomLineId(line.id, `variant:${variant.id}:simple-hardware`, 0, { hardwareId }),
      hardwareId,
      quantity: 0,
      scope: { type: 'modulation_total' },
    }));
    return {
      ...variant,
      hardwareUsages: [...usages, ...added],
      leafSlots: variant.leafSlots.map((slot) => ({ ...slot, role: slot.role ?? variant.apertureType })),
    };
  };
  return { ...line, variants: line.variants?.map(withScaffold) };
}

/** Each edit takes the line out of quoting until it is enabled again. */
export function asDraft(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  return line.builder ? { ...line, builder: { ...line.builder, status: 'draft' } } : line;
}

/** Offers the finished line in quotations; the very same line while anything is missing. */
export function markCustomBuilderReadyForQuote(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const { builder, review } = line;
  const isReady =
    isBuilderLine(line) &&
    isCustomBuilderBaseComplete(line) &&
    validateCustomCommercialReadiness(line).valid &&
    review.issues.length === 0;
  if (!builder || !isReady) return line;
  return { ...line, builder: completed(builder), review: { status: 'ready', issues: [] } };
}

/** Closes the configuration without offering the line yet; the very same line while a step is incomplete. */
export function markCustomBuilderConfigurationComplete(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const { builder, review } = line;
  if (!builder || !isCustomBuilderBaseComplete(line)) return line;
  return { ...line, builder: completed(builder), review: { ...review, status: 'requires_review' } };
}

export const isCustomBuilderBaseComplete = (line: CustomLineDefinitionV2): boolean =>
  CUSTOM_BUILDER_STEPS.every((step) => validateCustomBuilderStep(line, step).valid);

type AnyStep = CustomBuilderState['currentStep'];

/** Where a step stands; -1 for one of the earlier builder. */
const positionOf = (step: AnyStep): number => CUSTOM_BUILDER_STEPS.findIndex((listed) => listed === step);

const isBuilderStep = (step: AnyStep): step is CustomBuilderStep => positionOf(step) >= 0;

/** What the earlier builder asked on four steps is one step now. */
const simplifiedStep = (step: AnyStep): AnyStep =>
  CUSTOM_LEGACY_BUILDER_STEPS.includes(step) && !isBuilderStep(step) ? 'configuration' : step;

function withInventoryGroup(profile: CustomProfile): CustomProfile {
  const inventoryGroup = profileInventoryGroup(profile);
  return inventoryGroup ? { ...profile, inventoryGroup } : profile;
}

const completed = (builder: CustomBuilderState): CustomBuilderState => ({
  ...builder,
  status: 'configuration_complete',
  currentStep: 'review',
  completedSteps: [...CUSTOM_BUILDER_STEPS],
});
