import { unitsOfSavedPiece } from './free-form-piece';
import type { Quotation } from './quotation';
import { piecesAsSold, quotationWithPieces } from './quotation-with-pieces';
import type { SavedPieceData } from './types';

/** How many windows, doors and enclosures the workshop has to make. */
export const getQuotationPhysicalPieceCount = ({ piezas }: Quotation): number =>
  (piezas ?? []).reduce((sum, piece) => sum + unitsOfSavedPiece(piece), 0);

/** The quotation with another number of equal units of one piece. */
export function updateQuotationPieceQuantity(quotation: Quotation, pieceId: string, quantity: number): Quotation {
  const pieces = piecesAsSold(quotation);
  const changed = pieces.find(({ pieza }) => pieza.id === pieceId);
  if (!changed) throw missingPiece();
  changed.pieza.cantidad = unitsOfSavedPiece(changed.pieza, quantity);
  return quotationWithPieces(quotation, pieces);
}

/** The quotation without a piece, or null when that was the last one. */
export function removeQuotationPiece(quotation: Quotation, pieceId: string): Quotation | null {
  const pieces = piecesAsSold(quotation);
  const remaining = pieces.filter(({ pieza }) => pieza.id !== pieceId);
  if (remaining.length === pieces.length) throw missingPiece();
  return remaining.length > 0 ? quotationWithPieces(withoutLostOpenings(quotation, remaining), remaining) : null;
}

const missingPiece = () => new Error('La pieza seleccionada no existe en la cotización.');

/** The surveyed openings of removed pieces are open again, unless another piece is for them. */
function withoutLostOpenings(quotation: Quotation, remaining: SavedPieceData[]): Quotation {
  const kept = new Set(remaining.map(({ pieza }) => pieza.openingId));
  const lost = new Set((quotation.piezas ?? []).map(({ openingId }) => openingId).filter((id) => !kept.has(id)));
  const isQuoted = (openingId: string) => !lost.has(openingId);
  const openingReferences = quotation.openingReferences?.filter(({ openingId }) => isQuoted(openingId));
  const openingIds = quotation.openingIds?.filter(isQuoted);
  if (!quotation.openingId || isQuoted(quotation.openingId)) return { ...quotation, openingIds, openingReferences };
  return {
    ...quotation,
    openingIds,
    openingReferences,
    openingId: openingReferences?.[0]?.openingId,
    openingReference: openingReferences?.[0],
  };
}
