import type { QuoteState, SavedPieceData } from './types';

type PieceOrder = Pick<QuoteState, 'savedPieces' | 'activePieceId' | 'activePiecePosition'>;

/** Whether a piece is being configured. */
export const hasPiece = ({ ancho, alto }: Pick<QuoteState, 'ancho' | 'alto'>): boolean => ancho > 0 && alto > 0;

/** One more than the highest id: a gap that a removed piece left is not filled. */
export function getNextSavedPieceId(pieces: readonly SavedPieceData[]): string {
  const ids = pieces.map(({ pieza }) => parseInt(pieza.id, 10)).filter(Number.isFinite);
  return String(Math.max(0, ...ids) + 1);
}

export const cloneSavedPieceData = (piece: SavedPieceData): SavedPieceData => structuredClone(piece);

/**
 * An independent copy of a piece under an id of its own, which its fill areas name too. It costs what the piece was sold
 * for, but for the whole bars that it needs.
 */
export function copyPieceAs(id: string, piece: SavedPieceData): SavedPieceData {
  const copy = cloneSavedPieceData(piece);
  if (copy.savedPrice !== undefined) copy.isNewCopy = true;
  // Only beside a kept price: the copy of a changed piece is a new one.
  copy.soldAs = copy.isNewCopy && copy.soldAs && copyPieceAs(id, copy.soldAs);
  copy.pieza.id = id;
  for (const area of [...(copy.pieza.panelFillAreas ?? []), ...(copy.panelFillAreas ?? [])]) area.piezaId = id;
  return copy;
}

/** All pieces in quotation order: an edited piece stands at its old place, a new one last. The records are not copied. */
export function piecesInOrder({ savedPieces, ...edited }: PieceOrder, current: SavedPieceData): SavedPieceData[] {
  const place = edited.activePieceId ? edited.activePiecePosition : null;
  const before = Math.max(0, place ?? savedPieces.length);
  return [...savedPieces.slice(0, before), current, ...savedPieces.slice(before)];
}

/** Copies of all pieces in quotation order. */
export const logicalPiecesWithCurrent = (state: PieceOrder, current: SavedPieceData): SavedPieceData[] =>
  piecesInOrder(state, current).map(cloneSavedPieceData);

/** Appends a copy of a saved piece. */
export function duplicateSavedPieceState(state: QuoteState, pieceId: string, current: SavedPieceData): QuoteState {
  const original = state.savedPieces.find(({ pieza }) => pieza.id === pieceId);
  if (!original) return state;
  const id = getNextSavedPieceId(piecesInOrder(state, current));
  return { ...state, savedPieces: [...state.savedPieces, copyPieceAs(id, original)] };
}

export function removeSavedPieceFromState(state: QuoteState, pieceId: string): QuoteState {
  const { savedPieces, activePiecePosition } = state;
  const isRemoved = ({ pieza }: SavedPieceData) => pieza.id === pieceId;
  if (!savedPieces.some(isRemoved)) return state;
  return {
    ...state,
    savedPieces: savedPieces.filter((piece) => !isRemoved(piece)),
    // The edited piece keeps its neighbours.
    activePiecePosition:
      activePiecePosition && activePiecePosition - savedPieces.slice(0, activePiecePosition).filter(isRemoved).length,
  };
}
