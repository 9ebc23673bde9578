/*
 * Finds the price before discount and added concepts, working back from the net price where no
 * base price is stored.
 */
import { readNumber } from '@/lib/records/read-number';
import { roundMoney } from '@/lib/records/rounding';
import type { Quotation } from './quotation';
import { normalizeAdditionalConcepts } from './totals';

/** The price of all pieces before the commercial terms. Older quotations hold only the price after them. */
export function quotationBasePrice(quotation: Quotation): number {
  const { precioBase, precioRecomendado: net, conceptosAdicionales, costosAdicionales } = quotation;
  if (typeof precioBase === 'number') return precioBase;
  const concepts = normalizeAdditionalConcepts(conceptosAdicionales);
  const added = concepts.reduce((sum, { monto }) => sum + monto, readNumber(costosAdicionales));
  // Added concepts came after the discount, so they leave last: net 750 with 100 off and 50 added
  // gives 850 - 50 = 800.
  const base = roundMoney(beforeDiscount(quotation) - added);
  return base > 0 ? base : net;
}

function beforeDiscount({ precioRecomendado: net, descuentoTipo, descuentoValor }: Quotation): number {
  const discount = Math.max(0, readNumber(descuentoValor));
  if (descuentoTipo !== 'porcentaje') return net + discount;
  // 900 after 10 % was 1000; from 100 % on, the division would fail.
  return discount < 100 ? net / (1 - discount / 100) : net;
}
