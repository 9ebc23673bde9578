import type { QuoteState } from './types';

/** A piece without fixed panels and muntins. */
export const NO_PANELS_AND_GRID = {
  compositeConfig: null,
  gridConfig: null,
  gridPerSheet: null,
  gridSections: null,
  gridSystem1400: null,
  gridProfileColor: null,
} satisfies Partial<QuoteState>;
