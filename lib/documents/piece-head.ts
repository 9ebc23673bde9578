import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { HardwareLine } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { pdfMeasure, pdfT, type DocumentPreferences } from './document-texts';
import { html, type Html } from './html';
import { insectScreensLabel, pieceInches, pieceLineLabel, pieceProductLabel } from './piece-labels';
import { visibleHardware } from './piece-lists';

/** The strip over a piece: what it is, its size and number, then those details that it has. */
export function pieceHead(
  data: DocumentPreferences,
  piece: QuotePiece,
  index: number,
  details: (readonly [label: string, text: string | null])[],
): Html {
  const { ancho, alto, hojas, cantidad } = piece;
  const name = [pieceProductLabel(piece), pieceLineLabel(piece), pieceInches(piece), bathLabel(piece)];
  const size = [
    `${pdfT(data, 'document.dimensions')}: ${pdfMeasure(data, ancho)} × ${pdfMeasure(data, alto)}`,
    `${hojas} ${pdfT(data, 'document.sheets')}`,
    `${clampEqualPieces(cantidad)} ${pdfT(data, 'document.samePieces')}`,
    insectScreensLabel(data, piece),
  ];
  return pieceStrip(html`
    <div>${pieceNumber(data, index)} ${name.filter(Boolean).join(' - ')}</div>
    <div>${size.filter(Boolean).join(' - ')}</div>
    ${details.map(([label, text]) => (text ? html`<div>${label}: ${text}</div>` : null))}
  `);
}

/** Stands again on every page that the piece goes on to, or nobody could tell whose lists these are. */
export const pieceStrip = (content: Html): Html =>
  html`<div class="repeated"><div class="piece-head">${content}</div></div>`;

export const pieceNumber = (data: DocumentPreferences, index: number): Html =>
  html`<b>${pdfT(data, 'document.piece')} ${index + 1}:</b>`;

function bathLabel({ producto, banoConfig }: QuotePiece): string | null {
  if (producto !== 'cancel_bano') return null;
  return banoConfig === 'corredizo_corredizo' ? 'Corredizo + Corredizo' : 'Fijo + Corredizo';
}

/** A concept of a free-form budget has a name and a number, but nothing to draw or to cut. */
export const conceptHead = (data: DocumentPreferences, hardware: HardwareLine[] | undefined, index: number): Html =>
  html`<section class="piece">
    ${pieceStrip(html`${pieceNumber(data, index)} <span class="as-typed">${hardwareTexts(hardware).join(' | ')}</span>`)}
  </section>`;

export const hardwareTexts = (hardware: HardwareLine[] | undefined): string[] =>
  visibleHardware(hardware).map(({ nombre, cantidad }) => `${nombre} x${cantidad}`);
