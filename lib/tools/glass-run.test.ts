/*
 * Runs typed panes and sheets through the glass optimizer and checks turning, grouping by material
 * and the problems that stop a run.
 */
import { expect, test } from 'vitest';
import { runGlassOptimizer, type TypedPane } from './glass-run';

const pane = (base: string, altura: string, cantidad = '1', materialKey = 'Claro 6 mm'): TypedPane => ({
  id: '1',
  base,
  altura,
  cantidad,
  materialKey,
});
const sheet = { id: '1', base: '260', altura: '180' };

test('a pane that fits only turned is laid turned, and what is left of its sheet costs', () => {
  // Upright, 250 exceeds the sheet's height of 180. Turned, the pane covers 4.25 of 4.68 square
  // metres, or 90.8 %, and the remaining 0.43 at 250 cost 107.5.
  const run = runGlassOptimizer([pane('170', '250')], [sheet], '250');
  expect(run).toMatchObject({
    result: {
      totalSheets: 1,
      overallEfficiency: 90.8,
      costoDesperdicio: 107.5,
      groups: [{ result: { sheets: [{ pieces: [{ base: 250, altura: 170, rotated: true }] }] } }],
    },
  });
});

test('materials that differ by blanks share sheets, an empty one has its own', () => {
  // Quantities of "0" and "" count as one pane, so the first material places two.
  const run = runGlassOptimizer(
    [pane('50', '50'), pane('50', '50', '0', ' Claro 6 mm '), pane('50', '50', '', ' ')],
    [sheet],
    '',
  );
  if (!('result' in run)) throw new Error('no result');
  expect(run.result.groups.map(({ materialKey, result }) => [materialKey, result.piecesPlaced])).toEqual([
    ['Claro 6 mm', 2],
    ['Vidrio sin especificar', 1],
  ]);
});

// In the first row pane and sheet both lack a measure, and the pane is reported. In the second,
// one incomplete sheet is enough to stop the run.
test.each([
  ['pieceSizes', [pane('', '50')], [{ ...sheet, altura: '' }]],
  ['sheetSizes', [pane('50', '50')], [sheet, { ...sheet, altura: '' }]],
  ['nothingFits', [pane('300', '200')], [sheet]],
  ['tooManyCopies', [pane('50', '50', '99999999')], [sheet]],
])('%s stops the run', (problem, panes, sheets) => {
  expect(runGlassOptimizer(panes, sheets, '250')).toEqual({ problem });
});
