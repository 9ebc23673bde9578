import type { CutLine, HardwareLine } from '@/lib/engine/types';
import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';
import { clampEqualPieces } from '@/lib/quote/equal-pieces';
import type { QuotePiece } from '@/lib/quote/types';
import { pdfMeasure, pdfT } from './document-texts';
import { html, type Html } from './html';
import { buildPieceSvg } from './piece-drawing/piece-svg';
import {
  customFinishLabel,
  customMaterialLabel,
  gridSystem1400Label,
  pieceInches,
  pieceLineLabel,
  pieceProductLabel,
} from './piece-labels';
import { cutMeasureLabel, visibleCuts, visibleHardware } from './piece-lists';
import type { PdfData } from './types';

/** What the workshop makes a piece from: its description, drawing, cuts and hardware. */
export function workshopPiece(data: PdfData, piece: QuotePiece, index: number): Html {
  const { colorAluminio, language, measurementPreferences, regionalConfig } = data;
  return html`<section class="piece">
    <div class="piece-head">${pieceDescription(data, piece, index).map((line) => html`<div>${line}</div>`)}</div>
    <div class="drawing">${buildPieceSvg(piece, colorAluminio, language, measurementPreferences)}</div>
    ${cutTable(data, data.cortesPorPieza[index], clampEqualPieces(piece.cantidad))}
    ${hardwareTable(data.herrajesPorPieza[index], regionalConfig)}
  </section>`;
}

function pieceDescription(data: PdfData, piece: QuotePiece, index: number): (Html | string)[] {
  const { ancho, alto, hojas, cantidad } = piece;
  const name = [pieceProductLabel(piece), pieceLineLabel(piece), pieceInches(piece), bathLabel(piece)];
  const size = [
    `${pdfT(data, 'document.dimensions')}: ${pdfMeasure(data, ancho)} × ${pdfMeasure(data, alto)}`,
    `${hojas} ${pdfT(data, 'document.sheets')}`,
    `${clampEqualPieces(cantidad)} ${pdfT(data, 'document.samePieces')}`,
  ];
  const details = [
    [pdfT(data, 'document.finishes'), customFinishLabel(piece)],
    [pdfT(data, 'document.materials'), customMaterialLabel(piece)],
    ['Cuadrícula', gridSystem1400Label(piece)],
  ].flatMap(([label, text]) => (text ? [`${label}: ${text}`] : []));
  return [
    html`<b>${pdfT(data, 'document.piece')} ${index + 1}:</b> ${name.filter(Boolean).join(' - ')}`,
    size.join(' - '),
    ...details,
  ];
}

function bathLabel({ producto, banoConfig }: QuotePiece): string | null {
  if (producto !== 'cancel_bano') return null;
  return banoConfig === 'corredizo_corredizo' ? 'Corredizo + Corredizo' : 'Fijo + Corredizo';
}

/** The cut list is for one unit, the table for all. */
function cutTable(data: PdfData, cuts: CutLine[] | undefined, units: number): Html {
  return html`<table class="cuts">
    <thead>
      <tr>
        <th>Perfil</th>
        <th class="middle">Medida (cm)</th>
        <th class="middle">Cantidad</th>
      </tr>
    </thead>
    ${visibleCuts(cuts).map(
      (cut, index) =>
        html`<tr class="${index % 2 === 1 && 'striped'}">
          <td>${cut.perfil}</td>
          <td class="middle">${cutMeasureLabel(cut, data)}</td>
          <td class="middle">${cut.cantidad * units}</td>
        </tr>`,
    )}
  </table>`;
}

/** The quantities are those of all units. Nothing without hardware. */
export function hardwareTable(hardware: HardwareLine[] | undefined, regionalConfig: RegionalConfig): Html | null {
  const lines = visibleHardware(hardware);
  if (lines.length === 0) return null;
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
          <td>${nombre}</td>
          <td class="middle">${cantidad}</td>
          <td class="amount">${formatMoney(precio, regionalConfig)}</td>
          <td class="amount">${formatMoney(cantidad * precio, regionalConfig)}</td>
        </tr>`,
    )}
  </table>`;
}
