/*
 * Checks how many of each hardware item one unit of a series product takes. The table holds what
 * the rules make of the default catalogs, so a new base quantity in DEFAULT_SETTINGS can break it
 * although no rule has changed. The later tests bring base quantities of their own, to show that
 * the rules scale what the workshop sets and that an item is recognised by its key before its
 * name.
 */
import { expect, test } from 'vitest';
import { recordOf } from '@/lib/records/record-of';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { HARDWARE_CATALOG_KEYS } from '@/lib/settings/record-keys';
import { calcHerrajesPorProducto, calcHerrajesSerie } from './series-hardware';
import type { ProductId } from './types';

/**
 * Some rows hold exceptions. puerta_monumental_1400 is calculated with one leaf although 2 is
 * passed, so it gets the kit of one. corrediza_3500 counts three leaves as two: 3 leaves take 4
 * Carretillas and 4 take 8, while its Felpa has no rule and stays 4.
 */
const QUANTITIES: [ProductId, number, Record<string, number>][] = [
  [
    'ventana_2hojas_1400',
    2,
    {
      'Bisagra de 2 palas': 4,
      'Bisagra de 3 palas': 4,
      Manija: 2,
      'Escuadras hojas': 8,
      'Escuadras marco': 4,
      Chapa: 1,
      'Vinil respaldo': 15,
    },
  ],
  ['puerta_2hojas_1400', 2, { 'Bisagra de 3 palas': 3, 'Kit apertura 1 hoja': 0, 'Kit apertura 2 hojas': 1 }],
  ['puerta_monumental_1400', 2, { 'Escuadras hojas': 2, 'Kit apertura 1 hoja': 1, 'Kit apertura 2 hojas': 0 }],
  ['corrediza_3500', 3, { 'Cierre embutido': 2, Carretillas: 4, Felpa: 4 }],
  ['corrediza_3500', 4, { 'Cierre embutido': 4, Carretillas: 8 }],
  ['fijo_tubular_3500', 2, { 'Escuadras para marco': 4 }],
  [
    'puerta_2hojas_4000',
    2,
    {
      'Escuadra Tetón Hoja Ventana Minimalista': 8,
      'Escuadra Tetón Marco y Hoja Ventana': 4,
      'Juego Bisagra OB G2': 4,
      'Cremona Nefer Una Pala OB': 2,
      'Empalme Cremona': 2,
    },
  ],
  [
    'corrediza_8500',
    6,
    {
      'Escuadra Hoja': 24,
      'Escuadra Marco': 4,
      Carretilla: 12,
      Multipunto: 6,
      Cremona: 6,
      Tope: 6,
      'Aleta Respaldo': 24,
      Felpa: 24,
    },
  ],
  ['corrediza_serie80', 3, { Empaques: 12, Felpas: 12, Carretillas: 6, Manija: 3, Multipunto: 3, 'Escuadra Hoja': 12 }],
  ['puerta_1hoja_serie50', 1, { Pasador: 0, Felpas: 4 }],
  ['puerta_2hojas_serie50', 2, { Pasador: 1, Felpas: 4 }],
];

test.each(QUANTITIES)('%s with %d leaves takes %j', (product, leaves, expected) => {
  const lines = calcHerrajesPorProducto(product, leaves, DEFAULT_SETTINGS);
  const quantities = Object.fromEntries(lines.map(({ nombre, cantidad }) => [nombre, cantidad]));
  expect(quantities).toMatchObject(expected);
});

test('the workshop can change every quantity, and no leaf gets a part of a hinge', () => {
  const withQuantities = (cantidadBase: number) => ({
    ...DEFAULT_SETTINGS,
    ...recordOf(HARDWARE_CATALOG_KEYS, (key) => DEFAULT_SETTINGS[key].map((item) => ({ ...item, cantidadBase }))),
  });
  // With a base of 0, a quantity above 0 could only be a number fixed in a rule, which the
  // workshop couldn't change.
  for (const [product, leaves] of QUANTITIES) {
    const lines = calcHerrajesPorProducto(product, leaves, withQuantities(0));
    expect(
      lines.filter(({ cantidad }) => cantidad !== 0),
      product,
    ).toEqual([]);
  }
  // A base of 4 gives 4 × 2 / 3 = 2.67, rounded up to 3 before the leaves are counted: 6 for two.
  // The stops below are 2 × 1 / 2 = 1.
  const [, hinge] = calcHerrajesPorProducto('ventana_2hojas_1400', 2, withQuantities(4));
  expect(hinge).toMatchObject({ nombre: 'Bisagra de 3 palas', cantidad: 6 });
  const stop = calcHerrajesPorProducto('corrediza_8500', 2, withQuantities(1)).find(({ nombre }) => nombre === 'Tope');
  expect(stop).toMatchObject({ cantidad: 1 });
});

test("an item follows its catalog's name whatever it is called now; the workshop's own keeps its number", () => {
  const item = { cantidadBase: 3, precioDefault: 85 };
  const lines = calcHerrajesSerie(
    [
      { ...item, nombre: 'Rodamiento', claveTecnica: 'serie-8500:Carretilla:2', manualQuantity: false },
      { ...item, nombre: 'Carretilla de lujo', claveTecnica: 'manual:1', manualQuantity: true },
      { ...item, nombre: 'Pasador' },
    ],
    4,
    true,
  );
  // The first item matches by its key: 4 leaves × 3 = 12. The second has Carretilla in its name,
  // but manualQuantity is looked at before the rules. Pasador keeps its 3 because sliding products
  // have no bolt rule; the call below is for a swing product without a bolt and gives 0.
  expect(lines.map(({ cantidad }) => cantidad)).toEqual([12, 3, 3]);
  expect(lines[1]).toMatchObject({ precio: 85, claveTecnica: 'manual:1', manualQuantity: true });
  expect(calcHerrajesSerie([{ ...item, nombre: 'Pasador' }], 2)).toMatchObject([{ cantidad: 0 }]);
  expect(calcHerrajesPorProducto('ventana_corrediza', 2, DEFAULT_SETTINGS)).toEqual([]);
});
