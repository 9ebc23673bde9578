import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { CutLine } from '@/lib/engine/types';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { QuotePiece } from '@/lib/quote/types';
import { DOCUMENT_COLOR_LABELS, labelOf } from './document-labels';
import { pdfT, pdfUnitSymbol, type DocumentPreferences } from './document-texts';
import { html, type Html, type HtmlValue } from './html';
import { cutMeasureLabel, visibleCuts } from './piece-lists';
import type { PieceDocumentData } from './types';

/** What to cut: of what, how long and how often. */
export const cutTable = ([profile, measure, quantity]: readonly string[], rows: HtmlValue): Html =>
  html`<table class="cuts">
    <thead>
      <tr>
        <th>${profile}</th>
        <th class="middle">${measure}</th>
        <th class="middle">${quantity}</th>
      </tr>
    </thead>
    ${rows}
  </table>`;

/** The head in the document's language, for papers whose other labels are Spanish. */
export const cutTableHead = (data: DocumentPreferences): string[] => [
  pdfT(data, 'document.profile'),
  `${pdfT(data, 'document.measure')} (${pdfUnitSymbol(data)})`,
  pdfT(data, 'common.quantity'),
];

/** The cut list is for one unit, the rows for all. */
export function cutRows(data: PieceDocumentData, piece: QuotePiece, index: number): Html[] {
  const units = clampEqualPieces(piece.cantidad);
  return visibleCuts(data.cortesPorPieza[index]).map((cut, row) =>
    cutRow(cutName(data, piece, cut), cutMeasureLabel(cut, data), cut.cantidad * units, row % 2 === 1 ? 'striped' : ''),
  );
}

/** Muntins and inner frames may have a finish of their own, and so come from other bars. */
export function cutName(data: PieceDocumentData, piece: QuotePiece, { perfil, colorAluminio }: CutLine): string {
  const isOfPiece = !colorAluminio || colorAluminio === resolvePieceAluminumColor(piece, data.colorAluminio);
  return isOfPiece ? perfil : `${perfil} · ${labelOf(DOCUMENT_COLOR_LABELS, colorAluminio)}`;
}

export const cutRow = (name: string, measure: string, quantity: number, kind: string): Html =>
  html`<tr class="${kind}">
    <td>${name}</td>
    <td class="middle">${measure}</td>
    <td class="middle">${quantity}</td>
  </tr>`;
