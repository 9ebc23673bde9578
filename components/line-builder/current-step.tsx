/*
 * Picks the component for the builder's current step: the editing steps share one set of props and
 * come from a table, while the review step is handled apart because it takes two navigation
 * callbacks instead of onChange.
 */
import type { ComponentType } from 'react';
import type { CustomBuilderStep } from '@/lib/custom-lines/types';
import { CustomAperturesStep } from './apertures-step';
import type { BuilderStepProps } from './builder-step';
import { CustomConfigurationStep } from './configuration/configuration-step';
import { CustomHardwareInventoryStep } from './hardware-step';
import { CustomIdentityStep } from './identity-step';
import { CustomModulationsStep } from './modulations/modulations-step';
import { CustomProfilesStep } from './profiles/profiles-step';
import { CustomReviewStep, type CustomReviewStepProps } from './review/review-step';

/**
 * The key type covers each step but review, so a step added to CustomBuilderStep fails to compile
 * until it has an entry here.
 */
const EDITING_STEPS: Record<Exclude<CustomBuilderStep, 'review'>, ComponentType<BuilderStepProps>> = {
  identity: CustomIdentityStep,
  apertures: CustomAperturesStep,
  modulations: CustomModulationsStep,
  profiles: CustomProfilesStep,
  hardware: CustomHardwareInventoryStep,
  configuration: CustomConfigurationStep,
};

interface CurrentStepProps extends BuilderStepProps, CustomReviewStepProps {
  step: CustomBuilderStep;
}

export function CurrentStep({ step, line, onChange, onOpenSettings, onGoHome }: CurrentStepProps) {
  // Returning early also narrows the type of step, without which the lookup below would not
  // compile.
  if (step === 'review') return <CustomReviewStep line={line} onOpenSettings={onOpenSettings} onGoHome={onGoHome} />;
  const Step = EDITING_STEPS[step];
  return <Step line={line} onChange={onChange} />;
}
