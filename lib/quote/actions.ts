import { createDefaultQuoteState } from './default-state';
import type { QuoteState } from './types';

/** Takes the latest state to the next. Where nothing changes it answers the very same record. */
export type QuoteStep = (state: QuoteState) => QuoteState;

/**
 * Everything that may change the quotation under construction. `apply` runs the steps one after another, each on the
 * state that the one before it left.
 */
export function createQuoteActions(apply: (step: QuoteStep) => void) {
  return {
    /** Starts a new quotation. */
    reset: () => apply(createDefaultQuoteState),
  };
}

export type QuoteActions = ReturnType<typeof createQuoteActions>;
