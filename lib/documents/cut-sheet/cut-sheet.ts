/*
 * Builds the cutting list of the workshop: a head with client and aluminum, then the pieces in
 * order, then the plank bars that pieces share. Pieces without a size, such as the concepts of a
 * saved budget, have nothing to cut and get a plain head with their hardware instead. The theme is
 * applied outside buildCutSheetHtml, which therefore returns the bare page.
 */
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { cutSheetPiece } from './piece';
import { cutSheetPlankBars } from './planks';
import { produceDocument } from '../document-entry';
import { aluminumCard, clientCard, documentFooter, documentPage } from '../document-page';
import { languageDate, withCutPrecision } from '../document-texts';
import { html } from '../html';
import { pdfFileName } from '../pdf/pdf-file-name';
import { conceptHead } from '../piece-head';
import { applyPdfTheme } from '../themes';
import type { PdfData, PdfDesignId } from '../types';

/** Makes the list from which the workshop cuts each piece. It has no prices. Never fails. */
export const generateCutSheetPdf = (data: PdfData, logo?: string, design?: PdfDesignId): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar hoja de cortes'),
    logPrefix: 'PDF cut sheet error:',
    fileName: pdfFileName('Orden_de_Corte', data.cliente.nombre),
    build: () => applyPdfTheme(buildCutSheetHtml(data, logo), design),
  });

export function buildCutSheetHtml(quotation: PdfData, logo?: string): string {
  // Everything below must read data and not quotation: inches set to eighths for the screen are
  // raised to sixteenths here, and a block given the original would print coarser cuts.
  const data = withCutPrecision(quotation);
  const { cliente, piezas, herrajesPorPieza } = data;
  // The aluminum card is left out when no piece has a size, which also holds for an empty list, as
  // every is then true. The index ties a piece to its hardware, so piezas must not be filtered or
  // sorted before this map.
  return documentPage({
    ...data,
    title: 'HOJA DE CORTES',
    date: languageDate(clock.now(), data),
    logo,
    content: html`
      <div class="side-by-side">
        ${clientCard(cliente)} ${piezas.every(isFreeFormPiece) ? null : aluminumCard(data)}
      </div>
      ${piezas.map((piece, index) =>
        isFreeFormPiece(piece) ? conceptHead(data, herrajesPorPieza[index], index) : cutSheetPiece(data, piece, index),
      )}
      ${cutSheetPlankBars(data)} ${documentFooter('Hoja de cortes generada por', data)}
    `,
  });
}
