import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { QuotePiece } from './types';

/** A concept of a free-form budget: it has a name and a price, in its hardware line, and nothing to cut or draw. */
export const isFreeFormPiece = ({ ancho, alto, customLineBundle }: QuotePiece): boolean =>
  ancho === 0 && alto === 0 && !customLineBundle;

/** How many units a saved line is for. A concept may count screws or metres, so only pieces to be made have a limit. */
export const unitsOfSavedPiece = (piece: QuotePiece, quantity: unknown = piece.cantidad): number =>
  isFreeFormPiece(piece) ? clampEqualPieces(quantity, Infinity) : clampEqualPieces(quantity);
