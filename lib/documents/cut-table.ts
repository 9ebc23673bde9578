import type { CutLine } from '@/lib/engine/types';
import { measurementUnitSymbol } from '@/lib/localization/measurement';
import { pdfMeasurements, pdfT, type DocumentPreferences } from './document-texts';
import { html, type Html, type HtmlValue } from './html';
import { cutMeasureLabel, visibleCuts } from './piece-lists';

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
  `${pdfT(data, 'document.measure')} (${measurementUnitSymbol(pdfMeasurements(data).unit)})`,
  pdfT(data, 'common.quantity'),
];

/** The cut list is for one unit, the rows for all. */
export const cutRows = (data: DocumentPreferences, cuts: CutLine[] | undefined, units: number): Html[] =>
  visibleCuts(cuts).map((cut, index) =>
    cutRow(cut.perfil, cutMeasureLabel(cut, data), cut.cantidad * units, index % 2 === 1 ? 'striped' : ''),
  );

export const cutRow = (name: string, measure: string, quantity: number, kind: string): Html =>
  html`<tr class="${kind}">
    <td>${name}</td>
    <td class="middle">${measure}</td>
    <td class="middle">${quantity}</td>
  </tr>`;
