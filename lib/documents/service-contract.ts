/*
 * Builds the service contract as one HTML page and hands it over to be produced as a document. The
 * page is put together from blocks that all read the same data, with the deposit rows passed into
 * the totals. The theme comes last, as it works on finished markup.
 */
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import { depositAmount } from '@/lib/quote/deposit';
import { buildClientNotes, getCommercialTotals } from './commercial-blocks';
import { depositLines, projectPhotos, signatures } from './contract-blocks';
import { produceDocument } from './document-entry';
import { BRAND_NAME, clientCard, documentFooter, documentPage } from './document-page';
import { regionalDate } from './document-texts';
import { html, type Html } from './html';
import { pdfFileName } from './pdf/pdf-file-name';
import { priceTable, priceTotals } from './price-table';
import { termsCard } from './terms-card';
import { applyPdfTheme } from './themes';
import type { PdfData, PdfDesignId } from './types';

/** Makes the contract that workshop and client sign. Never fails. */
export const generateContractPdf = (data: PdfData, logo?: string, design?: PdfDesignId): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar contrato'),
    logPrefix: 'PDF contract error:',
    fileName: pdfFileName('Contrato', data.cliente.nombre),
    // A function, so the page is built when produceDocument asks for it, whereas the file name is
    // worked out beforehand.
    build: () => applyPdfTheme(buildContractHtml(data, logo), design),
  });

/** Its fixed labels are Spanish in every language. */
export function buildContractHtml(data: PdfData, logo?: string): string {
  // The contract is dated at the moment of building. The spread of data comes first, so that
  // title, date, logo and content given after it win.
  const { cliente, regionalConfig, brandName, fotosProyecto } = data;
  return documentPage({
    ...data,
    title: 'CONTRATO DE SERVICIO',
    date: regionalDate(clock.now(), regionalConfig),
    logo,
    content: html`
      ${clientCard(cliente)} ${priceTable(data)} ${priceTotals(data, depositAndBalance(data))} ${buildClientNotes(data)}
      ${termsCard(data)} ${projectPhotos(fotosProyecto)} ${signatures(brandName || BRAND_NAME, cliente.nombre)}
      ${documentFooter('Contrato generado por', data)}
    `,
  });
}

/**
 * Deposit and balance start from the same commercial total: 50% of 10,000 gives 5,000 and leaves
 * 5,000.
 */
function depositAndBalance(data: PdfData): Html | null {
  const { anticipoPorcentaje: percent = 0, regionalConfig } = data;
  const { total } = getCommercialTotals(data);
  return depositLines({ deposit: depositAmount(data, total), percent, total, regionalConfig });
}
