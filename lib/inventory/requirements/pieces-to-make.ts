import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { fillMaterial } from '@/lib/engine/fill/bath-fill';
import { getPieceAreas } from '@/lib/engine/fill/piece-areas';
import type { CutLine, HardwareLine, PanelFillArea } from '@/lib/engine/types';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';

/** One piece line of a quotation with all that its material is counted from. */
export interface PieceToMake {
  piece: QuotePiece;
  units: number;
  /** Its own, else the quotation's. */
  finishId: string | undefined;
  /** For one unit. */
  cuts: readonly CutLine[];
  /** For all units. */
  hardware: readonly HardwareLine[];
  /** For one unit: what panes or planks fill. */
  areas: readonly PanelFillArea[];
}

/** The pieces that take material. A concept of a free-form budget is a price: nobody stocks "Mano de obra". */
export function piecesToMake(quotation: Quotation): PieceToMake[] {
  return quotation.piezas
    .map((piece, position) => ({ piece, position }))
    .filter(({ piece }) => !isFreeFormPiece(piece))
    .map(({ piece, position }) => ({
      piece,
      units: clampEqualPieces(piece.cantidad),
      finishId: piece.colorAluminio || quotation.colorAluminio,
      cuts: quotation.cortesPorPieza[position] ?? [],
      hardware: quotation.herrajesPorPieza[position] ?? [],
      areas: areasOf(piece, quotation.panelFillAreas).filter(({ ancho, alto }) => ancho > 0 && alto > 0),
    }));
}

/** An early piece without measures can't be calculated again: there only its stored areas are known. */
function areasOf(piece: QuotePiece, lineAreas: readonly PanelFillArea[] | undefined): PanelFillArea[] {
  if (piece.ancho > 0 && piece.alto > 0) return getPieceAreas(piece, lineAreas);
  const material = fillMaterial(piece.panelFillType ?? 'vidrio');
  return (piece.panelFillAreas ?? []).map((area) => ({ ...area, material: area.material ?? material }));
}
