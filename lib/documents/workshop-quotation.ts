/*
 * Turns quotation data into the workshop's printable document. The entry function hands a build
 * step to produceDocument; that step composes the page, translates its fixed labels and then
 * applies the chosen design. Pieces with a drawing get a section each, while the concepts of
 * free-form pieces are gathered in one table after them.
 */
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { buildClientNotes } from './commercial-blocks';
import { produceDocument } from './document-entry';
import { aluminumCard, clientCard, documentFooter, documentPage } from './document-page';
import { regionalDate, withCutPrecision } from './document-texts';
import { localizeDocumentHtml } from './fixed-labels';
import { html } from './html';
import { pdfFileName } from './pdf/pdf-file-name';
import { offeredConcepts } from './piece-lists';
import { applyPdfTheme } from './themes';
import type { PdfData, PdfDesignId } from './types';
import { costBox } from './workshop-costs';
import { hardwareTable, workshopPiece } from './workshop-piece';

/** Makes the workshop's own quotation, with cut lists, hardware and costs. Never fails. */
export const generateAndSharePdf = (data: PdfData, logo?: string, design?: PdfDesignId): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar PDF'),
    logPrefix: 'PDF error:',
    fileName: pdfFileName('Cotizacion', data.cliente.nombre),
    // Passed as a function, so the HTML is made inside produceDocument and an error while building
    // arises there, not in the caller.
    build: () => applyPdfTheme(buildHtml(data, logo), design),
  });

export function buildHtml(quotation: PdfData, logo?: string): string {
  // Everything below reads this copy, so that cuts, labels and translation work from the same
  // settings.
  const data = withCutPrecision(quotation);
  const { cliente, piezas, herrajesPorPieza, regionalConfig } = data;
  // flatMap keeps each piece's original index. Filtering first would shift it: a free-form piece
  // in second place needs herrajesPorPieza[1], not [0].
  const concepts = piezas.flatMap((piece, index) =>
    isFreeFormPiece(piece) ? offeredConcepts(herrajesPorPieza[index]) : [],
  );
  // The spread comes first so that the title, date, logo and content given here win over fields of
  // the same name.
  const page = documentPage({
    ...data,
    title: 'COTIZACION',
    date: regionalDate(clock.now(), regionalConfig),
    logo,
    content: html`
      <div class="side-by-side">
        ${clientCard(cliente, cliente.notas ? html`<div><b>Notas:</b> ${cliente.notas}</div>` : null)}
        ${piezas.every(isFreeFormPiece) ? null : aluminumCard(data)}
      </div>
      ${piezas.map((piece, index) => (isFreeFormPiece(piece) ? null : workshopPiece(data, piece, index)))}
      ${hardwareTable(concepts, regionalConfig)} ${costBox(data)} ${buildClientNotes(data)}
      ${documentFooter('Cotizacion generada por', data)}
    `,
  });
  return localizeDocumentHtml(page, data);
}
