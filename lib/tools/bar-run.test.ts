/*
 * Feeds profiles with cuts typed as text through the optimizer and checks the packed bars, the
 * problems that stop a run, and the totals read from its results at different thresholds.
 */
import { expect, test } from 'vitest';
import { readBarPlan, runBarOptimizer, type OptimizerProfile } from './bar-run';

const profile = (nombre: string, cuts: [medida: string, cantidad: string][], more: Partial<OptimizerProfile> = {}) => ({
  id: nombre,
  nombre,
  finish: 'Blanco',
  precioPorMetro: '100',
  cortes: cuts.map(([medida, cantidad], index) => ({ id: String(index), medida, cantidad })),
  ...more,
});

test('a run reads quantities, finishes and prices as they were typed, and passes over what has no cuts', () => {
  const run = runBarOptimizer(
    [
      profile(
        'Riel',
        [
          ['200', '0'],
          ['100', '2.9'],
          ['50', '-1'],
          ['', '3'],
        ],
        { finish: '  ', precioPorMetro: '' },
      ),
      profile('Vacío', [['', '1']]),
      profile('Jamba', [['610', '']]),
      profile('Tope', [['610', '1,200']]),
    ],
    610,
  );
  // A quantity of "0" or none counts as one copy, "2.9" as two, "-1" drops the cut and "1,200" is
  // twelve hundred. Vacío has no length, so it is missing from the results.
  expect(run).toMatchObject({
    results: [
      { nombre: 'Riel', finish: 'Sin acabado', pricePerMeter: 80, result: { barras: [{ cortes: [200, 100, 100] }] } },
      { nombre: 'Jamba', pricePerMeter: 100, result: { totalBarras: 1 } },
      { nombre: 'Tope', result: { totalBarras: 1200 } },
    ],
  });
});

test.each([
  [
    'a cut longer than the bar',
    [profile('Riel', [['100', '1']]), profile('Jamba', [['610.1', '1']])],
    { problem: 'longerThanBar', profile: 'Jamba' },
  ],
  ['nothing to cut', [profile('Riel', [['', '1']])], { problem: 'noCuts' }],
  ['more copies than a run can hold', [profile('Riel', [['100', '99999999']])], { problem: 'tooManyCopies' }],
])('%s stops the run', (_, profiles, problem) => {
  // One overlong cut stops the whole run, although Riel alone could be packed.
  expect(runBarOptimizer(profiles, 610)).toEqual(problem);
});

test('the threshold decides what is waste, and a cut that overruns its bar makes up for no waste of others', () => {
  // The 560 cut leaves 45 cm: waste under a threshold of 50, reusable under 30. The 608 cut is
  // within the bar but not within what the head trim leaves, so its remnant is negative and
  // mustn't lessen the 0.45 m.
  const run = runBarOptimizer([profile('Riel', [['560', '1']]), profile('Jamba', [['608', '1']])], 610);
  if (!('results' in run)) throw new Error('no result');
  const wasteAt = (threshold: number) => readBarPlan(run.results, 610, threshold).totals;
  expect(wasteAt(50)).toMatchObject({ realWaste: 0.45, reusableLength: 0, realWasteCost: 44.7 });
  expect(wasteAt(30)).toMatchObject({ realWaste: 0, reusableLength: 0.45, reusableValue: 44.7 });
});
