import { roundMoney } from '@/lib/records/rounding';
import type { Quotation } from './quotation';

const USUAL_PERCENT = 16;

/** The tax of a saved quotation in percent. Older ones don't name it, but their totals show it. */
export function quotationTaxPercent({
  porcentajeIva,
  ivaActivo,
  precioRecomendado: net,
  precioConIva: total,
}: Quotation): number {
  if (typeof porcentajeIva === 'number') return porcentajeIva;
  if (!ivaActivo || !(net > 0) || !(total >= net)) return USUAL_PERCENT;
  const shown = (total / net - 1) * 100;
  // Cents blur the percentage of a small sum: a whole one that gives the same total is the one that was charged.
  const whole = Math.round(shown);
  return roundMoney(net * (1 + whole / 100)) === roundMoney(total) ? whole : roundMoney(shown);
}
