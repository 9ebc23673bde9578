/*
 * Composes the quotation for the client and passes it on to be produced as a document. The page is
 * built as HTML from shared blocks, then its fixed labels are localized, and the chosen design is
 * applied last. buildClientHtml stops before the design, so the content can be checked without
 * one.
 */
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import { buildClientNotes } from './commercial-blocks';
import { produceDocument } from './document-entry';
import { clientCard, documentFooter, documentPage } from './document-page';
import { regionalDate } from './document-texts';
import { localizeDocumentHtml } from './fixed-labels';
import { html } from './html';
import { pdfFileName } from './pdf/pdf-file-name';
import { priceTable, priceTotals } from './price-table';
import { termsCard } from './terms-card';
import { applyPdfTheme } from './themes';
import type { PdfData, PdfDesignId } from './types';

/** Makes the quotation that the client gets: prices, but neither costs nor cut lists. Never fails. */
export const generateClientPdf = (data: PdfData, logo?: string, design?: PdfDesignId): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar PDF'),
    logPrefix: 'PDF client error:',
    fileName: pdfFileName('PDF_Cliente', data.cliente.nombre),
    // A function, so that the page is built only when produceDocument calls it and not while the
    // arguments are prepared.
    build: () => applyPdfTheme(buildClientHtml(data, logo), design),
  });

export function buildClientHtml(data: PdfData, logo?: string): string {
  // The keys after the spread win over any of the same name in data. The client's notes are null
  // when blank, and the footer is handed to the terms card instead of following it.
  const page = documentPage({
    ...data,
    title: 'COTIZACION',
    date: regionalDate(clock.now(), data.regionalConfig),
    logo,
    content: html`
      ${clientCard(data.cliente)} ${priceTable(data)} ${priceTotals(data)} ${buildClientNotes(data)}
      ${termsCard(data, documentFooter('Cotizacion generada por', data))}
    `,
  });
  // Needs the finished page, since it works on the whole HTML and not on single blocks.
  return localizeDocumentHtml(page, data);
}
