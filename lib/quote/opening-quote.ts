import type { OpeningReference } from '@/lib/projects/types';
import { createDefaultQuoteState } from './default-state';
import { prepareNextPieceState } from './next-piece';
import type { QuoteState } from './types';

/** A new quotation for a surveyed opening. */
export const beginProjectOpeningQuoteState = (reference: OpeningReference): QuoteState =>
  forOpening(createDefaultQuoteState(), reference);

/** The next opening of a project in the same quotation; an opening of another project begins a new one. */
export function continueProjectOpeningQuoteState(state: QuoteState, reference: OpeningReference): QuoteState {
  if (state.projectId !== reference.projectId) return beginProjectOpeningQuoteState(reference);
  const { activePieceId, activePieceBefore } = state;
  // A piece whose edit was given up goes back as it was, or the quotation would lose it.
  const givenUp = activePieceBefore?.pieza.id === activePieceId ? activePieceBefore : null;
  return forOpening(prepareNextPieceState(state, givenUp), reference);
}

function forOpening(state: QuoteState, reference: OpeningReference): QuoteState {
  const openingReference = structuredClone(reference);
  const { client, projectId, openingId } = openingReference;
  return { ...state, cliente: { ...client }, projectId, openingId, openingReference };
}
