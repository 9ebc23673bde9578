import { expect, test } from 'vitest';
import { calculateCurrentPiece } from '@/lib/engine/current-piece';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { beginEditingSavedPieceState } from '@/lib/quote/edit-piece';
import { sampleUnit } from '@/lib/quote/quotation-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { buildCurrentPieceData } from './current-piece-data';

test('a piece that was saved and opened again has lost no choice', () => {
  const state = {
    ...createDefaultQuoteState(),
    ancho: 150,
    alto: 120,
    mosquiteroCantidad: 2,
    gridProfileColor: 'blanco',
    savedPieces: [sampleUnit({ id: '4' })],
  };
  const calculation = calculateCurrentPiece({
    state,
    settings: DEFAULT_SETTINGS,
    customLine: null,
    earlierLine: null,
    hardware: [],
    pieceId: '5',
    capturedAt: '2026-03-09T12:00:00.000Z',
  });
  const saved = buildCurrentPieceData(state, calculation, []);
  expect(saved.pieza.id).toBe('5');
  expect(Object.entries(saved.pieza).filter(([, value]) => value === null)).toEqual([]);
  const reopened = beginEditingSavedPieceState(createDefaultQuoteState(), '5', saved);
  expect(buildCurrentPieceData(reopened, calculation, [])).toEqual(saved);
});
