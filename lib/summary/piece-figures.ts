import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { PieceLineData } from '@/lib/quote/types';

/** Which number each piece has on the screen, which one is shown, and how much the quotation holds. */
export function pieceFigures(rolledUpPieces: PieceLineData[], currentPieceId: string) {
  const piecePositionById = new Map(rolledUpPieces.map(({ pieza }, index) => [pieza.id, index + 1]));
  const currentPiecePosition = piecePositionById.get(currentPieceId) ?? rolledUpPieces.length;
  const displayedPiece = rolledUpPieces[currentPiecePosition - 1];
  if (!displayedPiece) throw new Error('The quotation lacks the piece that is being configured.');
  return {
    piecePositionById,
    currentPiecePosition,
    /** For all its units. */
    displayedPiece,
    totalUnits: rolledUpPieces.reduce((sum, { pieza }) => sum + clampEqualPieces(pieza.cantidad), 0),
    /** Not rounded. */
    totalAreaM2: rolledUpPieces.reduce(
      (sum, { pieza }) => sum + (pieza.ancho * pieza.alto * clampEqualPieces(pieza.cantidad)) / 10_000,
      0,
    ),
  };
}
