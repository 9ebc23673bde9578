import { calculateCurrentPiece } from '@/lib/engine/current-piece';
import { getPieceAreas } from '@/lib/engine/fill/piece-areas';
import { priceUnit } from '@/lib/engine/standard-piece';
import { optionsOfPiece } from '@/lib/quote/edit-piece';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { costsOfUnit } from './current-piece-data';

/**
 * A piece of a quotation that was saved without calculations, with its own costs in place of an equal share of all: a
 * small window would cost as much as a large one. Cuts, panes and hardware stay as they were saved.
 */
export function withOwnCosts(unit: SavedPieceData, settings: AppSettings): SavedPieceData {
  const { hasSharedCosts, ...piece } = unit;
  const { pieza, cortes, herrajes } = piece;
  if (!hasSharedCosts || pieza.producto === 'custom_line' || isFreeFormPiece(pieza)) return piece;
  const input = {
    state: optionsOfPiece(piece, { lineCategory: 'nacional', colorAluminio: resolvePieceAluminumColor(pieza) }),
    settings,
    hardware: herrajes,
    pieceId: pieza.id,
    customLine: null,
    earlierLine: null,
    capturedAt: '',
  };
  if (cortes.length === 0) {
    const calculation = calculateCurrentPiece(input);
    return { ...piece, cortes: calculation.cortes, ...costsOfUnit(calculation) };
  }
  const ofOneUnit = { ...pieza, cantidad: 1 };
  const calculation = priceUnit(input, {
    // The frames of lights in a door are added again.
    cortes: cortes.filter(({ sourceProfileCategory }) => !sourceProfileCategory),
    panelFillAreas: getPieceAreas(ofOneUnit, piece.panelFillAreas),
  });
  return { ...piece, ...costsOfUnit(calculation) };
}
