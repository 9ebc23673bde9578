import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';

export interface CustomReviewStepProps {
  line: CustomLineDefinitionV2;
  /** Leads to the costs of this line. The line is stored first. */
  onOpenSettings: () => unknown;
  onGoHome: () => unknown;
}

export function CustomReviewStep(_props: CustomReviewStepProps) {
  return null;
}
