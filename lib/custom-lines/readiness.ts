import type { CustomLineDefinitionV2 } from './types';

/** Whether a line may be quoted. No line can be finished yet. */
export function isCustomLineQuoteReady(_line: CustomLineDefinitionV2): boolean {
  return false;
}
