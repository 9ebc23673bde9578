import { calculateCurrentPiece, defaultPieceHardware } from '@/lib/engine/current-piece';
import { getPieceAreas } from '@/lib/engine/fill/piece-areas';
import { NO_LINE } from '@/lib/engine/quoted-lines';
import { priceUnit } from '@/lib/engine/standard-piece';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { withPieceInFront } from '@/lib/quote/edit-piece';
import type { SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { costsOfUnit } from './current-piece-data';
import { hardwareOfPiece } from './piece-hardware';

/**
 * A piece of a quotation that doesn't say what each was sold for, with its own costs of today in place of an equal share of
 * all: a small window would cost as much as a large one. Cuts, panes and the items of its hardware stay as they were saved.
 */
export function withOwnCosts(unit: SavedPieceData, settings: AppSettings): SavedPieceData {
  const { hasSharedCosts: _, ...piece } = unit;
  const { pieza, cortes } = piece;
  if (pieza.producto === 'custom_line') return piece;
  const state = withPieceInFront(createDefaultQuoteState(), unit);
  const herrajes = hardwareOfPiece(state, defaultPieceHardware(state, settings, null), settings);
  const input = { state, settings, hardware: herrajes, pieceId: pieza.id, ...NO_LINE, capturedAt: '' };
  if (cortes.length === 0) {
    const calculation = calculateCurrentPiece(input);
    return { ...piece, herrajes, cortes: calculation.cortes, ...costsOfUnit(calculation) };
  }
  const ofOneUnit = { ...pieza, cantidad: 1 };
  const calculation = priceUnit(input, {
    // The frames of lights in a door are added again.
    cortes: cortes.filter(({ sourceProfileCategory }) => !sourceProfileCategory),
    panelFillAreas: getPieceAreas(ofOneUnit, piece.panelFillAreas),
  });
  return { ...piece, herrajes, ...costsOfUnit(calculation) };
}
