import { CUSTOM_BUILDER_STEPS } from '../choices';
import type { CustomBuilderStep, CustomLineDefinitionV2 } from '../types';
import { commonFrameUsages, upsertCommonFrameUsage } from './frame-usages';
import { ensureSimplifiedVariantScaffold, setBuilderStep } from './steps';

/** The step on which the line stands, and its place among the seven. */
export function currentBuilderStep(line: CustomLineDefinitionV2): { step: CustomBuilderStep; position: number } {
  const position = CUSTOM_BUILDER_STEPS.findIndex((step) => step === line.builder?.currentStep);
  return { step: CUSTOM_BUILDER_STEPS[position] ?? 'identity', position: Math.max(position, 0) };
}

/** The line on another step, with what that step fills in. */
export function moveToBuilderStep(line: CustomLineDefinitionV2, step: CustomBuilderStep): CustomLineDefinitionV2 {
  const moved = setBuilderStep(line, step);
  return step === 'configuration' ? withCommonFrame(ensureSimplifiedVariantScaffold(moved)) : moved;
}

/**
 * Gives variants that were switched on later the frame of the others: without it their windows miss its cuts and its
 * price. Drafts of the earlier builder have frames without a key, which can differ from variant to variant.
 */
function withCommonFrame(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const isMissing = (key: string) =>
    line.variants?.some(({ profileUsages }) => !profileUsages.some(({ configurationKey }) => configurationKey === key));
  return commonFrameUsages(line)
    .filter(({ configurationKey }) => configurationKey && isMissing(configurationKey))
    .reduce(upsertCommonFrameUsage, line);
}
