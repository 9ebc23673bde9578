import type { BuilderStepProps } from './builder-step';

export function CustomAperturesStep(_props: BuilderStepProps) {
  return null;
}
