/*
 * Checks unit prices from cost to tax.
 */
import { expect, test } from 'vitest';
import { calcCostoTotal, calcPrecioConIva } from './final-price';

test('profit is a share of the price, and tax comes on top', () => {
  const totals = calcCostoTotal(1000, 500, 200);
  // With 45 percent profit, 1700 / 0.55 gives 3090.91; the minimum keeps 30 percent, 1700 / 0.7.
  expect(totals).toEqual({ costoTotal: 1700, precioRecomendado: 3090.91, precioMinimo: 2428.57 });
  expect(calcPrecioConIva(totals.precioRecomendado)).toBe(3585.46);
  expect(calcPrecioConIva(totals.precioRecomendado, 0)).toBe(3090.91);
});
