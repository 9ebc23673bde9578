/*
 * Turns the plank areas of a quotation into two things: table rows for one piece, and a section
 * with the bars for the whole quotation. Both take their cuts from the same areas, matched to a
 * piece by its id, so the lengths in the table and on the bars agree. The section groups the cuts
 * by plank type and colour before it lays them out on bars, because only equal planks can share a
 * bar.
 */
import { calcDuelaCuts, isDuelaFill, optimizeDuelaBarras } from '@/lib/engine/fill/panel-fill';
import type { DuelaCut } from '@/lib/engine/fill/fill-types';
import type { PanelFillType } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { cutRow } from '../cut-table';
import { DOCUMENT_COLOR_LABELS, labelOf } from '../document-labels';
import { pdfCutLengths, pdfMeasure } from '../document-texts';
import { html, type Html } from '../html';
import { fillKindLabel } from '../piece-labels';
import { orientationWord, plankBars, plankName } from '../plank-bars';
import type { PdfData } from '../types';

/** The planks of all units. A glass piece has some where its grid says so. */
export function plankRowsOf(data: PdfData, piece: QuotePiece): Html[] {
  const { panelFillType, panelFillColor } = piece;
  // The piece's own type is not enough to decide: a piece of another type still passes if one of
  // its areas has the material duela.
  if (!isDuelaFill(panelFillType) && !areasOf(data, piece).some(({ material }) => material === 'duela')) return [];
  const name = fillKindLabel(piece);
  const color = labelOf(DOCUMENT_COLOR_LABELS, panelFillColor || 'blanco');
  return plankCutsOf(data, piece).map(({ orientation, length, count }) => {
    const label = `Cortar ${name} ${orientationWord(orientation)} (${color})`;
    return cutRow(label, pdfMeasure(data, length, false), count, 'plank');
  });
}

/**
 * Areas of glass are dropped, but an area without a material stays and is cut as planks.
 */
const areasOf = ({ panelFillAreas }: PdfData, { id }: QuotePiece) =>
  panelFillAreas.filter(({ piezaId, material }) => piezaId === id && material !== 'vidrio');

const plankCutsOf = (data: PdfData, piece: QuotePiece): DuelaCut[] => calcDuelaCuts(areasOf(data, piece));

interface PlankGroup {
  type: PanelFillType;
  color: string;
  cuts: DuelaCut[];
}

/** The bars of the whole quotation: pieces with the same planks in the same finish share them. */
export function cutSheetPlankBars(data: PdfData): Html | null {
  const groups = plankGroups(data);
  if (groups.length === 0) return null;
  return html`<section class="global">
    <h2>PANEL DE RELLENO — CORTE GLOBAL</h2>
    ${groups.map(({ type, color, cuts }) => {
      const planks = cuts.reduce((sum, { count }) => sum + count, 0);
      const bars = optimizeDuelaBarras(cuts);
      return html`<div class="group">
        <div><b>${plankName(type, color)}</b> — ${planks} duelas, ${bars.length} barras</div>
        ${plankBars(data, type, bars, (lengths) => pdfCutLengths(data, lengths))}
      </div>`;
    })}
  </section>`;
}

function plankGroups(data: PdfData): PlankGroup[] {
  const groups = new Map<string, PlankGroup>();
  for (const piece of data.piezas) {
    const { panelFillType: type, panelFillColor } = piece;
    if (!type || !isDuelaFill(type)) continue;
    const color = panelFillColor || 'blanco';
    // A missing colour has become blanco by now, so such a piece shares its key with one where
    // blanco was chosen. The group's array is new, so the push below leaves the quotation's data
    // alone.
    const key = `${type}:${color}`;
    const group = groups.get(key) ?? { type, color, cuts: [] };
    groups.set(key, group);
    group.cuts.push(...plankCutsOf(data, piece));
  }
  return [...groups.values()];
}
