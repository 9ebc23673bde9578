import type { QuotePiece } from '@/lib/quote/types';
import type { ConfiguredPiece } from './piece-types';
import type { PanelFillArea } from './types';

/** Every pane and plank area of ONE unit. */
export function calcPieceAreas(_piece: ConfiguredPiece): PanelFillArea[] {
  return [];
}

/** The areas of ONE unit of a saved piece. `lineAreas` are the quotation's own, for the whole line. */
export function getPieceAreas(piece: QuotePiece, _lineAreas?: PanelFillArea[]): PanelFillArea[] {
  return piece.panelFillAreas ?? calcPieceAreas(piece);
}
