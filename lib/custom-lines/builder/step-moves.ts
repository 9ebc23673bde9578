import { CUSTOM_BUILDER_STEPS } from '../choices';
import { signature } from '../signature';
import type { CustomBuilderStep, CustomLineDefinitionV2 } from '../types';
import { withCommonFrame } from './frame-usages';
import { asDraft, ensureSimplifiedVariantScaffold, setBuilderStep } from './steps';
import { withShownFormulas } from './usage-edits';

/** The step on which the line stands, and its place among the seven. */
export function currentBuilderStep(line: CustomLineDefinitionV2): { step: CustomBuilderStep; position: number } {
  const position = CUSTOM_BUILDER_STEPS.findIndex((step) => step === line.builder?.currentStep);
  return { step: CUSTOM_BUILDER_STEPS[position] ?? 'identity', position: Math.max(position, 0) };
}

/** The line on another step, with what that step fills in. */
export function moveToBuilderStep(line: CustomLineDefinitionV2, step: CustomBuilderStep): CustomLineDefinitionV2 {
  const moved = setBuilderStep(line, step);
  switch (step) {
    case 'configuration':
      return withCommonFrame(ensureSimplifiedVariantScaffold(moved));
    case 'review':
      return asConfirmed(moved);
    default:
      return moved;
  }
}

/**
 * Whoever goes on from the configuration has seen each cut measured along its direction. Cuts of the earlier builder can be
 * stored otherwise, and would be made in another length than was shown. That changes windows, so the line is a draft again.
 */
function asConfirmed(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const confirmed = { ...line, variants: line.variants?.map(withShownFormulas) };
  return signature(confirmed) === signature(line) ? line : asDraft(confirmed);
}
