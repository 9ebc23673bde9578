/*
 * Builds the workshop's section for one piece, from heading and drawing to cuts and priced
 * hardware. The piece and its index must belong together, since the lists in the data are read by
 * position. The hardware table stands by itself too, because the quotation uses it again for the
 * concepts of free-form pieces, which get no section.
 */
import type { HardwareLine } from '@/lib/engine/types';
import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';
import type { QuotePiece } from '@/lib/quote/types';
import { cutRows, cutTable } from './cut-table';
import { pdfT } from './document-texts';
import { html, type Html } from './html';
import { buildPieceSvg } from './piece-drawing/piece-svg';
import { pieceHead } from './piece-head';
import { customFinishLabel, customMaterialLabel, differingFinishLabel, gridSystem1400Label } from './piece-labels';
import { visibleHardware } from './piece-lists';
import type { PdfData } from './types';

/** Fixed labels, which the finished quotation has translated. */
const CUT_TABLE_HEAD = ['Perfil', 'Medida (cm)', 'Cantidad'];

/** What the workshop makes a piece from: its description, drawing, cuts and hardware. */
export function workshopPiece(data: PdfData, piece: QuotePiece, index: number): Html {
  const { colorAluminio, language, measurementPreferences, regionalConfig } = data;
  // A custom finish label goes first; the label for a differing finish is asked for only when the
  // custom one is null or undefined.
  return html`<section class="piece">
    ${pieceHead(data, piece, index, [
      [pdfT(data, 'document.finishes'), customFinishLabel(piece) ?? differingFinishLabel(data, piece)],
      [pdfT(data, 'document.materials'), customMaterialLabel(piece)],
      ['Cuadrícula', gridSystem1400Label(piece)],
    ])}
    <div class="drawing">${buildPieceSvg(piece, colorAluminio, language, measurementPreferences)}</div>
    ${cutTable(CUT_TABLE_HEAD, cutRows(data, piece, index))}
    ${hardwareTable(data.herrajesPorPieza[index], regionalConfig)}
  </section>`;
}

/** The quantities are those of all units. Nothing without hardware. */
export function hardwareTable(hardware: HardwareLine[] | undefined, regionalConfig: RegionalConfig): Html | null {
  const lines = visibleHardware(hardware);
  // Tested after the filter, so a list whose lines are all hidden also gives null instead of a
  // table with nothing but its head.
  if (lines.length === 0) return null;
  // Each total is the quantity times the unit price, rounded by nothing here before it is
  // formatted: 4 pieces at 12.50 give 50. The table has no sum of its own.
  return html`<table class="hardware">
    <thead>
      <tr>
        <th>Herraje</th>
        <th class="middle">Cant.</th>
        <th class="amount">Precio</th>
        <th class="amount">Total</th>
      </tr>
    </thead>
    ${lines.map(
      ({ nombre, cantidad, precio }) =>
        html`<tr>
          <td class="as-typed">${nombre}</td>
          <td class="middle">${cantidad}</td>
          <td class="amount">${formatMoney(precio, regionalConfig)}</td>
          <td class="amount">${formatMoney(cantidad * precio, regionalConfig)}</td>
        </tr>`,
    )}
  </table>`;
}
