/*
 * Lays out one piece for the fitter: a strip with its description, the drawing, the profile cuts,
 * then blocks for panes, planks, custom fills, hardware and door accessories. A block with nothing
 * to show returns null, so no empty heading is left. Quantities come in two kinds: profiles and
 * panes are listed for one unit and multiplied by the units while printing, whereas planks, custom
 * fills and hardware are printed as they arrive. Confusing the two would make the fitter cut too
 * much or too little.
 */
import { fixedPanelsOf } from '@/lib/engine/cuts/fixed-panels';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { calcDuelaCuts, DUELA_MODULE_HEIGHT_CM, isDuelaFill } from '@/lib/engine/fill/panel-fill';
import { isOuterSize } from '@/lib/engine/fill/piece-areas';
import type { PanelFillArea } from '@/lib/engine/types';
import { glassSupply } from '@/lib/inventory/requirements/glass-supply';
import type { QuotePiece } from '@/lib/quote/types';
import { customFillsOf } from '../custom-fills';
import { cutRows, cutTable, cutTableHead } from '../cut-table';
import { DOCUMENT_COLOR_LABELS, labelOf } from '../document-labels';
import { pdfCutLength, pdfMeasure, pdfT } from '../document-texts';
import { doorAccessoryTexts } from '../door-accessory-texts';
import { html, type Html } from '../html';
import { buildPieceSvg } from '../piece-drawing/piece-svg';
import { hardwareTexts, pieceNumber, pieceStrip } from '../piece-head';
import {
  differingFinishLabel,
  glassDescription,
  gridSystem1400Label,
  insectScreensLabel,
  pieceInches,
  pieceLineLabel,
  pieceProductLabel,
} from '../piece-labels';
import { orientationWord, plankName } from '../plank-bars';
import type { AlumineroPdfData, PieceFill, PieceGlass } from '../types';

/** One piece with all that the fitter cuts and mounts for it. */
export function cuttingOrderPiece(data: AlumineroPdfData, piece: QuotePiece, index: number): Html {
  const { colorAluminio, language, measurementPreferences } = data;
  // Clamped in the same way as in cutRows, so the counts of panes and of profiles rest on the same
  // number of units.
  const units = clampEqualPieces(piece.cantidad);
  return html`<section class="piece">
    ${pieceStrip(html`${pieceNumber(data, index)} ${pieceDescription(data, piece, units)}`)}
    <div class="drawing">${buildPieceSvg(piece, colorAluminio, language, measurementPreferences)}</div>
    ${cutTable(cutTableHead(data), cutRows(data, piece, index))}
    ${panes(data, piece, data.vidriosPorPieza[index], units)} ${planks(data, piece, data.panelFillPorPieza?.[index])}
    ${customFills(data, piece)} ${textBlock('fittings', 'Herrajes:', hardwareTexts(data.herrajesPorPieza[index]))}
    ${textBlock('accessories', 'Accesorios de diseño:', doorAccessoryTexts(data, piece))}
  </section>`;
}

function pieceDescription(data: AlumineroPdfData, piece: QuotePiece, units: number): string {
  const { ancho, alto, hojas } = piece;
  const { above, below, left, right } = fixedPanelsOf(piece);
  const inches = pieceInches(piece);
  // Only an exact zero means that there is no panel on that side. The null is dropped by the
  // filter at the end, like the other parts that do not apply.
  const fixedPanel = (label: string, size: number) => (size === 0 ? null : `${label}: ${pdfMeasure(data, size)}`);
  return [
    `${pieceProductLabel(piece)} - ${pieceLineLabel(piece)}${inches ? ` ${inches}` : ''}`,
    `${pdfMeasure(data, ancho)} × ${pdfMeasure(data, alto)}`,
    `${hojas} ${pdfT(data, 'document.sheets')}`,
    units > 1 ? `x${units}` : null,
    insectScreensLabel(data, piece),
    differingFinishLabel(data, piece),
    gridText(piece),
    fixedPanel('Fijo sup', above),
    fixedPanel('Fijo inf', below),
    fixedPanel('Fijo lat', left),
    fixedPanel('Fijo der', right),
  ]
    .filter(Boolean)
    .join(' | ');
}

function gridText(piece: QuotePiece): string | null {
  const { intermediosH = 0, intermediosV = 0 } = piece.gridConfig ?? {};
  // One count above zero is enough, and then both are shown: 2 and 0 give 2H + 0V. Without a
  // gridConfig both are zero and the text is left out.
  if (intermediosH <= 0 && intermediosV <= 0) return null;
  const system = gridSystem1400Label(piece);
  const color = piece.gridProfileColor;
  const bars = `${intermediosH}H + ${intermediosV}V`;
  return `Cuadrícula: ${system ? `${system} - ` : ''}${bars}${color ? ` · ${labelOf(DOCUMENT_COLOR_LABELS, color)}` : ''}`;
}

function panes(data: AlumineroPdfData, piece: QuotePiece, glass: PieceGlass | undefined, units: number): Html | null {
  // A pane needs both measures above zero to be listed; when none is left, the whole block goes,
  // heading included.
  const toCut = (glass?.vidrios ?? []).filter(({ ancho, alto }) => ancho > 0 && alto > 0);
  if (!glass?.mostrarEnCortes || toCut.length === 0) return null;
  // The piece's configuration steps in where the glass has none. It must be named again in the
  // call below, because a laminadoConfig that is present but undefined in glass would overwrite
  // the piece's when the two are spread.
  const { tipo, laminadoConfig = piece.laminadoConfig } = glass;
  const description = glassDescription({ ...piece, ...glass, tipoVidrio: tipo, laminadoConfig });
  return html`<div class="block panes">
    <b>Vidrio (${description}): ${supplyText(piece)}</b>
    ${toCut.map(({ etiqueta, ancho, alto, cantidad }) => {
      const count = cantidad * units;
      const area = (ancho * alto * count) / 10_000;
      return html`<div>${etiqueta}: <b>${paneSize(data, ancho, 'x', alto)}</b> x${count} (${area.toFixed(2)} m²)</div>`;
    })}
  </div>`;
}

/**
 * Who cuts panes that come finished takes sheets that are promised to another job, and insulated glass has both its faces in
 * each size that is listed.
 */
function supplyText(piece: QuotePiece): string {
  const supplies = glassSupply(piece);
  const bought = supplies.flatMap((supply) => (supply.kind === 'purchase' ? [`${supply.label}: no se corta.`] : []));
  const cut = supplies.flatMap((supply) => (supply.kind === 'stock' ? [`Sí se corta: ${supply.part}.`] : []));
  // A single part cut from stock, with nothing bought, needs no note and gives an empty text. As
  // soon as something is bought or two faces are cut, each is named, the bought ones first.
  return bought.length > 0 || cut.length > 1 ? [...bought, ...cut].join(' ') : '';
}

/** With the unit once. */
const paneSize = (data: AlumineroPdfData, width: number, by: string, height: number): string =>
  `${pdfCutLength(data, width, 1, false)} ${by} ${pdfCutLength(data, height)}`;

/**
 * The type is checked as well as the areas, because a piece can have a fill that is not made of
 * planks.
 */
function planks(data: AlumineroPdfData, piece: QuotePiece, fill: PieceFill | undefined): Html | null {
  if (!fill || !isDuelaFill(fill.type) || fill.areas.length === 0) return null;
  return html`<div class="block planks">
    <b>Panel de relleno: ${plankName(fill.type, fill.color)}</b>
    ${fill.areas.map((area) => planksOfArea(data, piece, area))}
  </div>`;
}

/**
 * Areas are calculated one at a time, so that each result can be explained by the size of its own
 * area. Horizontal planks stack over the height: for an area of 70 × 50 cm with a quantity of 3,
 * 50 ÷ 12.5 = 4 and 4 × 3 = 12 planks. Vertical ones stack over the width instead.
 */
const planksOfArea = (data: AlumineroPdfData, piece: QuotePiece, area: PanelFillArea): Html[] =>
  calcDuelaCuts([area]).map(({ count, orientation, length, sourceQuantity }) => {
    const stackedOver = orientation === 'vertical' ? 'ancho' : 'altura';
    return html`<div>
      <b>Cortar ${count} duelas ${orientationWord(orientation)}es de ${pdfCutLength(data, length)}</b>
      <span class="reason">
        — ${isOuterSize(piece, area) ? 'medida exterior' : 'hueco neto'} ${paneSize(data, area.ancho, '×', area.alto)},
        x${sourceQuantity}; ${stackedOver} ÷ ${pdfCutLength(data, DUELA_MODULE_HEIGHT_CM)}
      </span>
    </div>`;
  });

/**
 * A measure that is null is left out, so a fill shows two measures, one, or the wording for a size
 * set by formula. The quantity covers the units of the piece already and must not be multiplied
 * again.
 */
function customFills(data: AlumineroPdfData, piece: QuotePiece): Html | null {
  const fills = customFillsOf(piece);
  if (fills.length === 0) return null;
  return html`<div class="block custom-fills">
    <b>Rellenos personalizados:</b>
    ${fills.map(({ name, unit, measureCm, secondaryMeasureCm, physicalQuantity }) => {
      const measures = [measureCm, secondaryMeasureCm].filter((measure) => measure !== null);
      const size = measures.map((measure) => pdfCutLength(data, measure, 2)).join(' × ') || 'medida por fórmula';
      return html`<div><b>${name}</b>: ${size} · ${physicalQuantity} ${unit}</div>`;
    })}
  </div>`;
}

const textBlock = (kind: string, label: string, texts: string[]): Html | null =>
  texts.length === 0 ? null : html`<div class="block ${kind}"><b>${label}</b> ${texts.join(' | ')}</div>`;
