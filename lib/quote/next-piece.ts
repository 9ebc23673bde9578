import { createDefaultQuoteState } from './default-state';
import { withPieceLeft } from './left-pieces';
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

/**
 * Turns the current piece into one of a custom line. It stays the piece for its opening, with the measures of that, and keeps
 * its place. A line that is chosen again has its piece as it was left.
 */
export function beginCustomLineQuoteState(state: QuoteState, customLineId: string): QuoteState {
  if (state.producto === 'custom_line' && state.customLineId === customLineId) return state;
  const { openingId, openingReference, activePieceId, activePiecePosition, activePieceBefore } = state;
  const { ancho, alto, cantidad, hojas, herrajesEditados, herrajesEditadosScope } = state;
  return {
    ...prepareNextPieceState(state),
    openingId,
    openingReference,
    activePieceId,
    activePiecePosition,
    activePieceBefore,
    ancho,
    alto,
    cantidad,
    hojas,
    // It says which configuration it is for, and the line may have been tapped by mistake.
    herrajesEditados,
    herrajesEditadosScope,
    producto: 'custom_line',
    linea: 'linea_personalizada',
    customLineId,
    customGridEnabled: false,
    ...state.leftPieces.findLast((left) => left.customLineId === customLineId),
    leftPieces: withPieceLeft(state),
  };
}
