import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { withPieceInFront } from '@/lib/quote/edit-piece';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import type { SavedPieceData } from '@/lib/quote/types';
import { calculatePieceInFront, type PieceContext } from './piece-in-front';

/**
 * A piece beside the one in front, made as if it were quoted now: who corrects a price or a cut means all pieces, and of two
 * equal windows none is cut otherwise. What a client has bought keeps its price and its hardware.
 */
export function savedPieceOfToday(unit: SavedPieceData, context: PieceContext): SavedPieceData {
  if (isFreeFormPiece(unit.pieza)) return unit;
  const { calculation, currentPieceData } = calculatePieceInFront(
    withPieceInFront(createDefaultQuoteState(), unit),
    context,
  );
  // Its line can't make it any more, or is still being read.
  return calculation.customError === null ? currentPieceData : unit;
}
