/*
 * Assembles the whole cutting order: cards for client and colour on top, a section for each piece,
 * then the planks and bars that the pieces share. Pieces and their lists belong together by
 * position, so each section gets the index in the full list, with free-form pieces counted. A
 * free-form piece gets just a head with its hardware. The finished markup goes through the theme
 * before produceDocument makes the paper.
 */
import { uiText } from '@/lib/localization/ui-text';
import { clock } from '@/lib/platform/clock';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { cuttingOrderBars } from './bars';
import { cuttingOrderPiece } from './piece';
import { cuttingOrderPlanks } from './planks';
import { CUTTING_ORDER_STYLES } from './styles';
import { produceDocument } from '../document-entry';
import { BRAND_NAME, documentPage } from '../document-page';
import { languageDate, withCutPrecision } from '../document-texts';
import { html, type Html } from '../html';
import { pdfFileName } from '../pdf/pdf-file-name';
import { conceptHead } from '../piece-head';
import { quotationAluminumLabel } from '../piece-labels';
import { applyPdfTheme } from '../themes';
import type { AlumineroPdfData, PdfDesignId } from '../types';

/** Makes the paper from which the fitter cuts and assembles a quotation. It has no prices. Never fails. */
export const generateAlumineroPdf = (data: AlumineroPdfData, logo?: string, design?: PdfDesignId): Promise<void> =>
  produceDocument({
    failureTitle: uiText('Error al generar PDF'),
    logPrefix: 'PDF aluminero error:',
    fileName: pdfFileName('PDF_Aluminero', data.cliente.nombre),
    // Handed over as a function, so the markup is built when produceDocument calls for it. Built
    // right here, an error in it would be thrown before produceDocument had started.
    build: () => applyPdfTheme(buildAlumineroHtml(data, logo), design),
  });

export function buildAlumineroHtml(order: AlumineroPdfData, logo?: string): string {
  // Has to come first: the sections below take their preferences from data, and a length printed
  // with those of order would miss the precision for cuts.
  const data = withCutPrecision(order);
  const { piezas, herrajesPorPieza, barrasSummary } = data;
  // The fields after the spread win over fields of the same name in the data.
  return documentPage({
    ...data,
    title: 'ORDEN DE CORTE',
    date: languageDate(clock.now(), data),
    logo,
    brandName: BRAND_NAME,
    brandSubtitle: 'Documento Técnico - Aluminero',
    styles: CUTTING_ORDER_STYLES,
    content: html`
      <div class="side-by-side">
        ${fitterClientCard(data)} ${piezas.every(isFreeFormPiece) ? null : piecesCard(data)}
      </div>
      ${piezas.map((piece, index) =>
        isFreeFormPiece(piece)
          ? conceptHead(data, herrajesPorPieza[index], index)
          : cuttingOrderPiece(data, piece, index),
      )}
      ${cuttingOrderPlanks(data)} ${cuttingOrderBars(data, barrasSummary)}
      <footer>Documento generado por <b>Tolvarinesca ORBE</b> - Orden de corte para aluminero</footer>
    `,
  });
}

/** Where the pieces go; the fitter has no business with the client's phone. */
const fitterClientCard = ({ cliente: { nombre, proyecto, direccion } }: AlumineroPdfData): Html =>
  html`<section class="card client">
    <h2>Cliente</h2>
    <b>${nombre || '-'}</b>
    ${proyecto ? html`<div>Proyecto: ${proyecto}</div>` : null} ${direccion ? html`<div>Dir: ${direccion}</div>` : null}
  </section>`;

/**
 * Counts the entries of the quotation, not units: a piece with a quantity of 3 counts once.
 */
const piecesCard = (data: AlumineroPdfData): Html =>
  html`<section class="card aluminum">
    <h2>Color</h2>
    <b>${quotationAluminumLabel(data)}</b>
    <div>${data.piezas.length} pieza(s)</div>
  </section>`;
