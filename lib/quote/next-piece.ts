import { createDefaultQuoteState } from './default-state';
import { logicalPiecesWithCurrent } from './pieces';
import { agreementOf } from './quotation-fields';
import type { QuoteState, SavedPieceData } from './types';

/** Puts the current piece into the quotation and starts a new one. Client, terms and project go on. */
export const prepareNextPieceState = (state: QuoteState, current: SavedPieceData | null = null): QuoteState => ({
  ...createDefaultQuoteState(),
  ...agreementOf(state),
  // A choice of the piece, but who charges planks by whole bars does so in the whole quotation.
  panelFillChargeMethod: state.panelFillChargeMethod,
  savedPieces: current ? logicalPiecesWithCurrent(state, current) : state.savedPieces,
});

/** Turns the current piece into one of a custom line. It stays the piece for its opening and keeps its place. */
export function beginCustomLineQuoteState(state: QuoteState, customLineId: string): QuoteState {
  const { openingId, openingReference, activePieceId, activePiecePosition, activePieceBefore } = state;
  return {
    ...prepareNextPieceState(state),
    openingId,
    openingReference,
    activePieceId,
    activePiecePosition,
    activePieceBefore,
    producto: 'custom_line',
    linea: 'linea_personalizada',
    customLineId,
    customGridEnabled: false,
  };
}
