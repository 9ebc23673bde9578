/*
 * Checks the cut lists of windows, doors and bath enclosures against lengths and counts written
 * out in full. Single designs come first, compared as text through the fixture's helper. Designs
 * with fixed panels follow; their expected lists are put together from panel lines and the list of
 * the smaller window or door inside. Then whole pieces go through calcProductCuts and must match
 * the direct call for their design. The lengths rest on the discounts in the professional
 * settings, so a changed default there changes the expected numbers.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { DEFAULT_HORIZONTAL_PROFILES_2PULG } from '@/lib/settings/profiles';
import type { ConfiguredPiece } from '../piece-types';
import type { CutLine } from '../types';
import { calcCortesBano } from './bath-cuts';
import {
  calcCortesPuerta2Laterales,
  calcCortesPuerta2LateralesAntepecho,
  calcCortesPuertaFijoAmbos,
  calcCortesPuertaFijoLateral,
  calcCortesPuertaFijoSuperior,
} from './composite-door-cuts';
import {
  calcCortesVentanaFijoAmbos,
  calcCortesVentanaFijoInferior,
  calcCortesVentanaFijoSuperior,
} from './composite-window-cuts';
import { written } from './cut-lists-fixture';
import { calcCortesPuertaAbatible } from './door-cuts';
import { calcCortesVentanaFija2Pulg, calcCortesVentanaFija3Pulg, calcCortesVentanaFija4600 } from './fixed-window-cuts';
import { calcCortesNacional, calcCortesNacionalGuillotina, calcFelpaNacional } from './national-window-cuts';
import { calcProductCuts } from './product-cuts';
import {
  calcCortes4600,
  calcCortes4600ConFijo,
  calcCortes4600FijoAmbos,
  calcCortes4600FijoInferior,
  calcCortes4600FijoSuperior,
} from './series-4600-cuts';
import { calcCortesPorProducto } from './series-cuts';

// Prices, stock and documents find a cut by its label, so a letter that changes loses it.
test.each<[string, CutLine[], string[]]>([
  [
    'national, 3 inches',
    calcCortesNacional(150, 120, 2, '3_pulgadas'),
    [
      'Chambrana horizontal 150 ×1',
      'Riel 150 ×1',
      'Chambrana vertical 117.4 ×2',
      'Cerco corredizo 116 ×1',
      'Traslape corredizo 116 ×1',
      'Cerco fijo 117 ×1',
      'Traslape fijo 117 ×1',
      'Zoclo 1 vena 66 ×4',
    ],
  ],
  [
    'both leaves slide',
    calcCortesNacional(150, 120, 2, '3_pulgadas', 'dos_corredizas').slice(3),
    ['Cerco corredizo 116 ×2', 'Traslape corredizo 116 ×2', 'Riel adicional 143.5 ×1', 'Zoclo 1 vena 66 ×4'],
  ],
  [
    '3 leaves',
    calcCortesNacional(150, 120, 3, '3_pulgadas').slice(3),
    ['Cerco corredizo 116 ×2', 'Traslape corredizo 116 ×2', 'Traslape fijo 117 ×2', 'Zoclo 1 vena 42.33 ×6'],
  ],
  [
    '4 leaves',
    calcCortesNacional(150, 120, 4, '3_pulgadas').slice(3),
    [
      'Cerco corredizo 116 ×1',
      'Cerco OXXO corredizo 116 ×1',
      'Traslape corredizo 116 ×2',
      'Cerco fijo 117 ×2',
      'Traslape fijo 117 ×2',
      'Zoclo 1 vena 29.2 ×8',
    ],
  ],
  [
    'a sash window, whose leaves lie across it',
    calcCortesNacionalGuillotina(100, 150),
    [
      'Chambrana horizontal 100 ×1',
      'Riel 100 ×1',
      'Chambrana vertical 147.4 ×2',
      'Cerco corredizo 96 ×1',
      'Traslape corredizo 96 ×1',
      'Cerco fijo 97 ×1',
      'Traslape fijo 97 ×1',
      'Zoclo 2 venas 67.25 ×2',
      'Zoclo-Cabezal 67.25 ×2',
    ],
  ],
  [
    '4600, 3 leaves',
    calcCortes4600(180, 120, 3),
    [
      'Marco perimetral 3 vías horizontal 180 ×2',
      'Marco perimetral 3 vías vertical 120 ×2',
      'Hoja perimetral vertical 113 ×6',
      'Hoja perimetral horizontal 61.73 ×6',
      'Tapa hoja central 112.5 ×4',
    ],
  ],
  [
    '4600, 4 leaves',
    calcCortes4600(180, 120, 4),
    [
      'Marco perimetral 2 vías horizontal 180 ×2',
      'Marco perimetral 2 vías vertical 120 ×2',
      'Hoja perimetral vertical 113 ×8',
      'Hoja perimetral horizontal 46.27 ×8',
      'Tapa hoja central 112.5 ×4',
      'Perfil unión 111 ×1',
    ],
  ],
  ['fixed, 2 inches', calcCortesVentanaFija2Pulg(100, 80), ['Escalonado 100 ×2', 'Bolsa 76.6 ×2', 'Junquillo 100 ×2']],
  ['fixed, 3 inches', calcCortesVentanaFija3Pulg(100, 80), ['Escalonado 100 ×2', 'Bolsa 74.2 ×2', 'Junquillo 100 ×2']],
  [
    'fixed, 4600',
    calcCortesVentanaFija4600(100, 80),
    ['Fijo tubular horizontal 100 ×2 45°', 'Fijo tubular vertical 80 ×2 45°'],
  ],
  [
    'bath enclosure with a fixed leaf',
    calcCortesBano(120, 180, 'fijo_corredizo'),
    [
      'Riel superior 119.5 ×1',
      'Guía vertical 177.2 ×2',
      'Guía horizontal 119.2 ×1',
      'Semilujo vertical (fija) 176.5 ×2 45°',
      'Semilujo vertical (corrediza) 175.5 ×2 45°',
      'Semilujo horizontal 62 ×4 45°',
      'Plástico fijo (alto) 169.5 ×1',
      'Plástico fijo (ancho) 55 ×1',
      'Plástico corredizo (alto) 168.5 ×1',
      'Plástico corredizo (ancho) 55 ×1',
    ],
  ],
  [
    'bath enclosure whose leaves both slide',
    calcCortesBano(120, 180, 'corredizo_corredizo').slice(3),
    [
      'Semilujo vertical (corredizo) 175.5 ×4 45°',
      'Semilujo horizontal 62 ×4 45°',
      'Plástico corredizo 168.5 ×2',
      'Plástico ancho 55 ×2',
    ],
  ],
  [
    'light door, half of it planks',
    calcCortesPuertaAbatible(90, 210, 1, 'mitad_vidrio_duela', 0),
    [
      'Batiente horizontal 90 ×1',
      'Batiente vertical 208.7 ×2',
      'Cerco chapa 207.2 ×2',
      'Zoclo 1 vena 75.4 ×2',
      'Intermedio 75.4 ×1',
    ],
  ],
  [
    'light door with 2 leaves',
    calcCortesPuertaAbatible(90, 210, 2, 'puro_vidrio', 0).slice(2),
    ['Cerco chapa 207.2 ×4', 'Zoclo 1 vena 31.9 ×4'],
  ],
])('cuts of %s', (_, cuts, expected) => {
  // The text holds label, length, count and angle, and the order of the lines counts too. In the
  // 3-inch window of 150 by 120, a sliding upright is 120 - 4 = 116 and a fixed one 120 - 3 = 117;
  // a rail of two leaves is (150 - 18) / 2 = 66, four times for top and bottom of both. The sash
  // window swaps its sides for the leaves: its uprights come from the width, 100 - 4 = 96, and its
  // rails from the height, (150 - 15.5) / 2 = 67.25.
  expect(written(cuts)).toEqual(expected);
});

/**
 * The next three helpers make the expected list of the inner part with the same function the
 * composite calls. The composite tests thus check which size reaches that function and where its
 * lines go, while the lengths themselves are pinned by the table before.
 */
const window = (height: number) => written(calcCortesNacional(150, height, 2, '3_pulgadas'));
/**
 * Two leaves, as in the composite 4600 calls below.
 */
const window4600 = (height: number) => written(calcCortes4600(150, height, 2));
/**
 * One leaf all of glass, so no middle rail appears; the 0 is the plank count, which has no effect
 * on these cuts.
 */
const door = (width: number, height: number) => written(calcCortesPuertaAbatible(width, height, 1, 'puro_vidrio', 0));

/**
 * A 3-inch panel 50 high and 150 wide: the uprights lose 2.9 and become 47.1. There is one stepped
 * horizontal, because the window's frame closes the lower edge.
 */
const above = [
  'Tapa chambrana (fijo sup.) 150 ×1',
  'Escalonado horizontal (fijo sup.) 150 ×1',
  'Escalonado vertical (fijo sup.) 47.1 ×2',
  'Junquillo horizontal (fijo sup.) 150 ×1',
  'Junquillo vertical (fijo sup.) 47.1 ×2',
];
/**
 * The same panel under the window loses 5.8, which gives 44.2, and has its horizontals twice.
 */
const below = [
  'Moldura unión (fijo inf.) 150 ×1',
  'Escalonado horizontal (fijo inf.) 150 ×2',
  'Escalonado vertical (fijo inf.) 44.2 ×2',
  'Junquillo horizontal (fijo inf.) 150 ×2',
  'Junquillo vertical (fijo inf.) 44.2 ×2',
];
/**
 * In the 4600 series the uprights keep the whole 50, since the tube is mitred at 45 degrees and
 * meets at the corners. The beads carry no angle. The place goes into the label, so that upper and
 * lower panels stay apart on the list.
 */
const panel4600 = (place: string) => [
  `Fijo tubular horizontal (${place}) 150 ×2 45°`,
  `Fijo tubular vertical (${place}) 50 ×2 45°`,
  `Junquillo horizontal (${place}) 150 ×2`,
  `Junquillo vertical (${place}) 50 ×2`,
];
/**
 * The width is what remains between the two outer uprights, 6.4 less than the whole: 90 gives
 * 83.6, 120 gives 113.6 and 180 gives 173.6.
 */
const aboveDoor = (width: number) => [
  `Escalonado horizontal (fijo sup.) ${width} ×2`,
  `Junquillo horizontal (fijo sup.) ${width} ×2`,
  `Tapa chambrana (fijo sup.) ${width} ×1`,
];

// The sizes are chosen so that the same inner part comes back: a total of 200 less one panel of 50
// leaves a window of 150, less two leaves 100. Each door ends up 90 by 210, for example 180 - 40 -
// 50 wide and 250 - 40 high. Side panels lose 6.4 of their width as well, so 30 gives 23.6. With a
// panel above, the outer uprights run the full 250 and the dividers stop at the door's 210.
test.each<[string, CutLine[], string[]]>([
  ['above', calcCortesVentanaFijoSuperior(150, 200, 50, '3_pulgadas', 2), [...above, ...window(150)]],
  ['below', calcCortesVentanaFijoInferior(150, 200, 50, '3_pulgadas', 2), [...window(150), ...below]],
  [
    'above and below',
    calcCortesVentanaFijoAmbos(150, 200, 50, 50, '3_pulgadas', 2),
    [...above, ...window(100), ...below],
  ],
  ['above, 4600', calcCortes4600FijoSuperior(150, 200, 50, 2), [...panel4600('fijo sup.'), ...window4600(150)]],
  ['below, 4600', calcCortes4600FijoInferior(150, 200, 50, 2), [...window4600(150), ...panel4600('fijo inf.')]],
  [
    'above and below, 4600',
    calcCortes4600FijoAmbos(150, 200, 50, 50, 2),
    [...panel4600('fijo sup.'), ...window4600(100), ...panel4600('fijo inf.')],
  ],
  [
    'above a door',
    calcCortesPuertaFijoSuperior(90, 250, 40),
    ['Bolsa vertical (fijo sup.) 250 ×2', ...aboveDoor(83.6), ...door(90, 210)],
  ],
  [
    'beside a door',
    calcCortesPuertaFijoLateral(120, 210, 30),
    [
      'Bolsa vertical (fijo lat.) 210 ×2',
      'Escalonado horizontal (fijo lat.) 23.6 ×2',
      'Junquillo horizontal (fijo lat.) 23.6 ×2',
      ...door(90, 210),
    ],
  ],
  [
    'above and beside a door',
    calcCortesPuertaFijoAmbos(120, 250, 40, 30),
    [
      'Bolsa vertical (fijo) 250 ×2',
      ...aboveDoor(113.6),
      'Bolsa vertical (divisor) 210 ×1',
      'Escalonado horizontal (fijo lat.) 23.6 ×1',
      'Junquillo horizontal (fijo lat.) 23.6 ×1',
      ...door(90, 210),
    ],
  ],
  [
    'at both sides of a door',
    calcCortesPuerta2Laterales(180, 210, 40, 50),
    [
      'Bolsa vertical (fijo izq.) 210 ×2',
      'Escalonado horizontal (fijo izq.) 33.6 ×2',
      'Junquillo horizontal (fijo izq.) 33.6 ×2',
      'Bolsa vertical (fijo der.) 210 ×2',
      'Escalonado horizontal (fijo der.) 43.6 ×2',
      'Junquillo horizontal (fijo der.) 43.6 ×2',
      ...door(90, 210),
    ],
  ],
  [
    'at both sides of a door and above',
    calcCortesPuerta2LateralesAntepecho(180, 250, 40, 40, 50),
    [
      'Bolsa vertical (fijo) 250 ×2',
      ...aboveDoor(173.6),
      'Bolsa vertical (divisor izq.) 210 ×1',
      'Bolsa vertical (divisor der.) 210 ×1',
      'Escalonado horizontal (fijo izq.) 33.6 ×1',
      'Junquillo horizontal (fijo izq.) 33.6 ×1',
      'Escalonado horizontal (fijo der.) 43.6 ×1',
      'Junquillo horizontal (fijo der.) 43.6 ×1',
      ...door(90, 210),
    ],
  ],
])('fixed panel %s', (_, cuts, expected) => {
  // Order is part of the check: window lists run from top to bottom, while door lists name the
  // panels first and the door last.
  expect(written(cuts)).toEqual(expected);
});

// Each piece names only what differs from the default quote. The expected calls pass the 2-inch
// default rails even for 3-inch profiles and doors, where normalizing replaces a rail that the
// leaf can't have. The undefined argument lets the default leaf arrangement apply. For a panel
// below only, its height stands in altoFijo, not in altoFijoInferior.
test.each<[string, Partial<ConfiguredPiece>, CutLine[]]>([
  [
    'a sliding window of a series, 3 leaves',
    { linea: 'serie_3500', producto: 'corrediza_3500', hojas: 3, ancho: 180, alto: 120 },
    calcCortesPorProducto('corrediza_3500', 180, 120, 3),
  ],
  [
    'a national window with a panel below only, 3 leaves',
    {
      pulgadas: '3_pulgadas',
      hojas: 3,
      ancho: 180,
      alto: 200,
      compositeConfig: { tipo: 'fijo_inferior', anchoTotal: 180, altoTotal: 200, altoFijo: 50 },
    },
    calcCortesVentanaFijoInferior(180, 200, 50, '3_pulgadas', 3, undefined, DEFAULT_HORIZONTAL_PROFILES_2PULG),
  ],
  [
    'a door with a panel above, 2 leaves',
    {
      producto: 'puerta_abatible',
      hojas: 2,
      ancho: 160,
      alto: 250,
      compositeConfig: { tipo: 'travesano_puerta', anchoTotal: 160, altoTotal: 250, altoFijo: 40 },
    },
    calcCortesPuertaFijoSuperior(160, 250, 40, 2, DEFAULT_HORIZONTAL_PROFILES_2PULG),
  ],
  [
    'a 4600 window with a panel below only',
    {
      linea: 'serie_4600',
      ancho: 150,
      alto: 200,
      compositeConfig: { tipo: 'fijo_inferior', anchoTotal: 150, altoTotal: 200, altoFijo: 50 },
    },
    calcCortes4600FijoInferior(150, 200, 50, 2),
  ],
])('a piece takes the cuts of its own design: %s', (_, piece, expected) => {
  // The piece is spread last, so its values win over the defaults. Here the lines are compared as
  // objects, not as text, so fields that the text leaves out count as well.
  expect(calcProductCuts({ ...createDefaultQuoteState(), ...piece })).toEqual(expected);
});

// Both panel heights are passed each time; the position decides which of them give lines. With
// "inferior" the upper height is given too, yet adds nothing.
test('the fixed panels of a 4600 window can be listed without its leaves', () => {
  const panels = (position: string) => written(calcCortes4600ConFijo(150, 200, 2, position, 50, 50));
  expect(panels('ambos')).toEqual([...panel4600('fijo sup.'), ...panel4600('fijo inf.')]);
  expect(panels('inferior')).toEqual(panel4600('fijo inf.'));
  expect(panels('')).toEqual([]);
});

test('four strips of pile go round the frame, in metres', () => {
  // The upright is 120 - 2.6 = 117.4, so once round is 2 × 150 + 2 × 117.4 = 534.8 cm; four times
  // that is 21.392 m, rounded to 21.39.
  expect(calcFelpaNacional(150, 120)).toBe(21.39);
});
