import { unfinishedWork } from '@/lib/storage/unfinished-work';
import { NO_CLIENT } from './client';
import { newContract } from './contract';
import { createDefaultQuoteState } from './default-state';
import { hasPiece } from './pieces';
import type { QuoteState, SavedPieceData } from './types';

/** A quotation as the summary showed it. */
export interface UnfinishedQuotation {
  quote: QuoteState;
  /**
   * The piece in front with its calculation, which can't be made again once its own line is gone. Null while it lacks one,
   * and in older records.
   */
  currentPiece: SavedPieceData | null;
}

const unfinished = unfinishedWork('@tolvarinesca_unfinished_quotation_v1');

/** The quotation that was last seen complete, but not saved. The browser's second tab has it only here. */
let unsaved: UnfinishedQuotation | null = null;

/** For the next start of the app, should this one end before the quotation is saved. */
export function storeUnfinished(shown: UnfinishedQuotation): Promise<void> {
  unsaved = shown;
  const { quote, currentPiece } = shown;
  // Photos have megabytes, and this runs after every typed word.
  return unfinished.store({ ...quote, contract: { ...quote.contract, projectPhotos: [] }, currentPiece });
}

export function forgetUnfinished(): Promise<void> {
  unsaved = null;
  return unfinished.forget();
}

/** Whether the summary showed what the history doesn't hold: whoever leaves the quotation loses it. */
export const isUnfinished = (state: QuoteState): boolean => lastShown(state) !== null;

/** The quotation under way as the summary showed it last, unless that is saved or was given up. */
export const lastShown = ({ identity }: QuoteState): UnfinishedQuotation | null =>
  unsaved?.quote.identity === identity ? unsaved : null;

/**
 * Whether the piece in front was begun since the summary was shown. Any other is being corrected: who went back to what was
 * shown would lose that.
 */
export function isFurtherPiece(state: QuoteState): boolean {
  const shown = lastShown(state);
  return shown !== null && state.savedPieces.length > shown.quote.savedPieces.length;
}

/** What the summary showed last and nobody saved. What isn't stored, or damaged, is as in a new quotation. */
export async function readUnfinished(): Promise<UnfinishedQuotation | null> {
  const stored = Object.entries((await unfinished.read()) ?? {}).filter(([, value]) => value !== null);
  const { currentPiece = null, ...quote }: QuoteState & { currentPiece?: SavedPieceData | null } = {
    ...createDefaultQuoteState(),
    ...Object.fromEntries(stored),
  };
  if (!hasPiece(quote)) return null;
  const { cliente, contract, savedPieces, activePieceBefore } = quote;
  return {
    quote: {
      ...quote,
      cliente: { ...NO_CLIENT, ...cliente },
      contract: { ...newContract(), ...contract },
      savedPieces: savedPieces.map(withSavedPrice),
      activePieceBefore: activePieceBefore && withSavedPrice(activePieceBefore),
    },
    currentPiece: currentPiece && withSavedPrice(currentPiece),
  };
}

/** Earlier versions marked a piece with `hasSharedCosts` where its quotation doesn't say what it was sold for. */
function withSavedPrice({ hasSharedCosts, ...piece }: SavedPieceData & { hasSharedCosts?: true }): SavedPieceData {
  return {
    ...(hasSharedCosts && { savedPrice: null }),
    ...piece,
    ...(piece.soldAs && { soldAs: withSavedPrice(piece.soldAs) }),
  };
}
