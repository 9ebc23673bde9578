import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { formatMoney } from '@/lib/localization/region';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import { allocateOtherExpensesByArea } from '@/lib/quote/totals';
import type { QuotePiece } from '@/lib/quote/types';
import { amountLine, buildDiscountRow, getCommercialTotals } from './commercial-blocks';
import { pdfMeasure, pdfT } from './document-texts';
import { html, type Html } from './html';
import { buildPieceSvg } from './piece-drawing/piece-svg';
import {
  insectScreensLabel,
  pieceFinishLabel,
  pieceInches,
  pieceLineLabel,
  pieceMaterialLabel,
  pieceProductLabel,
} from './piece-labels';
import { conceptLines, offeredConcepts } from './piece-lists';
import type { PdfData } from './types';

/** Three pieces and their total fit on two pages, and all captions can still be read. */
const TALLEST_DRAWING = 240;

/** One row of what the client buys. */
interface PricedLine {
  description: string;
  price: number;
  /** Of a piece that is made to measure: all units, in square metres. */
  areaM2?: number;
  drawing?: Html;
}

/** What the client buys: the pieces with their drawings, then the additional concepts. It adds up to the subtotal. */
export function priceTable(data: PdfData): Html {
  const concepts = getCommercialTotals(data).additionalConcepts;
  const lines = [
    ...pieceLines(data),
    ...concepts.map(({ concepto, monto }) => ({ description: concepto, price: monto })),
  ];
  return html`<table class="prices">
    <thead>
      <tr>
        <th>#</th>
        <th>Descripcion</th>
        <th class="amount">Precio</th>
      </tr>
    </thead>
    ${lines.map((line, index) => priceRows(data, line, index))}
  </table>`;
}

/** A body of its own keeps the drawing on the page of its description. */
function priceRows(data: PdfData, { description, price, areaM2, drawing }: PricedLine, index: number): Html {
  return html`<tbody class="piece">
    <tr class="${index % 2 === 1 && 'striped'}">
      <td>${index + 1}</td>
      <td>
        <div class="as-typed">${description}</div>
        ${areaM2 === undefined ? null : html`<div class="area">${areaM2.toFixed(2)} m²</div>`}
      </td>
      <td class="amount">${formatMoney(price, data.regionalConfig)}</td>
    </tr>
    ${
      drawing
        ? html`<tr>
            <td colspan="3" class="drawing">${drawing}</td>
          </tr>`
        : null
    }
  </tbody>`;
}

/** The other expenses have no row: each piece carries its share of them, by area. */
function pieceLines(data: PdfData): PricedLine[] {
  const { piezas, preciosPorPieza, otrosGastos, colorAluminio, language, measurementPreferences } = data;
  const shares = allocateOtherExpensesByArea(piezas, otrosGastos);
  return piezas.flatMap((piece, index): PricedLine[] => {
    if (isFreeFormPiece(piece)) return conceptLines(offeredConcepts(data.herrajesPorPieza[index]));
    const share = shares[index];
    return [
      {
        description: pieceDescription(data, piece),
        price: (preciosPorPieza[index] ?? 0) + (share?.amount ?? 0),
        areaM2: (piece.ancho * piece.alto * clampEqualPieces(piece.cantidad)) / 10_000,
        drawing: buildPieceSvg(piece, colorAluminio, language, measurementPreferences, TALLEST_DRAWING),
      },
    ];
  });
}

function pieceDescription(data: PdfData, piece: QuotePiece): string {
  const inches = pieceInches(piece);
  return [
    inches ? `${pieceProductLabel(piece)} ${inches}` : pieceProductLabel(piece),
    pieceLineLabel(piece),
    `${pdfMeasure(data, piece.ancho)} × ${pdfMeasure(data, piece.alto)}`,
    pieceFinishLabel(piece, data.colorAluminio),
    pieceMaterialLabel(piece),
    `${piece.hojas} ${pdfT(data, 'document.sheets')}`,
    `${clampEqualPieces(piece.cantidad)} ${pdfT(data, 'document.samePieces')}`,
    insectScreensLabel(data, piece),
  ]
    .filter(Boolean)
    .join(' - ');
}

/** From the subtotal to what the client pays; `more` follows the total. */
export function priceTotals(data: PdfData, more?: Html | null): Html {
  const { grossSubtotal, taxAmount, total } = getCommercialTotals(data);
  const money = (amount: number) => formatMoney(amount, data.regionalConfig);
  return html`<section class="totals client-totals">
    ${amountLine('Subtotal:', money(grossSubtotal))} ${buildDiscountRow(data, 13)}
    ${data.ivaActivo ? amountLine(`IVA (${data.porcentajeIva}%):`, money(taxAmount)) : null}
    ${amountLine('TOTAL:', money(total), 'total')} ${more}
  </section>`;
}
