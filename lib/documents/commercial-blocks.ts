import { formatMoney } from '@/lib/localization/region';
import { calculateQuoteTotals } from '@/lib/quote/totals';
import type { QuoteTotals } from '@/lib/quote/types';
import { pdfT } from './document-texts';
import { html, type Html } from './html';
import type { PdfData } from './types';

/** What the client pays and how it came about, in all papers alike. */
export const getCommercialTotals = (data: PdfData): QuoteTotals =>
  calculateQuoteTotals({
    baseAmount: data.precioRecomendado,
    additionalConcepts: data.conceptosAdicionales,
    otherExpenses: data.otrosGastos,
    discountType: data.descuentoTipo,
    discountValue: data.descuentoValor,
    taxActive: data.ivaActivo,
    taxPercent: data.porcentajeIva,
  });

/** A name at the left and its amount at the right. */
export const amountLine = (label: string, amount: string, kind = '', fontSize?: number): Html =>
  html`<div class="line ${kind}" ${fontSize !== undefined && html`style="font-size:${fontSize}px"`}>
    <span class="as-typed">${label}</span><span>${amount}</span>
  </div>`;

export function buildAdditionalConceptRows(data: PdfData, fontSize = 10): Html[] {
  return getCommercialTotals(data).additionalConcepts.map(({ concepto, monto }) =>
    amountLine(concepto, `+${formatMoney(monto, data.regionalConfig)}`, '', fontSize),
  );
}

/** Nothing without a discount. */
export function buildDiscountRow(data: PdfData, fontSize = 10): Html | null {
  const { discountAmount } = getCommercialTotals(data);
  if (discountAmount === 0) return null;
  const label = `${discountLabel(data)}:`;
  return amountLine(label, `-${formatMoney(discountAmount, data.regionalConfig)}`, 'discount', fontSize);
}

/** "Descuento (10%)": the percentage as it was entered, also where the amount stops at the whole price. */
export function discountLabel(data: PdfData): string {
  const percent = data.descuentoTipo === 'porcentaje' ? ` (${Math.max(0, data.descuentoValor || 0)}%)` : '';
  return `${pdfT(data, 'document.discount')}${percent}`;
}

/** Nothing without notes. */
export function buildClientNotes(data: PdfData): Html | null {
  const notes = data.notasCliente?.trim();
  if (!notes) return null;
  return html`<section class="notes">
    <h2>${pdfT(data, 'document.notesForCustomer')}</h2>
    <div class="as-typed">${notes}</div>
  </section>`;
}
