/*
 * Checks the calculation from typed text, where measures and counts arrive as strings, and the
 * costs that follow from the piece and the same entry. The settings are the defaults, with glass
 * prices replaced where the expected sum depends on them.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calculateCosts, calculateEntry, EMPTY_ENTRY, type CalculatorEntry } from './calculator';
import { createDefaultCustomLine } from './defaults';

const line = {
  ...createDefaultCustomLine(0),
  perfilesCuadricula: [{ id: 'bar', nombre: 'T', anchoPerfil: 2.5, precioMetroLineal: 90 }],
};
/**
 * The decimal comma reads as 120.5, and a quantity of 2.7 counts as 2 units, so there are 6 leaves
 * in all.
 */
const entry: CalculatorEntry = { ...EMPTY_ENTRY, leaves: 3, base: '120,5', height: '150', quantity: '2.7' };

test('a grid adds its bars to the cuts, and costs nothing', () => {
  const bare = calculateEntry(line, entry);
  const withGrid = { ...entry, gridProfileId: 'bar', horizontalBars: '1', verticalBars: '2' };
  const piece = calculateEntry(line, withGrid);
  // Bars run the full base or height of the opening: 1 × 6 across and 2 × 6 upright.
  expect(piece?.cortes.slice(bare?.cortes.length)).toEqual([
    { perfil: 'Cuadrícula H: T', medida: 120.5, cantidad: 6 },
    { perfil: 'Cuadrícula V: T', medida: 150, cantidad: 12 },
  ]);
  expect(piece && calculateCosts(piece, withGrid, DEFAULT_SETTINGS)).toEqual(
    bare && calculateCosts(bare, entry, DEFAULT_SETTINGS),
  );
});

test('aluminium by the metre, glass by the opening', () => {
  const settings = { ...DEFAULT_SETTINGS, preciosVidrio: {}, precioTintex: 400 };
  const piece = { cortes: [], herrajes: [], vidrios: [], costoHerrajes: 100, totalPerfiles: 1000 };
  const tintex: CalculatorEntry = { ...entry, base: '120', quantity: '2', glassTone: 'tintex', glassThickness: 8 };
  // 1000 cm are 10 m at 45, which is 450; the glass is 1.2 m × 1.5 m × 400 = 720 for each of two
  // units.
  expect(calculateCosts(piece, tintex, settings)).toEqual({ aluminium: 450, glass: 1440, hardware: 100, total: 1990 });
});

test.each([
  ['0', '150'],
  ['120', ''],
  ['-120', '150'],
])('an opening of "%s" × "%s" is not calculated', (base, height) => {
  expect(calculateEntry(line, { ...entry, base, height })).toBeNull();
});
