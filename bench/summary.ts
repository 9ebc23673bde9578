import { expect, test } from 'vitest';
import { sampleUnit } from '@/lib/quote/sample-pieces';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { linePriceById, totalsOfQuotation } from '@/lib/summary/commercial-terms';
import { rollUpPieces } from '@/lib/summary/roll-up';

test('a character typed into the terms of 50 pieces, beside the roll-up that it spares', () => {
  const pieces = Array.from({ length: 50 }, (_, index) => sampleUnit({ id: String(index + 1), cantidad: index + 1 }));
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
  } as const;
  const keystrokes = Array.from({ length: 100 }, () => {
    const from = performance.now();
    totalsOfQuotation(rolledUpPieces, { ...terms, conceptRows: [...terms.conceptRows] }, 16);
    linePriceById(rolledUpPieces, terms.otherExpensesText);
    return performance.now() - from;
  });
  const keystroke = keystrokes.sort((a, b) => a - b)[50] ?? NaN;
  console.table([{ rollUp, keystroke, ratio: keystroke / rollUp, limit: 1 / 50 }]);
  expect(keystroke / rollUp).toBeLessThanOrEqual(1 / 50);
});
