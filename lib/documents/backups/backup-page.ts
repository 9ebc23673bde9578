/*
 * Renders a backup as a complete HTML page for printing and names its PDF file. The page calls
 * `sectionTable` for each section, which passes each value to `tableCell`. All markup is made with
 * the `html` tag, which writes inserted strings as text and nested `Html` as markup; a plain
 * template string in its place would lose that difference.
 */
import { clock } from '@/lib/platform/clock';
import { html, type Html } from '../html';
import type { BackupDocument, BackupSection } from '../types';
import { formatDate, NO_VALUE } from './backup-cells';

/** "Respaldo_Clientes_2026-03-01.pdf". The date is that of UTC. */
export const operationalBackupFileName = (label: string, time = clock.now()): string =>
  `Respaldo_${label}_${time.toISOString().slice(0, 10)}.pdf`;

/** A copy of records to read and to keep. Its look is the same in every design. */
export function buildOperationalBackupHtml(document: BackupDocument): string {
  // The time can be passed in, which makes the page repeatable; otherwise it is that of the clock.
  const { title, subtitle, sections, generatedAt = clock.now() } = document;
  // The formatted date may end in a period, as in "p. m."; it is cut off because the sentence
  // brings its own.
  const page = html`<!doctype html>
    <html lang="es">
      <head>
        <meta charset="utf-8" />
        <title>${title}</title>
        ${STYLES}
      </head>
      <body>
        <header>
          <div class="mark">TL</div>
          <div>
            <h1>${title}</h1>
            <div>${subtitle}</div>
          </div>
        </header>
        <p>
          Generado el ${formatDate(generatedAt.toISOString()).replace(/\.$/, '')}. Documento de consulta y respaldo; no
          modifica registros, existencias ni estados operativos.
        </p>
        ${sections.map(sectionTable)}
        <footer>TOLVARINESCA ERP · Respaldo local imprimible</footer>
      </body>
    </html>`;
  return String(page);
}

/** Held together, a long table would leave the rest of the page before it empty. */
const MOST_ROWS_HELD_TOGETHER = 12;

/**
 * `place` is the index that `map` hands over; 0 is the section right under the page header.
 */
function sectionTable({ title, columns, rows, emptyMessage }: BackupSection, place: number): Html {
  // Few rows can be long, too: under the head of the page nothing is gained by holding them together.
  const together = place > 0 && rows.length <= MOST_ROWS_HELD_TOGETHER;
  // Columns decide the width of the table: a row that is too short is filled up with dashes, and
  // cells beyond the last column are not printed. An empty string is a value and stays an empty
  // cell. In a class attribute `false` prints as nothing, so a section that may break gets an
  // empty class.
  return html`<section class="${together && 'together'}">
    <h2>${title}</h2>
    ${
      rows.length === 0
        ? html`<div class="empty">${emptyMessage ?? 'Sin registros para este respaldo.'}</div>`
        : html`<table>
            <thead>
              <tr>
                ${columns.map((column) => html`<th>${column}</th>`)}
              </tr>
            </thead>
            ${rows.map(
              (row) =>
                html`<tr>
                  ${columns.map((_, index) => tableCell(row[index] ?? NO_VALUE))}
                </tr>`,
            )}
          </table>`
    }
  </section>`;
}

/** Six columns of words this long fit the page. A longer one, as a mail address, is broken. */
const LONGER_THAN_A_COLUMN = /\S{21}/;

/**
 * Counts characters without a blank between them, not the length of the cell: many short words
 * wrap by themselves, one run of 21 needs the class. The pattern has no `g` flag, so `test`
 * carries no position over from one cell to the next.
 */
const tableCell = (cell: string | number): Html =>
  html`<td class="${LONGER_THAN_A_COLUMN.test(String(cell)) && 'breakable'}">${cell}</td>`;

/**
 * The break rules work together: a row is not split, a heading stays with what follows it, and the
 * footer stays with what precedes it. Without `print-color-adjust: exact` a browser may drop the
 * dark head cells and leave their white text on white. The HTML parser puts the rows after `thead`
 * into a `tbody`, so the striping counts from the first record and not from the head.
 */
const STYLES = html`<style>
  @page {
    margin: 16px;
  }
  body {
    margin: 0;
    color: #1f2937;
    font:
      11px/1.4 Arial,
      sans-serif;
    -webkit-print-color-adjust: exact;
    print-color-adjust: exact;
  }
  header {
    display: flex;
    align-items: center;
    gap: 12px;
    padding-bottom: 12px;
    border-bottom: 3px solid #ef7d20;
    color: #64748b;
  }
  .mark {
    flex: none;
    width: 36px;
    height: 36px;
    border-radius: 8px;
    background: #ef7d20;
    color: #fff;
    font-size: 15px;
    font-weight: bold;
    line-height: 36px;
    text-align: center;
  }
  h1 {
    margin: 0;
    color: #15223c;
    font-size: 21px;
    line-height: 1.2;
  }
  p {
    color: #64748b;
  }
  section {
    margin-bottom: 18px;
  }
  .together {
    break-inside: avoid;
  }
  h2 {
    margin: 0 0 6px;
    color: #15223c;
    font-size: 14px;
    break-after: avoid;
  }
  .empty {
    padding: 12px;
    border: 1px dashed #cbd5e1;
    border-radius: 6px;
    color: #64748b;
  }
  table {
    width: 100%;
    border-collapse: collapse;
  }
  tr {
    break-inside: avoid;
  }
  th {
    min-width: 64px;
    padding: 6px 8px;
    background: #15223c;
    color: #fff;
    text-align: left;
  }
  td {
    padding: 5px 8px;
    border-bottom: 1px solid #e2e8f0;
    vertical-align: top;
  }
  .breakable {
    overflow-wrap: anywhere;
  }
  tr:nth-child(even) td {
    background: #f3f6fb;
  }
  footer {
    padding-top: 8px;
    border-top: 1px solid #e2e8f0;
    color: #64748b;
    font-size: 9px;
    text-align: center;
    break-before: avoid;
  }
</style>`;
