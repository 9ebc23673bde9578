/*
 * Checks how hardware quantities follow the leaf count and how included lines add up to a cost.
 * Most cases start from the default catalogs, so changed defaults can move the expected numbers.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcCostoHerrajes } from './hardware-cost';
import { calcEscuadras4600, calcHerrajesNacional, calcHerrajesPuerta } from './hardware-lists';
import type { HardwareLine } from './types';

const own = { nombre: 'Jaladera de lujo', cantidadBase: 3, precioDefault: 90, manualQuantity: true };
/**
 * The handle's base is set to 2 here, so the expected numbers don't rest on its default.
 */
const catalog = [
  ...DEFAULT_SETTINGS.herrajes3Pulg.map((item) => (item.nombre === 'Jaladera' ? { ...item, cantidadBase: 2 } : item)),
  own,
];

const quantities = (lines: HardwareLine[], ...names: string[]) =>
  names.map((name) => lines.find(({ nombre }) => nombre === name)?.cantidad);

// What the workshop added itself keeps its number, whatever the leaves.
test.each([
  [2, 'fija_corrediza', [2, 2, 8, 3]],
  [2, 'dos_corredizas', [4, 4, 8, 3]],
  [3, 'dos_corredizas', [4, 4, 16, 3]],
  [4, 'fija_corrediza', [4, 4, 16, 3]],
] as const)('a national window with %d leaves, %s, takes %j', (leaves, config, expected) => {
  // Three leaves count as two pairs and double every base except the manual one. With two sliding
  // leaves only Carretilla and Jaladera double, and Taquetes stays at 8.
  const lines = calcHerrajesNacional(catalog, leaves, config);
  expect(quantities(lines, 'Carretilla', 'Jaladera', 'Taquetes', 'Jaladera de lujo')).toEqual(expected);
});

test('series 4600 counts leaves in pairs, doors one by one', () => {
  expect(quantities(calcEscuadras4600(DEFAULT_SETTINGS.herrajes4600, 6), 'Carretillas')).toEqual([6]);
  expect(quantities(calcHerrajesPuerta(DEFAULT_SETTINGS.herrajesPuerta, 2), 'Bisagras de libro')).toEqual([6]);
});

test('only a line that was taken out costs nothing', () => {
  const line = { nombre: 'Jaladera', cantidad: 2, precio: 35 };
  // Two of the three lines count, 70 each; a missing flag means included.
  expect(calcCostoHerrajes([line, { ...line, incluido: true }, { ...line, incluido: false }])).toBe(140);
});
