/*
 * Takes the props of a builder step and renders nothing.
 */
import type { BuilderStepProps } from './builder-step';

export function CustomProfilesStep(_props: BuilderStepProps) {
  return null;
}
