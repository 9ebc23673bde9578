import { roundMoney } from '@/lib/records/rounding';
import type { Quotation } from './quotation';
import { hasUnitCalculations } from './unit-snapshot';

/**
 * What the client was asked for each line of a saved quotation, in the order of its pieces. Null for older quotations and
 * budgets, and where the prices belong to other pieces.
 */
export function savedLinePrices(quotation: Quotation): number[] | null {
  const { piezas, preciosPorPieza: prices = [], precioBase } = quotation;
  const sum = prices.reduce((total, price) => total + price, 0);
  const areWhole =
    hasUnitCalculations(quotation) &&
    prices.length === piezas.length &&
    precioBase !== undefined &&
    roundMoney(sum) === roundMoney(precioBase);
  return areWhole ? prices : null;
}
