import { roundTo } from '@/lib/records/rounding';
import type { CostTotals } from './cost-types';

/** What a unit costs, and its prices. A percentage is the part of the price, not of the cost, that stays as profit. */
export function calcCostoTotal(
  aluminum: number,
  glass: number,
  hardware: number,
  profitPercent = 45,
  minimumPercent = 30,
): CostTotals {
  const costoTotal = roundTo(aluminum + glass + hardware, 2);
  return {
    costoTotal,
    precioRecomendado: roundTo(costoTotal / (1 - profitPercent / 100), 2),
    precioMinimo: roundTo(costoTotal / (1 - minimumPercent / 100), 2),
  };
}

export function calcPrecioConIva(price: number, taxPercent = 16): number {
  return roundTo(price * (1 + taxPercent / 100), 2);
}
