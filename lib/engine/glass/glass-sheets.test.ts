/*
 * Pins down the cutting plans in centimetres: where each pane lies, how many sheets are opened,
 * what is left over and what the waste costs. Whole plans go through optimizarCortesVidrio,
 * directly or split by material, while placeGlassPiecesOnSingleSheet fills one given sheet. Order
 * is part of the result, since panes are laid largest first and the first one without a place
 * closes its sheet.
 */
import { expect, test } from 'vitest';
import { toCanonicalCentimeters } from '@/lib/localization/measurement';
import type { GlassSheetPane, GlassSheetSize } from './glass-sheet-types';
import { optimizarCortesVidrio, optimizarCortesVidrioPorMaterial, placeGlassPiecesOnSingleSheet } from './glass-sheets';

/**
 * The id is the same for every pane, so two panes in one list can both yield a copy named p_0.
 */
const pane = (base: number, altura: number, cantidad = 1): GlassSheetPane => ({ id: 'p', base, altura, cantidad });
const sheet = (base: number, altura: number): GlassSheetSize => ({ base, altura });

// Each row holds a name, the panes, the sheet sizes, the expected pieces sheet by sheet and the
// number left unplaced. In the second row the panes are sorted to 60, 50, 30. The 50 finds only 40
// beside the 60, and below it 60 + 50 is more than 100, so the sheet ends there although the 30
// would fit.
test.each<[string, GlassSheetPane[], GlassSheetSize[], string[][], number]>([
  ['a pane that fits only turned', [pane(200, 100)], [sheet(150, 250)], [['100 × 200 at 0, 0 turned']], 0],
  [
    'a pane without a place ends its sheet, though the next would fit',
    [pane(30, 30), pane(60, 60), pane(50, 50)],
    [sheet(100, 100)],
    [['60 × 60 at 0, 0'], ['50 × 50 at 0, 0', '30 × 30 at 50, 0']],
    0,
  ],
  [
    'a shelf open above is filled before a new one',
    [pane(60, 60), pane(60, 50), pane(30, 40)],
    [sheet(100, 120)],
    [['60 × 60 at 0, 0', '60 × 50 at 0, 60', '30 × 40 at 60, 0']],
    0,
  ],
  [
    'a pane larger than the sheet both ways is left alone',
    [pane(90, 90), pane(300, 10), pane(5, 5, 2)],
    [sheet(100, 100)],
    [['90 × 90 at 0, 0', '5 × 5 at 90, 0', '5 × 5 at 95, 0']],
    1,
  ],
  [
    'panes that share a sheet only if they lie turned',
    [pane(150, 110, 3)],
    [sheet(260, 180)],
    [['110 × 150 at 0, 0 turned', '110 × 150 at 110, 0 turned'], ['150 × 110 at 0, 0']],
    0,
  ],
  [
    'panes that fill a sheet to its last millimetre',
    [pane(48.8, 30, 5)],
    [sheet(244, 30)],
    [['0', '48.8', '97.6', '146.4', '195.2'].map((x) => `48.8 × 30 at ${x}, 0`)],
    0,
  ],
])('%s', (_name, panes, sheets, expected, unplaced) => {
  const result = optimizarCortesVidrio(panes, sheets, 0);
  // The sides are written as the pane lies, so a turned pane of 200 × 100 reads 100 × 200.
  const written = result.sheets.map(({ pieces }) =>
    pieces.map(({ base, altura, x, y, rotated }) => `${base} × ${altura} at ${x}, ${y}${rotated ? ' turned' : ''}`),
  );
  expect(written).toEqual(expected);
  // A pane that fits no size still counts in piecesTotal, hence the 1 for the pane of 300 × 10.
  expect(result.piecesTotal - result.piecesPlaced).toBe(unplaced);
});

test('the sheet size that takes most panes is used, the first one listed of equals', () => {
  // Both larger sizes take two of the three panes, so the earlier one wins. For the last pane all
  // three sizes tie at one, and the first listed is used.
  const sizes = [sheet(100, 100), sheet(100, 200), sheet(200, 100)];
  const { sheets } = optimizarCortesVidrio([pane(100, 90, 3)], sizes, 0);
  expect(sheets.map((layout) => layout.sheet)).toEqual([sheet(100, 200), sheet(100, 100)]);
});

test('tells what is left of a sheet, and what its waste costs', () => {
  // 20000 of 37500 cm² are used, which is 53.3 %. The other 17500 cm² are 1.75 m², and at 400 each
  // they cost 700.
  expect(optimizarCortesVidrio([pane(100, 200)], [sheet(150, 250)], 400)).toMatchObject({
    sheets: [
      {
        pieces: [{ pieceId: 'p_0' }],
        sobrantes: [
          { base: 50, altura: 200, x: 100, y: 0, area: 10000 },
          { base: 150, altura: 50, x: 0, y: 200, area: 7500 },
        ],
      },
    ],
    totalUsedArea: 20000,
    totalWasteArea: 17500,
    overallEfficiency: 53.3,
    costoDesperdicio: 700,
  });
  const remnants = (width: number) =>
    optimizarCortesVidrio([pane(width, 50)], [sheet(100, 50)], 0).sheets[0]?.sobrantes;
  // A strip must be wider than 0.1 to be kept: 99.9 leaves exactly that and is dropped, while
  // 99.74 leaves 0.26, rounded to 0.3.
  expect(remnants(99.9)).toEqual([]);
  expect(remnants(99.74)).toMatchObject([{ base: 0.3 }]);
  // Without a sheet size the panes aren't even counted.
  expect(optimizarCortesVidrio([pane(10, 10)], [], 400)).toMatchObject({ totalSheets: 0, piecesTotal: 0 });
});

test('panes of different glass share no sheet', () => {
  const panes = [' Claro 6 mm', '', 'Claro 6 mm ', undefined].map((materialKey) => ({ ...pane(40, 40), materialKey }));
  const { groups, ...totals } = optimizarCortesVidrioPorMaterial(panes, [sheet(100, 100)], 100);
  expect(groups.map(({ materialKey, result }) => [materialKey, result.piecesPlaced])).toEqual([
    ['Claro 6 mm', 2],
    ['Vidrio sin especificar', 2],
  ]);
  // Each group uses 3200 of 10000 cm². The efficiency comes from the summed areas, not from adding
  // up percentages; the waste costs 68 for each group.
  expect(totals).toMatchObject({ totalSheets: 2, piecesTotal: 4, overallEfficiency: 32, costoDesperdicio: 136 });
});

test('one sheet of the stock takes what it can and names the rest', () => {
  // The quantity 2.9 is rounded down to two here, whereas optimizarCortesVidrio rounds up.
  const panes = [pane(60, 60), pane(50, 50, 2.9)];
  const { result, unplacedPieceIds } = placeGlassPiecesOnSingleSheet(panes, sheet(110, 60));
  expect(result.pieces).toHaveLength(2);
  // 60 + 50 fills the width of 110, and the second 50 would need a new row below 60, where the
  // sheet ends.
  expect(unplacedPieceIds).toEqual(['p_1']);
  expect(placeGlassPiecesOnSingleSheet([pane(150, 110, 2)], sheet(260, 180)).unplacedPieceIds).toEqual([]);
  // A sheet without area gives an efficiency of 0 instead of a division by zero.
  expect(placeGlassPiecesOnSingleSheet(panes, sheet(0, 0)).result).toMatchObject({ efficiency: 0, sobrantes: [] });
});

// 40.8 inches are 103.63199999999999 cm. Such a pane found no place, and sheets were opened for it without end.
test('a pane as high as its sheet fits, whatever unit both were typed in', () => {
  const height = toCanonicalCentimeters(40.8, 'in');
  expect(placeGlassPiecesOnSingleSheet([pane(50, height, 2)], sheet(100, height)).unplacedPieceIds).toEqual([]);
  expect(optimizarCortesVidrio([pane(50, height, 3)], [sheet(100, height)], 0).totalSheets).toBe(2);
});
