/*
 * Checks the muntin cuts and the glass panes of national windows and light doors against worked
 * sizes. A few fixture pieces are combined with small grids, and the results are reduced to rows
 * of label, size and quantity, so other fields of a line are not compared. The expected sizes also
 * depend on the glass increases in the professional settings: 2 for the 3-inch window and 1.5 for
 * the 2-inch one.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { GridPieceInput } from './grid-types';
import { calcCortesIntermedio } from './muntin-cuts';
import { calcMuntinLeafPanes, calcVidriosCuadricula, calcVidriosCuadriculaPorHoja } from './muntin-panes';
import type { CutLine, GlassCutDetail, GridBarType, GridConfig, RegionalBar } from '../types';

/**
 * The id of the parent places a bar: 'root' is the whole leaf and 'root/1' the second part of its
 * first split. Its length serves as order, so bars deeper in the tree come later.
 */
const bar = (type: GridBarType, positionRatio: number, parentRegionId = 'root', id = `${type}${positionRatio}`) => ({
  id,
  type,
  positionRatio,
  order: parentRegionId.length,
  parentRegionId,
});

const grid = (intermediosH: number, intermediosV: number, more?: Partial<GridConfig>): GridConfig => ({
  intermediosH,
  intermediosV,
  firstType: 'H',
  ...more,
});

/** 200 × 150, with leaves of 91 × 135 (fixed) and 91 × 134 between their profiles. */
const WINDOW = {
  ...createDefaultQuoteState(),
  pulgadas: '3_pulgadas',
  horizontalProfiles: { inferior: 'Zoclo 1 vena', superior: 'Zoclo 1 vena' },
  ancho: 200,
  alto: 150,
} satisfies GridPieceInput;
/**
 * Keeps the rails and the inches of the window, so the height of 195.2 between its profiles
 * includes their discount.
 */
const DOOR = { ...WINDOW, producto: 'puerta_abatible', hojas: 1, ancho: 90, alto: 210 } satisfies GridPieceInput;
const SASH_WINDOW = {
  ...WINDOW,
  pulgadas: '2_pulgadas',
  dosHojasConfig: 'guillotina',
  ancho: 100,
  alto: 150,
} satisfies GridPieceInput;

/** Of one leaf, or of all of them. */
function cutsOf(piece: GridPieceInput, muntins: GridConfig, leaf?: number): CutLine[] {
  // The two zeros stand for no fixed panels. With a leaf, the quantity is 1 and its index picks
  // the kind; without one, both stay undefined and all leaves are cut.
  return calcCortesIntermedio(
    piece.ancho,
    piece.alto,
    muntins.intermediosH,
    muntins.intermediosV,
    piece.pulgadas,
    piece.hojas,
    piece.producto,
    0,
    0,
    piece.dosHojasConfig,
    muntins.firstType,
    muntins.hPerSection,
    muntins.posicionesV,
    leaf === undefined ? undefined : 1,
    piece.horizontalProfiles,
    muntins.regionalBars,
    leaf,
  );
}

const cutRows = (cuts: CutLine[]) => cuts.map(({ perfil, medida, cantidad }) => [perfil, medida, cantidad]);
const paneRows = (panes: GlassCutDetail[]) =>
  panes.map(({ label, ancho, alto, cantidad }) => [label, ancho, alto, cantidad]);

/**
 * Bars with such ids do not count as drawn by hand. Their positions are ignored and the counts of
 * the grid decide, which is why the first case expects 65.7 and not a split at 0.2.
 */
const automatic: RegionalBar[] = [bar('H', 0.2, 'root', 'H-auto-1-0-9'), bar('V', 0.5, 'root/0', 'V-auto-1-0-9-0')];
/**
 * In the sliding leaf of 91 × 134 the first vertical lies at 45.5, so the last horizontal, which
 * sits in the column to its left, is 45.5 - 1.8 = 43.7 long.
 */
const drawn = [bar('H', 0.4), bar('V', 0.5, 'root/1'), bar('V', 0.75, 'root/1'), bar('H', 0.6, 'root/1/0')];

// The cuts are computed while this table is built, so an exception in one of them stops the whole
// file from loading instead of failing one case. The double door keeps 'guillotina' from a former
// choice and must not be turned for it; the tiny door must give no lines at all.
test.each<[string, CutLine[], unknown[][]]>([
  [
    'a leaf by its counts',
    cutsOf(WINDOW, grid(1, 2, { regionalBars: automatic }), 0),
    [
      ['Intermedio horizontal', 91, 1],
      ['Intermedio vertical (hoja fija)', 65.7, 4],
    ],
  ],
  [
    'bars drawn by hand, each as long as the gap between the bars around it',
    cutsOf(WINDOW, grid(1, 2, { regionalBars: drawn }), 1),
    [
      ['Intermedio horizontal', 91, 1],
      ['Intermedio vertical (hoja corrediza)', 78.6, 2],
      ['Intermedio horizontal', 43.7, 1],
    ],
  ],
  [
    'all leaves of a 2-inch window',
    cutsOf({ ...WINDOW, pulgadas: '2_pulgadas' }, grid(1, 1)),
    [
      ['Zoclo-Cabezal horizontal', 92.25, 2],
      ['Zoclo-Cabezal vertical (hoja fija)', 66.12, 2],
      ['Zoclo-Cabezal vertical (hoja corrediza)', 65.62, 2],
    ],
  ],
  [
    'verticals that run through, with horizontals in the columns where they are wanted',
    cutsOf(DOOR, grid(1, 1, { firstType: 'V', hPerSection: [0, 2], posicionesV: [30] })),
    [
      ['Intermedio vertical', 195.2, 1],
      ['Intermedio horizontal sec2', 41.8, 2],
    ],
  ],
  [
    'a sash window, whose upper leaf is fixed',
    cutsOf(SASH_WINDOW, grid(1, 0)),
    [
      ['Zoclo-Cabezal horizontal (hoja fija)', 85.89, 1],
      ['Zoclo-Cabezal horizontal (hoja corrediza)', 84.89, 1],
    ],
  ],
  [
    'a double door after a sash window',
    cutsOf({ ...DOOR, hojas: 2, ancho: 160, dosHojasConfig: 'guillotina' }, grid(1, 0)),
    [['Intermedio horizontal', 66.9, 2]],
  ],
  ['a leaf too small for its muntins', cutsOf({ ...DOOR, ancho: 14, alto: 15 }, grid(1, 1)), []],
])('muntins: %s', (_case, cuts, expected) => expect(cutRows(cuts)).toEqual(expected));

test('panes: one grid in all leaves, and a grid for one leaf', () => {
  // Leaves, product and rails are left to their defaults, which give the same leaf sizes as
  // WINDOW.
  expect(paneRows(calcVidriosCuadricula(200, 150, 1, 2, '3_pulgadas'))).toEqual([
    ['Vidrio sección hoja fija (3x2)', 29.93, 67.7, 6],
    ['Vidrio sección hoja corrediza (3x2)', 29.93, 67.2, 6],
  ]);
  const second = grid(0, 1, { firstType: 'V', hPerSection: [1, 0] });
  // Only the second leaf has a grid, so the first gets one pane of its full opening plus the
  // increase: 91 + 2 by 135 + 2.
  expect(paneRows(calcVidriosCuadriculaPorHoja(200, 150, { 1: second }, '3_pulgadas'))).toEqual([
    ['Vidrio hoja fija 1 (1x1)', 93, 137, 1],
    ['Vidrio hoja corrediza 2, columna 1', 45.7, 67.2, 2],
    ['Vidrio hoja corrediza 2, columna 2', 45.7, 136, 1],
  ]);
});

// A vertical at 0.25 of 91 lies at 22.75. Less half a muntin and plus the increase, the panes are
// 22.75 - 1.8 + 2 = 22.95 and 68.25 - 1.8 + 2 = 68.45 wide. The sash window has to give the same
// pane size by counts and by a bar drawn in the middle.
test.each<[string, GridPieceInput, GridConfig, unknown[][]]>([
  ['spread by counts', WINDOW, grid(1, 2), [['Vidrio hoja fija 1 (3x2)', 29.93, 67.7, 6]]],
  [
    'drawn by hand',
    WINDOW,
    grid(0, 1, { regionalBars: [bar('V', 0.25)] }),
    [
      ['Vidrio hoja 1, sección 1-1', 22.95, 137, 1],
      ['Vidrio hoja 1, sección 1-2', 68.45, 137, 1],
    ],
  ],
  ['in a sash window', SASH_WINDOW, grid(1, 0), [['Vidrio hoja fija 1 (1x2)', 87.39, 33.3, 2]]],
  [
    'drawn by hand in a sash window',
    SASH_WINDOW,
    grid(1, 0, { regionalBars: [bar('H', 0.5)] }),
    [
      ['Vidrio hoja 1, sección 1-1', 87.39, 33.3, 1],
      ['Vidrio hoja 1, sección 2-1', 87.39, 33.3, 1],
    ],
  ],
])('panes of the first leaf, %s', (_case, piece, muntins, expected) =>
  expect(paneRows(calcMuntinLeafPanes({ ...piece, gridPerSheet: { 0: muntins } }, 0))).toEqual(expected),
);
