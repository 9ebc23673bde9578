import type { QuoteState, SavedPieceData } from './types';

/** A piece of the history as it was sold, however often it was changed since. Null of a new one. */
export const soldFormOf = (piece: SavedPieceData | null): SavedPieceData | null =>
  piece?.soldAs ?? (piece?.savedPrice === undefined ? null : piece);

/**
 * The piece in front has no price to keep any more: it follows the settings until it is saved. How it was sold is still
 * known, so pieces that share its whole bars keep their price.
 */
export function withPriceOfToday(state: QuoteState): QuoteState {
  const { activePieceBefore: before } = state;
  const sold = soldFormOf(before);
  if (!before || !sold) return state;
  return {
    ...state,
    activePieceBefore: { ...before, savedPrice: undefined, soldAs: { ...sold, savedPrice: undefined } },
  };
}
