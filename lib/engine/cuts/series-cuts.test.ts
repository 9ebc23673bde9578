/*
 * Pins down the cut lists of the series products, and checks that prices and leaf sizes agree with
 * them. Lists are compared as text written by the fixture: label, length, count and, where the cut
 * carries one, its angle. Expected lengths rest on the default workshop settings, which are
 * restored after each test. The other tests run every series through the cost calculation, change
 * single settings and count the planks of a leaf.
 */
import { afterEach, expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { resetActiveProfessionalSettings, setActiveProfessionalSettings } from '@/lib/settings/professional';
import type { ProfilePriceTableKey } from '@/lib/settings/types';
import { calcCostoAluminio } from '../aluminum-cost';
import { written } from './cut-lists-fixture';
import { calcCortesDuela } from './leaf-plank-cuts';
import { calcCortesPorProducto } from './series-cuts';
import { getHojaMedidasPorProducto } from './series-leaf-sizes';
import type { LineId, ProductId } from '../types';

// The adjustments are shared module state. Without this reset, the ones set in a test would change
// the lengths in those that follow.
afterEach(resetActiveProfessionalSettings);

// Documents, prices and stock find a cut by its label, in this order.
test.each<[ProductId, number, number, number | undefined, string[]]>([
  [
    'ventana_2hojas_1400',
    160,
    120,
    undefined,
    [
      'Marco perimetral ventana horizontal 160 ×2',
      'Marco perimetral ventana vertical 120 ×2',
      'Hoja perimetral ventana horizontal 77.2 ×4',
      'Hoja perimetral ventana vertical 115.8 ×4',
      'Junquillo horizontal 77.2 ×4',
      'Junquillo vertical 115.8 ×4',
      'Pilastra Ventana 110.7 ×1',
    ],
  ],
  [
    'puerta_1hoja_1400',
    90,
    210,
    undefined,
    [
      'Marco liso puerta horizontal 90 ×1',
      'Marco liso puerta vertical 210 ×2',
      'Pilastra puerta horizontal 82.7 ×1',
      'Pilastra puerta vertical 205.7 ×2',
      'Zoclo inferior 72 ×1',
      'Junquillo vertical 210 ×2',
      'Junquillo horizontal 90 ×2',
    ],
  ],
  [
    'puerta_2hojas_1400',
    160,
    210,
    undefined,
    [
      'Marco liso puerta horizontal 160 ×1',
      'Marco liso puerta vertical 210 ×2',
      'Pilastra puerta vertical 205.7 ×4',
      'Pilastra puerta horizontal 75.5 ×2',
      'Zoclo inferior 65 ×2',
      'Pilastra Ventana 203.5 ×1',
      'Junquillo vertical 210 ×4',
      'Junquillo horizontal 80 ×4',
    ],
  ],
  [
    'puerta_monumental_1400',
    100,
    240,
    undefined,
    [
      'Marco curvo puerta vertical 240 ×2',
      'Marco curvo puerta horizontal 100 ×1',
      'Hoja monumental vertical 235.7 ×2 45°',
      'Hoja monumental horizontal 92.7 ×1 45°',
      'Junquillo vertical 235.7 ×2',
      'Junquillo horizontal 92.7 ×2',
      'Zoclo inferior 72.1 ×1',
    ],
  ],
  [
    'corrediza_3500',
    180,
    120,
    undefined,
    [
      'Cerco Inferior 175.9 ×1',
      'Cerco Superior 175.9 ×1',
      'Cerco Lateral 120 ×2',
      'Hoja Central 114.7 ×2',
      'Hoja Lateral 114.7 ×2',
      'Hoja de Ruedas 88.35 ×4',
    ],
  ],
  [
    'corrediza_3500',
    300,
    200,
    4,
    [
      'Cerco Inferior 295.9 ×1',
      'Cerco Superior 295.9 ×1',
      'Cerco Lateral 200 ×2',
      'Hoja Central 194.7 ×4',
      'Hoja Lateral 194.7 ×4',
      'Hoja de Ruedas 74.5 ×8',
      'Unión 4 hojas 192.7 ×1',
    ],
  ],
  [
    'fijo_tubular_3500',
    180,
    120,
    undefined,
    [
      'Marco Fijo Tubular 180 ×2 45°',
      'Marco Fijo Tubular 120 ×2 45°',
      'Junquillo Fijo 180 ×2',
      'Junquillo Fijo 120 ×2',
    ],
  ],
  [
    'ventana_2hojas_4000',
    160,
    120,
    undefined,
    [
      'Marco Ventana 120 ×2 45°',
      'Marco Ventana 160 ×2 45°',
      'Hoja Ventana 115.8 ×4 45°',
      'Hoja Ventana 77.7 ×4 45°',
      'Inversora 109.1 ×1 90°',
      'Junquillo 115.8 ×4 90°',
      'Junquillo 77.7 ×4 90°',
    ],
  ],
  [
    'puerta_oscilobatiente_4000',
    90,
    210,
    undefined,
    [
      'Marco Ventana 210 ×2 45°',
      'Marco Ventana 90 ×2 45°',
      'Hoja Puerta 205.8 ×2 45°',
      'Hoja Puerta 85.8 ×2 45°',
      'Arrastre Puerta 201.8 ×1 90°',
      'Junquillo 205.8 ×2 90°',
      'Junquillo 85.8 ×2 90°',
    ],
  ],
  [
    'corrediza_8500',
    400,
    210,
    6,
    [
      'Marco Perimetral 210 ×2 45°',
      'Marco Perimetral 400 ×2 45°',
      'Riel Adicional 210 ×2 45°',
      'Riel Adicional 400 ×2 45°',
      'Hoja Perimetral Ajunquillable 202.8 ×12 45°',
      'Hoja Perimetral Ajunquillable 70.33 ×12 45°',
      'Gancho Central 202.5 ×8 90°',
      'Unión 4 Hojas 201.7 ×1 90°',
      'Junquillo 202.8 ×12 90°',
      'Junquillo 70.33 ×12 90°',
    ],
  ],
  [
    'puerta_2hojas_serie50',
    90,
    210,
    undefined,
    [
      'Batiente 84.9 ×1 45°',
      'Batiente 210 ×2 45°',
      'Cerco Lujo 205.6 ×2 90°',
      'Zoclo Lujo 63.3 ×2 90°',
      'Junquillo 205.6 ×4 90°',
      'Junquillo 84.9 ×4 90°',
      'Sello de Hermeticidad 82.6 ×2 90°',
    ],
  ],
  [
    'corrediza_serie80',
    240,
    150,
    2,
    [
      'Marco 3 Vías 240 ×2 45°',
      'Marco 3 Vías 150 ×2 45°',
      'Hoja Perimetral 119.8 ×4 45°',
      'Hoja Perimetral 142.8 ×4 45°',
      'Traslape 142.8 ×2 90°',
      'Mosquitero 119.8 ×2 90°',
      'Mosquitero 142.8 ×2 90°',
    ],
  ],
  ['ventana_corrediza', 150, 120, 2, []],
])('cuts of %s, %d × %d, %s leaves', (product, width, height, leaves, expected) => {
  // Order is compared along with the text. Rows with undefined leaves exercise the default of two,
  // and the last row expects an empty list for a product outside the series.
  expect(written(calcCortesPorProducto(product, width, height, leaves))).toEqual(expected);
});

// Whether leaves overlap or leave room, and which profiles join them, changes with their number.
test.each<[ProductId, number, number, number, string[]]>([
  ['corrediza_3500', 240, 150, 3, ['Hoja Central 144.7 ×4', 'Hoja Lateral 144.7 ×2', 'Hoja de Ruedas 80.4 ×6']],
  [
    'corrediza_8500',
    300,
    200,
    5,
    [
      'Hoja Perimetral Ajunquillable 192.8 ×10 45°',
      'Hoja Perimetral Ajunquillable 150.15 ×10 45°',
      'Gancho Central 192.5 ×2 90°',
      'Junquillo 192.8 ×4 90°',
      'Junquillo 150.15 ×4 90°',
    ],
  ],
  [
    'corrediza_serie80',
    240,
    150,
    4,
    [
      'Pista Adicional 240 ×2 45°',
      'Pista Adicional 150 ×2 45°',
      'Hoja Perimetral 63.4 ×8 45°',
      'Hoja Perimetral 142.8 ×8 45°',
      'Traslape 142.8 ×6 90°',
    ],
  ],
])('the leaves of %s, %d × %d, when there are %d', (product, width, height, leaves, expected) => {
  const cuts = written(calcCortesPorProducto(product, width, height, leaves));
  // Only the end of the list is compared, which leaves the frame out but still shows that nothing
  // follows or comes between. Three leaves of series 3500, for example, must end with the wheel
  // profile and have no joint after it.
  expect(cuts.slice(-expected.length)).toEqual(expected);
});

/**
 * Price table, line and products that belong together. The tilt-and-turn door and the two-leaf
 * door of series 50 are left out; their calculators are the very functions of products listed
 * here.
 */
const SERIES: [ProfilePriceTableKey, LineId, ProductId[]][] = [
  [
    'perfilesSerie1400',
    'serie_1400',
    [
      'ventana_abatible_1400',
      'ventana_2hojas_1400',
      'proyectante_1400',
      'puerta_1hoja_1400',
      'puerta_2hojas_1400',
      'puerta_monumental_1400',
    ],
  ],
  ['perfilesSerie3500', 'serie_3500', ['corrediza_3500', 'fijo_tubular_3500']],
  [
    'perfilesSerie4000',
    'serie_4000',
    ['ventana_1hoja_4000', 'ventana_2hojas_4000', 'puerta_1hoja_4000', 'puerta_2hojas_4000'],
  ],
  ['perfilesSerie8500', 'serie_8500', ['corrediza_8500']],
  ['perfilesSerie50', 'serie_50', ['puerta_1hoja_serie50']],
  ['perfilesSerie80', 'serie_80', ['corrediza_serie80']],
];

test.each(SERIES)('every cut has its price in %s', (table, line, products) => {
  // The rows come from the default table, so a label that has no row there gets no price here
  // either. At this price the cost equals the summed length, which makes a cut without a price
  // show up as a shortfall.
  const prices = Object.fromEntries(Object.keys(DEFAULT_SETTINGS[table]).map((row) => [row, { blanco: 610 }]));
  // Zero keeps the general 4600 price from adding to the cost and hiding a missing row.
  const settings = { ...DEFAULT_SETTINGS, precioAluminio4600: 0, [table]: prices };
  for (const product of products) {
    // Some labels appear only with certain numbers of leaves: the insect screen with two, the
    // extra rail of series 8500 with three or six, the extra track of series 80 with four.
    for (const leaves of [2, 3, 4, 6]) {
      const cuts = calcCortesPorProducto(product, 200, 210, leaves);
      // Lengths count once per piece. The fixed frame of 200 × 210 has two pieces of each size in
      // both frame and beads, so its sum is 4 × 200 + 4 × 210 = 1640.
      const length = cuts.reduce((sum, { medida, cantidad }) => sum + medida * cantidad, 0);
      // The product is passed as the message, since one test loops over several of them. One
      // decimal of precision allows for rounding in the cost.
      expect(calcCostoAluminio(cuts, settings, line), product).toBeCloseTo(length, 1);
    }
  }
});

test('the leaf that a grid divides is the one that is cut, with the adjustments of the workshop', () => {
  // The first value replaces a deduction, so the leaf becomes (160 - 7.6) / 2 = 76.2 instead of
  // 77.2. The second removes the overlap of three leaves, leaving 300 / 3 = 100.
  setActiveProfessionalSettings({ 's1400.v2_hoja_h': 7.6, 's8500.hoja_horizontal_3': 0 });
  expect(written(calcCortesPorProducto('ventana_2hojas_1400', 160, 120))).toContain('Junquillo horizontal 76.2 ×4');
  // The size given to the grid must equal the bead length cut above; if only one of them read the
  // setting, the bars wouldn't fit the leaf.
  expect(getHojaMedidasPorProducto('ventana_2hojas_1400', 160, 120)).toEqual({ anchoHoja: 76.2, altoHoja: 115.8 });
  expect(getHojaMedidasPorProducto('corrediza_8500', 300, 200, 3)).toEqual({ anchoHoja: 100, altoHoja: 192.8 });
  expect(getHojaMedidasPorProducto('corrediza_serie80', 240, 150, 3)).toEqual({ anchoHoja: 82.1, altoHoja: 142.8 });
  // Series 3500 has cuts but no leaf size from this function, so callers must be ready for null.
  expect(getHojaMedidasPorProducto('corrediza_3500', 240, 150, 3)).toBeNull();
});

test('planks lie across a leaf or stand in it', () => {
  // Planks run along one side and are counted over the other: eight cover the height of 98, and
  // seven cover the width of 80 when they stand. The last argument counts leaves from zero, while
  // the label counts from one.
  expect(written(calcCortesDuela(80, 98, 'horizontal', 0))).toEqual(['Duela Doble Vista (hoja 1) 80 ×8']);
  expect(written(calcCortesDuela(80, 98, 'vertical', 1))).toEqual(['Duela Doble Vista (hoja 2) 98 ×7']);
});
