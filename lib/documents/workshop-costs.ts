/*
 * Adds the workshop's cost summary to the quotation as one HTML section. The amounts come from two
 * places: the costs and the price of the pieces are read from the data as they stand, while other
 * expenses, tax and the final total come from getCommercialTotals. The rows run in the order in
 * which the price grows into that total.
 */
import { formatMoney } from '@/lib/localization/region';
import { amountLine, buildAdditionalConceptRows, buildDiscountRow, getCommercialTotals } from './commercial-blocks';
import { html, type Html } from './html';
import { quotationAluminumLabel } from './piece-labels';
import { fillCostLabel, shownCosts, type CostKind } from './shown-costs';
import type { PdfData } from './types';

/** From the costs of the pieces to what the client pays. */
export function costBox(data: PdfData): Html {
  const { otherExpenses, taxAmount, total } = getCommercialTotals(data);
  const money = (amount: number) => formatMoney(amount, data.regionalConfig);
  // As a Record over CostKind, this does not compile until a newly added kind of cost has its
  // label.
  const labels: Record<CostKind, string> = {
    aluminium: 'Aluminio:',
    glass: 'Vidrio / Plástico:',
    fill: `${fillCostLabel(data)}:`,
    hardware: 'Herrajes:',
    doorAccessories: 'Accesorios de puerta:',
    finish: `Color (${quotationAluminumLabel(data)}):`,
    mosquitoNet: 'Mosquitero:',
  };
  // The total is taken ready-made and not summed from the rows printed above it.
  return html`<section class="totals">
    <h2>Resumen de Costos</h2>
    ${shownCosts(data).map(({ kind, amount }) => amountLine(labels[kind], money(amount)))}
    ${amountLine('Precio:', money(data.precioRecomendado), 'strong')}
    ${otherExpenses > 0 && amountLine('Otros gastos y maniobras:', `+${money(otherExpenses)}`, '', 10)}
    ${buildAdditionalConceptRows(data)} ${buildDiscountRow(data)}
    ${data.ivaActivo ? amountLine(`+ IVA (${data.porcentajeIva}%):`, money(taxAmount)) : null}
    ${amountLine(data.ivaActivo ? 'TOTAL CON IVA:' : 'TOTAL:', money(total), 'total')}
  </section>`;
}
