import { isCustomLineQuoteReady } from './readiness';
import { loadCustomLinesEnvelopeV2 } from './store';
import type { CustomLineDefinitionV2 } from './types';

/**
 * The lines that can be quoted now, for papers that need what is true of them today: in a draft a length may be half typed.
 * None where they can't be read, as a paper is made all the same.
 */
export async function loadOfferedLines(): Promise<CustomLineDefinitionV2[]> {
  try {
    const { lines } = await loadCustomLinesEnvelopeV2();
    return lines.filter(isCustomLineQuoteReady);
  } catch (error) {
    console.error('Could not read the custom lines for a paper:', error);
    return [];
  }
}
