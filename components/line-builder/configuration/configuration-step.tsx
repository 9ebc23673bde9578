import type { BuilderStepProps } from '../builder-step';

export function CustomConfigurationStep(_props: BuilderStepProps) {
  return null;
}
