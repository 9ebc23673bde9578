/*
 * Compares the work of one keystroke in the commercial terms with rolling up the prices of all
 * pieces. The roll-up runs once, and its result is handed to 1,000 simulated keystrokes, which
 * calculate totals and line prices from it. Their median may take at most a fiftieth of the
 * roll-up, so a keystroke that rolled the pieces up again would fail.
 */
import { expect, test } from 'vitest';
import { calculateCurrentPiece, defaultPieceHardware } from '@/lib/engine/current-piece';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { SavedPieceData } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { linePriceById, totalsOfQuotation } from '@/lib/summary/commercial-terms';
import { buildCurrentPieceData } from '@/lib/summary/current-piece-data';
import { rollUpPieces } from '@/lib/summary/price-together';

test('a character typed into the terms of 50 pieces, beside the roll-up that it spares', () => {
  // Made before the clock starts, so calculating the single pieces is not counted as roll-up.
  const pieces = Array.from({ length: 50 }, (_, index) => window(index + 1));
  const start = performance.now();
  const { rolledUpPieces } = rollUpPieces(pieces, 'natural', DEFAULT_SETTINGS);
  const rollUp = performance.now() - start;

  const terms = {
    otherExpensesText: '1234.5',
    otherExpensesConcept: '',
    conceptRows: [{ concepto: 'Flete', monto: '300' }],
    discountKind: 'porcentaje',
    discountText: '5',
    clientNotes: '',
    summaryIvaActivo: true,
    taxPercent: 16,
  } as const;
  const keystrokes = Array.from({ length: 1000 }, () => {
    const from = performance.now();
    // A new object with a new list each time, as typing would give, so that a result remembered
    // for the same object cannot pass for a quick calculation.
    totalsOfQuotation(rolledUpPieces, { ...terms, conceptRows: [...terms.conceptRows] });
    linePriceById(rolledUpPieces, terms.otherExpensesText);
    return performance.now() - from;
  });
  // Sorted as numbers, entry 500 of 1,000 is the upper of the two middle ones. Were it absent,
  // `NaN` would fail the check instead of passing it.
  const keystroke = keystrokes.sort((a, b) => a - b)[500] ?? NaN;
  console.table([{ rollUp, keystroke, ratio: keystroke / rollUp, limit: 1 / 50 }]);
  // A roll-up of 50 ms leaves 1 ms for a keystroke.
  expect(keystroke / rollUp).toBeLessThanOrEqual(1 / 50);
});

/**
 * The number sets width, quantity and id alike: piece 7 is 107 wide, is wanted 7 times and has the
 * id `7`. No two pieces are equal, so one result cannot serve for several.
 */
function window(number: number): SavedPieceData {
  const state = { ...createDefaultQuoteState(), ancho: 100 + number, alto: 120, cantidad: number };
  const hardware = defaultPieceHardware(state, DEFAULT_SETTINGS, null);
  const input = { state, settings: DEFAULT_SETTINGS, hardware, pieceId: String(number), capturedAt: '' };
  const calculation = calculateCurrentPiece({ ...input, customLine: null, earlierLine: null });
  const piece = buildCurrentPieceData(state, calculation, hardware);
  return { ...piece, pieza: { ...piece.pieza, id: String(number) } };
}
