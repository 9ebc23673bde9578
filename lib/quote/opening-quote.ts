import type { OpeningReference } from '@/lib/projects/types';
import { sameJson } from '@/lib/records/same-json';
import { createDefaultQuoteState } from './default-state';
import { prepareNextPieceState } from './next-piece';
import type { QuoteState } from './types';

/** A new quotation for a surveyed opening. */
export const beginProjectOpeningQuoteState = (reference: OpeningReference): QuoteState =>
  forOpening(createDefaultQuoteState(), reference);

/** The next opening of a project in the same quotation; an opening of another project begins a new one. */
export function continueProjectOpeningQuoteState(state: QuoteState, reference: OpeningReference): QuoteState {
  if (state.projectId !== reference.projectId) return beginProjectOpeningQuoteState(reference);
  const { activePieceId, activePieceBefore, cliente } = state;
  // A piece whose edit was given up goes back as it was.
  const givenUp = activePieceBefore?.pieza.id === activePieceId ? activePieceBefore : null;
  const next = forOpening(prepareNextPieceState(state, givenUp), reference);
  return hasCorrectedClient(state) ? { ...next, cliente } : next;
}

/** Whether the client is no longer the one that the survey gave with an opening. */
function hasCorrectedClient({ cliente, openingReference, savedPieces }: QuoteState): boolean {
  const references = [openingReference, ...savedPieces.map(({ pieza }) => pieza.openingReference)];
  return cliente.nombre !== '' && !references.some((reference) => reference && sameJson(reference.client, cliente));
}

function forOpening(state: QuoteState, reference: OpeningReference): QuoteState {
  const openingReference = structuredClone(reference);
  const { client, projectId, openingId } = openingReference;
  return { ...state, cliente: { ...client }, projectId, openingId, openingReference };
}
