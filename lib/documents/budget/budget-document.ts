/*
 * Produces a budget's PDF, either as a quotation or as a contract. generateBudgetPdf gives
 * produceDocument a file name and a function that builds the page with buildHtml and then applies
 * the chosen design. Both papers share the client's data, the table of concepts, the totals and
 * the terms; the contract adds the deposit, the project photos and the signatures. Table and
 * totals both take their figures from budgetFigures, so they rest on the same calculation. Parts
 * that don't apply evaluate to false or null, which the html template is relied on to leave out.
 */
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import type { Client } from '@/lib/quote/client';
import { typedDeposit } from '@/lib/quote/contract';
import { amountLine } from '../commercial-blocks';
import { depositLines, projectPhotos, signatures } from '../contract-blocks';
import { produceDocument } from '../document-entry';
import { documentFooter, documentPage } from '../document-page';
import { regionalDate } from '../document-texts';
import { html, type Html } from '../html';
import { pdfFileName } from '../pdf/pdf-file-name';
import { termsCard } from '../terms-card';
import { applyPdfTheme } from '../themes';
import type { PdfDesignId } from '../types';
import { budgetDeposit, budgetFigures, conceptAmount, type Budget, type BudgetSettings } from './budget';

/**
 * These names are also the keys of PAPERS, so a further kind of paper needs its texts there.
 */
export type BudgetPaper = 'quotation' | 'contract';

const PAPERS = {
  quotation: { title: 'COTIZACION', generatedBy: 'Cotizacion generado por', filePrefix: 'Presupuesto_Personalizado' },
  contract: {
    title: 'CONTRATO DE SERVICIO',
    generatedBy: 'Contrato generado por',
    filePrefix: 'Contrato_Personalizado',
  },
};

/**
 * Stands in when the settings hold no terms; one term per line.
 */
const USUAL_TERMS = [
  '1.- Duracion de la Oferta 15 dias',
  '2.- Anticipo del 70% antes de la produccion',
  '3.- Entregado el producto el contratante esta obligado a liquidar el resto del costo de esta cotizacion.',
].join('\n');

/** Makes the budget's quotation or its contract. Never fails. */
export const generateBudgetPdf = (
  paper: BudgetPaper,
  budget: Budget,
  settings: BudgetSettings,
  design: PdfDesignId,
): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar PDF'),
    logPrefix: 'PDF budget error:',
    fileName: pdfFileName(PAPERS[paper].filePrefix, budget.client.nombre.trim()),
    // Handed over as a function so that the page is built inside produceDocument, where the
    // failure title and log prefix are at hand, and not before it is called.
    build: () => applyPdfTheme(buildHtml(paper, budget, settings), design),
  });

/** Its texts are Spanish in every language. */
export function buildHtml(paper: BudgetPaper, budget: Budget, settings: BudgetSettings): string {
  const { title, generatedBy } = PAPERS[paper];
  const { client, contract } = budget;
  const { regionalConfig, pdfCondiciones } = settings;
  // A name that the user cleared stays away: for an empty one the page would print the app's own.
  const brand = { brandName: budget.brandName || ' ', brandSubtitle: budget.brandSubtitle || ' ' };
  // The page bears the day on which it is built, so the same budget produced again tomorrow has
  // another date. The contract's signatures take the brand name from brand, blank included, and
  // not from the budget.
  return documentPage({
    ...brand,
    title,
    date: regionalDate(clock.now(), regionalConfig),
    content: html`
      ${clientBox(client)} ${conceptTable(budget, settings)} ${totalsBox(paper, budget, settings)}
      ${termsCard({ pdfCondiciones: pdfCondiciones || USUAL_TERMS, regionalConfig, ...typedDeposit(contract) })}
      ${paper === 'contract' && [projectPhotos(contract.projectPhotos), signatures(brand.brandName, client.nombre)]}
      ${documentFooter(generatedBy, brand)}
    `,
  });
}

/** Only what is known of the client. */
function clientBox({ nombre, telefono, direccion, proyecto }: Client): Html | null {
  // Fields without text are dropped: a client with just a name and a telephone gets two lines.
  const lines = [
    ['Nombre:', nombre],
    ['Telefono:', telefono],
    ['Direccion:', direccion],
    ['Proyecto:', proyecto],
  ].filter(([, text]) => text);
  // Without this, an empty client would leave a card with nothing but its heading.
  if (lines.length === 0) return null;
  return html`<section class="card">
    <h2>Datos del Cliente</h2>
    ${lines.map(([label, text]) => html`<div><b>${label}</b> ${text}</div>`)}
  </section>`;
}

/**
 * Prints the complete concepts only, so a row that the user has left half filled doesn't appear on
 * paper. Stripes follow the position among the printed rows, from index 1 on every second one, so
 * the omitted rows don't disturb the pattern.
 */
function conceptTable(budget: Budget, settings: BudgetSettings): Html {
  const money = (amount: number) => formatMoney(amount, settings.regionalConfig);
  return html`<table class="prices">
    <thead>
      <tr>
        <th class="middle" width="50">Cant.</th>
        <th>Descripcion</th>
        <th class="amount" width="90">P. Unit.</th>
        <th class="amount" width="90">Importe</th>
      </tr>
    </thead>
    ${budgetFigures(budget, settings).completeConcepts.map(
      (concept, index) =>
        html`<tr class="${index % 2 === 1 && 'striped'}">
          <td class="middle">${concept.cantidad}</td>
          <td class="as-typed">${concept.descripcion}</td>
          <td class="amount">${money(concept.precioUnitario)}</td>
          <td class="amount"><b>${money(conceptAmount(concept))}</b></td>
        </tr>`,
    )}
  </table>`;
}

/**
 * Closes the table with subtotal, tax and total; the tax line appears only while IVA is active. In
 * a contract the deposit lines follow, reckoned from the final total and not from the subtotal, so
 * a percentage deposit includes the tax where there is one.
 */
function totalsBox(paper: BudgetPaper, budget: Budget, settings: BudgetSettings): Html {
  const { subtotal, taxPercent, taxAmount, total } = budgetFigures(budget, settings);
  const { regionalConfig } = settings;
  // The percentage is handed on only in the "porcentaje" mode. In another mode the contract may
  // still hold a percentage text, which would then stand beside a deposit that wasn't calculated
  // from it.
  const { depositMode, depositPercentText } = budget.contract;
  const money = (amount: number) => formatMoney(amount, regionalConfig);
  return html`<section class="totals client-totals">
    ${amountLine('Subtotal:', money(subtotal))}
    ${budget.ivaActivo && amountLine(`IVA (${taxPercent}%):`, money(taxAmount))}
    ${amountLine('TOTAL:', money(total), 'total')}
    ${
      paper === 'contract' &&
      depositLines({
        deposit: budgetDeposit(budget.contract, total),
        percent: depositMode === 'porcentaje' ? depositPercentText : undefined,
        total,
        regionalConfig,
      })
    }
  </section>`;
}
