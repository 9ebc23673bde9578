/*
 * Checks the panes and the price of windows, fixed panels and light doors against the default
 * settings. Each case builds its glass through one of the calc functions, and the helper panes
 * turns the cuts into short texts to compare. Pane sizes follow the profiles, whereas the price
 * follows the opening, so the two are expected side by side.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcVidrioDetallado, calcVidrioFijo, calcVidrioPuerta, calcVidrioVentanaFija } from './piece-glass';
import type { DoorModulation, GlassCalc, LineId, ProfileInches, TwoLeafConfig } from '../types';

/**
 * Gives undefined for null glass or glass without cuts.
 */
const panes = (glass: GlassCalc | null) =>
  glass?.detalleCortes?.map(({ label, ancho, alto, cantidad }) => `${label} ${ancho} × ${alto} ×${cantidad}`);

/**
 * The height is 120 throughout. Where inches or config are left out, the defaults of
 * calcVidrioDetallado apply: 3 inches, and one leaf fixed beside one that slides.
 */
const sliding = (width: number, leaves: number, line: LineId, inches?: ProfileInches, config?: TwoLeafConfig) =>
  calcVidrioDetallado(
    width,
    120,
    leaves,
    'claro',
    false,
    DEFAULT_SETTINGS,
    'ventana_corrediza',
    line,
    inches,
    false,
    false,
    false,
    config,
  );

const door = (modulation: DoorModulation) =>
  calcVidrioPuerta(90, 210, 1, modulation, 'claro', false, false, false, false, DEFAULT_SETTINGS);

// The prices follow from 300 per square metre: 150 × 120 is 1.8 m² and gives 540, with two leaves
// as with three. The door of 90 × 210 is 1.89 m² and gives 567, or half of that, 283.5, when
// planks share it.
test.each<[string, GlassCalc | null, string[], number]>([
  [
    'national, 3 inches',
    sliding(150, 2, 'linea_nacional'),
    ['Vidrio hoja corrediza 68 × 104 ×1', 'Vidrio hoja fija 68 × 105 ×1'],
    540,
  ],
  [
    'national, 2 inches, both slide',
    sliding(150, 2, 'linea_nacional', '2_pulgadas', 'dos_corredizas'),
    ['Vidrio hoja corrediza 68.75 × 104.89 ×2'],
    540,
  ],
  [
    'national, 3 leaves',
    sliding(150, 3, 'linea_nacional'),
    ['Vidrio hoja corrediza 44.33 × 104 ×2', 'Vidrio hoja fija 44.33 × 105 ×1'],
    540,
  ],
  ['series 4600', sliding(180, 2, 'serie_4600'), ['Vidrio 79.3 × 102.3 ×2'], 648],
  [
    'a fixed window',
    calcVidrioVentanaFija(100, 80, 'claro', false, false, false, false, DEFAULT_SETTINGS, '2_pulgadas'),
    ['Vidrio fijo 98.6 × 78.6 ×1'],
    240,
  ],
  [
    'a fixed panel',
    calcVidrioFijo(100, 40, 'claro', false, false, false, false, DEFAULT_SETTINGS),
    ['Vidrio fijo 100 × 40 ×1'],
    120,
  ],
  ['a glass door', door('puro_vidrio'), ['Vidrio puerta 77.4 × 195.2 ×1'], 567],
  ['a door half of planks', door('mitad_vidrio_duela'), ['Vidrio según diseño 0 × 0 ×1'], 283.5],
])('%s: the panes are cut to their leaves, the price is that of the opening', (_, glass, expected, price) => {
  expect(panes(glass)).toEqual(expected);
  expect(glass?.precioTotal).toBe(price);
});

test('the cutting order leaves out glass whose size is still open, and a door of planks has none', () => {
  expect(door('puro_vidrio')?.aparecerEnOrdenCortes).toBe(true);
  expect(door('mitad_vidrio_duela')?.aparecerEnOrdenCortes).toBe(false);
  // A door of planks gives null, not glass with a price of 0.
  expect(door('pura_duela')).toBeNull();
});
