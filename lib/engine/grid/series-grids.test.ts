/*
 * Checks the grid bars of series products from the inside of a leaf's frame up to the merged cut
 * list of a door. The early tables fix the sizes that the later cases build on: the 67.1 × 190.1
 * inside and the 72 × 189.15 pilastra base of the same door return as bar lengths further down.
 * Hand-drawn bars are shared between cases, and cut lists are compared as short rows of name,
 * length and count.
 */
import { expect, test } from 'vitest';
import { calcCortesPorProducto } from '../cuts/series-cuts';
import { fixtureBar } from './grid-fixture';
import { getMedidasBasePilastra1400 } from './pilastra-cuts';
import { calcCortesBarrotilloResercado } from './recercado-cuts';
import { calcMedidasRecercadoPorProducto } from './recercado-size';
import { calcCortesIntermedioSeries, combinarCortesConCuadriculaSerie1400 } from './series-grid-cuts';
import type { CutLine, GridConfig, GridSystem1400, LineId, ProductId } from '../types';

// Width, height, leaf count and line go in; the last column is the inside width and height. The
// two ventana_corrediza rows differ only in the line, which shows that series 4600 is found
// through it and not through the product.
test.each<[ProductId, number, number, number, LineId | undefined, number[] | null]>([
  ['ventana_abatible_1400', 100, 120, 1, 'serie_1400', [85, 105]],
  ['puerta_1hoja_1400', 90, 210, 1, 'serie_1400', [67.1, 190.1]],
  ['corrediza_3500', 180, 120, 2, 'serie_3500', [79.7, 104.3]],
  ['puerta_1hoja_serie50', 90, 210, 1, 'serie_50', [59.5, 171.35]],
  ['ventana_corrediza', 200, 150, 2, 'serie_4600', [87.25, 130.75]],
  ['fijo_tubular_3500', 100, 120, 1, 'serie_3500', [100, 120]],
  ['ventana_corrediza', 200, 150, 2, undefined, null],
])('the frame inside a leaf of %s, %s × %s', (product, width, height, leaves, line, expected) => {
  const size = calcMedidasRecercadoPorProducto(product, width, height, leaves, line);
  // Null has to stay null here, so that a product without a frame can be told from one with a
  // wrong size.
  expect(size && [size.ancho, size.alto]).toEqual(expected);
});

/** A vertical through the lower part only. */
const drawn = [fixtureBar('H', 0.5, 1), fixtureBar('V', 0.5, 2, 'root/1')];

/** Three rows between horizontals at these places, each with a vertical. */
const threeRows = (first: number, second: number) => [
  fixtureBar('H', first, 1),
  fixtureBar('H', second, 2),
  ...[0, 1, 2].map((row) => fixtureBar('V', 0.5, 3 + row, `root/${row}`)),
];

/**
 * Drops the other fields of a cut, so the expected rows don't depend on them.
 */
const rows = (cuts: CutLine[]) => cuts.map(({ perfil, medida, cantidad }) => [perfil, medida, cantidad]);

// The first two lines of each list are cut off before comparing, so only the bars are checked. In
// the second case verticals at 60 and 30 split a width of 85 into sections of 30, 30 and 25. The
// expected horizontals are 2 shorter, 28 and 23, and the middle section has none because its count
// is 0. In the hand-drawn case half of 105 is 52.5, and the vertical below the horizontal is 50.5.
test.each<[string, CutLine[], unknown[][]]>([
  [
    'verticals between the horizontals',
    calcCortesBarrotilloResercado(85, 105, 2, 1, 0),
    [
      ['Barrotillo horizontal (hoja 1)', 83, 2],
      ['Barrotillo vertical (hoja 1)', 33, 3],
    ],
  ],
  [
    'horizontals between the verticals',
    calcCortesBarrotilloResercado(85, 105, 1, 2, 1, 'V', [1, 0, 2], [60, 30]),
    [
      ['Barrotillo vertical (hoja 2)', 105, 2],
      ['Barrotillo horizontal (hoja 2) sec1', 28, 1],
      ['Barrotillo horizontal (hoja 2) sec3', 23, 2],
    ],
  ],
  [
    'bars drawn by hand',
    calcCortesBarrotilloResercado(85, 105, 1, 1, 0, 'H', undefined, undefined, drawn),
    [
      ['Barrotillo horizontal (hoja 1)', 83, 1],
      ['Barrotillo vertical (hoja 1)', 50.5, 1],
    ],
  ],
  [
    'equal rows drawn by hand, which an automatic grid cuts alike',
    // Muntins 2 wide with 31.58 between them.
    calcCortesBarrotilloResercado(
      85,
      100.75,
      2,
      1,
      0,
      'H',
      undefined,
      undefined,
      threeRows(33.25 / 100.75, 67.5 / 100.75),
    ),
    [
      ['Barrotillo horizontal (hoja 1)', 83, 2],
      ['Barrotillo vertical (hoja 1)', 31.58, 3],
    ],
  ],
  [
    // Drawn 102 high with gaps of 18.9, 37.8 and 39.3. The panes are 1.5 larger than these, and half a centimetre than the cuts.
    'moved rows of series 1400, each as long as its pane asks for',
    calcCortesBarrotilloResercado(
      85,
      105,
      2,
      1,
      0,
      'H',
      undefined,
      undefined,
      threeRows(0.2, 0.6),
      'barrotillo_recercado',
    ),
    [
      ['Barrotillo horizontal (hoja 1)', 83, 2],
      ['Barrotillo vertical (hoja 1)', 19.9, 1],
      ['Barrotillo vertical (hoja 1)', 38.8, 1],
      ['Barrotillo vertical (hoja 1)', 40.3, 1],
    ],
  ],
])('the frame and its muntins: %s', (_case, cuts, expected) => expect(rows(cuts.slice(2))).toEqual(expected));

// The last column is the length of a horizontal and of a vertical pilastra before other bars
// divide it. Null marks a product that takes no pilastras.
test.each<[ProductId, number, number, number[] | null]>([
  ['puerta_1hoja_1400', 90, 210, [72, 189.15]],
  ['puerta_2hojas_1400', 160, 210, [65, 189.15]],
  ['puerta_monumental_1400', 100, 240, [72.1, 214.2]],
  ['ventana_2hojas_1400', 160, 120, null],
])('pilastras of %s, %s × %s', (product, width, height, expected) => {
  const base = getMedidasBasePilastra1400(product, width, height, 2);
  expect(base && [base.horizontal, base.vertical]).toEqual(expected);
});

/** The whole cut list without the door's own frame and leaf. */
function beadsAndGrid(product: ProductId, width: number, grids: Record<number, GridConfig>, system: GridSystem1400) {
  // Height and leaf count are fixed at 210 and 2 for either door. The merge derives its own leaf
  // count from the product, so a single door still counts as one leaf there.
  const cuts = calcCortesPorProducto(product, width, 210, 2);
  const gridCuts = calcCortesIntermedioSeries(product, width, 210, 2, grids, system);
  const all = combinarCortesConCuadriculaSerie1400(cuts, gridCuts, product, system);
  return rows(all.filter(({ perfil }) => /junquillo|\(hoja/i.test(perfil)));
}

// Bars in one direction only must still give a cut. Barrotillos come out 2 shorter than the 67.1 ×
// 190.1 inside, while pilastras keep the full 72 and 189.15.
test.each<[GridSystem1400, number, number, unknown[]]>([
  ['barrotillo_recercado', 1, 0, ['Barrotillo horizontal (hoja 1)', 65.1, 1]],
  ['barrotillo_recercado', 0, 1, ['Barrotillo vertical (hoja 1)', 188.1, 1]],
  ['pilastra_puerta', 1, 0, ['Pilastra Puerta horizontal (hoja 1)', 72, 1]],
  ['pilastra_puerta', 0, 1, ['Pilastra Puerta vertical (hoja 1)', 189.15, 1]],
])('%s: a leaf with %d lying and %d standing bars is cut as well', (system, intermediosH, intermediosV, expected) => {
  const grids = { 0: { intermediosH, intermediosV, firstType: 'H' as const } };
  expect(rows(calcCortesIntermedioSeries('puerta_1hoja_1400', 90, 210, 1, grids, system))).toContainEqual(expected);
});

test("pilastras bring their own beads, and a leaf without them keeps its part of the door's", () => {
  // Two horizontals and one vertical make six panes. The vertical is cut into three pieces, each
  // bar piece has two beads, and the count of 24 is four for each pane. The only leaf is gridded,
  // so none of the door's own beads remain.
  expect(
    beadsAndGrid(
      'puerta_1hoja_1400',
      90,
      { 0: { intermediosH: 2, intermediosV: 1, firstType: 'H' } },
      'pilastra_puerta',
    ),
  ).toEqual([
    ['Pilastra Puerta horizontal (hoja 1)', 72, 2],
    ['Junquillo cuadrícula horizontal (hoja 1)', 72, 4],
    ['Pilastra Puerta vertical (hoja 1)', 60.65, 3],
    ['Junquillo cuadrícula vertical (hoja 1)', 60.65, 6],
    ['Junquillo cuadrícula (hoja 1)', 0, 24],
  ]);
  // Leaves are keyed from 0, so this grids the second leaf and leaves the first bare.
  const secondLeaf = { 1: { intermediosH: 1, intermediosV: 1, firstType: 'H' as const, regionalBars: drawn } };
  // One of two leaves is bare, so half of the door's four beads in each direction stay. The drawn
  // bars make three panes, hence 12.
  expect(beadsAndGrid('puerta_2hojas_1400', 160, secondLeaf, 'pilastra_ventana')).toEqual([
    ['Junquillo vertical', 210, 2],
    ['Junquillo horizontal', 80, 2],
    ['Pilastra Ventana horizontal (hoja 2)', 65, 1],
    ['Junquillo cuadrícula horizontal (hoja 2)', 65, 2],
    // One end meets the horizontal.
    ['Pilastra Ventana vertical (hoja 2)', 93.73, 1],
    ['Junquillo cuadrícula vertical (hoja 2)', 93.73, 2],
    ['Junquillo cuadrícula (hoja 2)', 0, 12],
  ]);
  // Barrotillos bring no beads of their own, so all four of the door's stay in each direction.
  expect(beadsAndGrid('puerta_2hojas_1400', 160, secondLeaf, 'barrotillo_recercado').slice(0, 3)).toEqual([
    ['Junquillo vertical', 210, 4],
    ['Junquillo horizontal', 80, 4],
    ['Resercado vertical (hoja 2)', 190.1, 2],
  ]);
});
