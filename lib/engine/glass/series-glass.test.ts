/*
 * Checks the glass of the series products at both ends: the size and number of panes that are cut,
 * and the price charged for them. The glass helper fixes everything but product, size and leaves,
 * so that each case differs only in what decides the panes. The sizes depend on the professional
 * values in force, so a changed deduction shows up here as a changed label.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcVidrioAbatible, calcVidrioPorProducto } from './series-glass';
import type { ProductId } from '../types';

/**
 * With the price list cleared and 500 for clear glass, an opening of 160 × 120 costs 1.6 × 1.2 ×
 * 500 = 960.
 */
const settings = { ...DEFAULT_SETTINGS, preciosVidrio: undefined, precioClaro: 500 };

const glass = (product: ProductId, width: number, height: number, leaves = 2) =>
  calcVidrioPorProducto(product, width, height, leaves, 'claro', false, false, false, false, settings);

// Several rows pass 2 leaves to a product that has one, such as ventana_abatible_1400 and
// fijo_tubular_3500, and expect ×1: there the product settles the count, not the caller.
test.each<[ProductId, number, number, number, string]>([
  ['ventana_abatible_1400', 100, 120, 2, 'Vidrio ventana 87.8 × 107.8 ×1'],
  ['proyectante_1400', 100, 120, 2, 'Vidrio ventana 87.8 × 107.8 ×1'],
  ['ventana_2hojas_1400', 160, 120, 2, 'Vidrio ventana 69.2 × 107.8 ×2'],
  ['puerta_1hoja_1400', 90, 210, 1, 'Vidrio puerta 1 hoja 71.2 × 187.7 ×1'],
  ['puerta_2hojas_1400', 160, 210, 2, 'Vidrio puerta 2 hojas 64.2 × 187.7 ×2'],
  ['puerta_monumental_1400', 100, 240, 1, 'Vidrio puerta monumental 71.3 × 213.7 ×1'],
  ['corrediza_3500', 180, 120, 2, 'Vidrio 81.55 × 105.7 ×2'],
  ['fijo_tubular_3500', 180, 120, 2, 'Vidrio fijo 180 × 120 ×1'],
  ['ventana_2hojas_4000', 160, 120, 2, 'Vidrio hoja 77.7 × 115.8 ×2'],
  ['puerta_oscilobatiente_4000', 90, 210, 2, 'Vidrio hoja 85.8 × 205.8 ×1'],
  ['corrediza_8500', 300, 200, 3, 'Vidrio hoja 97.57 × 187.8 ×3'],
  ['puerta_2hojas_serie50', 90, 210, 2, 'Vidrio hoja 62.5 × 173.8 ×2'],
  ['corrediza_serie80', 240, 150, 3, 'Vidrio hoja 70.7 × 131.4 ×3'],
])('%s of %d × %d with %d leaves: %s', (product, width, height, leaves, expected) => {
  // A null result becomes an empty list, so a product without panes fails on the compared text
  // instead of throwing.
  const [pane] = glass(product, width, height, leaves)?.detalleCortes ?? [];
  expect(`${pane?.label} ${pane?.ancho} × ${pane?.alto} ×${pane?.cantidad}`).toBe(expected);
});

test('the price is that of the opening, and the panes share it', () => {
  expect(glass('ventana_2hojas_1400', 160, 120)).toMatchObject({
    ancho: 160,
    alto: 120,
    cantidad: 2,
    precioTotal: 960,
    precioUnitario: 480,
    aparecerEnOrdenCortes: true,
  });
  // A product outside the series gives null, not a price without panes.
  expect(glass('ventana_corrediza', 160, 120)).toBeNull();
});

test('the glass of a casement window can be asked for by the name of its series', () => {
  const ofSeries = (series: string) =>
    calcVidrioAbatible(160, 120, 2, 'claro', false, false, false, false, settings, series);
  expect(ofSeries('1400')).toEqual(glass('ventana_2hojas_1400', 160, 120));
  expect(ofSeries('4000')).toEqual(glass('ventana_2hojas_4000', 160, 120));
  // The names lead to the same panes as the products do, even where the product is called a door.
  expect(ofSeries('serie50')).toEqual(glass('puerta_2hojas_serie50', 160, 120));
  expect(ofSeries('3500')).toBeNull();
});
