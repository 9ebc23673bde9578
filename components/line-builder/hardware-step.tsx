import type { BuilderStepProps } from './builder-step';

export function CustomHardwareInventoryStep(_props: BuilderStepProps) {
  return null;
}
