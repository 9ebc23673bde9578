/*
 * Builds the section of one piece: a head with finishes and grid, a drawing, and a single cut
 * table. The table's rows come from three sources in a fixed order: profiles, planks, then the
 * fills of a custom line. Each source gives a list that may be empty, so a plain piece just has
 * fewer rows.
 */
import type { QuotePiece } from '@/lib/quote/types';
import { customFillsOf } from '../custom-fills';
import { plankRowsOf } from './planks';
import { cutRow, cutRows, cutTable, cutTableHead } from '../cut-table';
import { pdfMeasure, pdfT } from '../document-texts';
import { html, type Html } from '../html';
import { buildPieceSvg } from '../piece-drawing/piece-svg';
import { pieceHead } from '../piece-head';
import { differingFinishLabel, gridSystem1400Label } from '../piece-labels';
import type { PdfData } from '../types';

/** One piece with everything that is cut for all its units: profiles, planks, a custom line's fills. */
export function cutSheetPiece(data: PdfData, piece: QuotePiece, index: number): Html {
  const { colorAluminio, language, measurementPreferences } = data;
  return html`<section class="piece">
    ${pieceHead(data, piece, index, [
      [pdfT(data, 'document.finishes'), differingFinishLabel(data, piece)],
      ['Cuadrícula', gridSystem1400Label(piece)],
    ])}
    <div class="drawing">${buildPieceSvg(piece, colorAluminio, language, measurementPreferences)}</div>
    ${cutTable(cutTableHead(data), [
      cutRows(data, piece, index),
      plankRowsOf(data, piece),
      customFillRows(data, piece),
    ])}
  </section>`;
}

const customFillRows = (data: PdfData, piece: QuotePiece): Html[] =>
  customFillsOf(piece).map(({ name, unit, measureCm, physicalQuantity }) => {
    // A null, zero or negative measure prints as a dash, because the fill still has a quantity to
    // prepare and must keep its row.
    const measure = measureCm && measureCm > 0 ? pdfMeasure(data, measureCm, false) : '—';
    return cutRow(`Preparar ${name} (${unit})`, measure, physicalQuantity, 'custom-fill');
  });
