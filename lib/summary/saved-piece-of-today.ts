import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { withPieceInFront } from '@/lib/quote/edit-piece';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import type { SavedPieceData } from '@/lib/quote/types';
import { withOwnCosts } from './older-piece';
import { calculatePieceInFront, type PieceContext } from './piece-in-front';

/**
 * A piece beside the one in front. What a client has bought stays as it is. Any other costs, and is cut, as if it were quoted
 * now: who corrects a price or a cut in the middle of a quotation means all its pieces.
 */
export function savedPieceOfToday(unit: SavedPieceData, context: PieceContext): SavedPieceData {
  if (unit.hasSharedCosts) return withOwnCosts(unit, context.settings);
  if (unit.savedPrice !== undefined || isFreeFormPiece(unit.pieza)) return unit;
  const { calculation, currentPieceData } = calculatePieceInFront(
    withPieceInFront(createDefaultQuoteState(), unit),
    context,
  );
  // Its line can't make it any more, or is still being read.
  return calculation.customError === null ? currentPieceData : unit;
}
