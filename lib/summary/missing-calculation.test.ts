import { expect, test } from 'vitest';
import { sampleUnit } from '@/lib/quote/sample-pieces';
import type { SavedPieceData } from '@/lib/quote/types';
import { missingCalculation } from './missing-calculation';

const uncalculated = sampleUnit({ producto: 'custom_line' }, { cortes: [], costoTotal: 0 });

test.each<[string, SavedPieceData, boolean]>([
  ['a window', sampleUnit(), false],
  ['a custom line that only has glass', { ...uncalculated, costoTotal: 100 }, false],
  ['a custom line that was copied before it was loaded', uncalculated, true],
  ['a piece without size', sampleUnit({ ancho: 0, alto: 0 }), true],
])('%s stops a save: %s', (_piece, second, stops) => {
  const problem = stops ? 'La pieza 2 no está calculada. Edítala o elimínala.' : null;
  expect(missingCalculation(null, [sampleUnit(), second])).toBe(problem);
});
