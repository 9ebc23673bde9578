/*
 * Writes the quotation as a plain-text message and opens the share menu with it. The text is a
 * flat list of lines from four parts: heading, pieces, costs and totals. Each part may leave out
 * what doesn't apply, and doubled blank lines are removed only when the parts are joined. The two
 * sending functions are nested, so that data which can't be built and a message which can't be
 * sent are reported under different titles.
 */
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { sharing } from '@/lib/platform/share';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import type { QuotePiece } from '@/lib/quote/types';
import { discountLabel, getCommercialTotals } from './commercial-blocks';
import { cutName } from './cut-table';
import { BRAND_NAME } from './document-page';
import { languageDate, pdfMeasure, pdfT, withCutPrecision } from './document-texts';
import {
  customFinishLabel,
  differingFinishLabel,
  gridSystem1400Label,
  pieceProductLabel,
  quotationAluminumLabel,
} from './piece-labels';
import { conceptLines, offeredConcepts, visibleCuts } from './piece-lists';
import { fillCostLabel, shownCosts, type CostKind } from './shown-costs';
import type { PdfData } from './types';

/** Sends the quotation as a message. Never fails. */
export async function shareQuotation(data: PdfData): Promise<void> {
  // The text is built inside the try as well, so an error in composing it ends in the same alert
  // as one in sharing.
  try {
    await sharing.shareText(buildShareText(data), { title: uiText('Compartir cotización') });
  } catch (error) {
    console.error('Share error:', error);
    alerts.show(uiText('Error al compartir'), uiText('No se pudo abrir el menú para compartir. Intenta de nuevo.'));
  }
}

/** The same for data that is still to be built, which a damaged record can prevent. */
export async function buildAndShareQuotation(build: () => PdfData): Promise<void> {
  try {
    // Only an error of build() reaches the catch below, because shareQuotation deals with its own;
    // one failure therefore shows one alert.
    await shareQuotation(build());
  } catch (error) {
    console.error('No se pudo compartir la cotización:', error);
    alerts.show(uiText('No se pudo compartir'), uiText('No se pudo abrir el menú para compartir en este momento.'));
  }
}

/** The quotation with the marks of messaging apps: *bold* and _italic_. */
export function buildShareText(quotation: PdfData): string {
  // The parts below must get this copy and not the argument, or measurements would be written
  // without the cut precision.
  const data = withCutPrecision(quotation);
  const lines = [
    ...headLines(data),
    ...data.piezas.flatMap((piece, index) => pieceLines(data, piece, index)),
    ...costLines(data),
    ...totalLines(data),
  ];
  // Where a block is left out, those around it would bring an empty line each.
  const isSecondEmpty = (line: string, index: number) => line === '' && lines[index - 1] === '';
  // Neighbours are compared in the unfiltered list, so a longer run of blanks also shrinks to one.
  // In a budget the last concept ends with a blank, there are no costs, and the totals begin with
  // another: one remains.
  return lines.flatMap((line, index) => (isSecondEmpty(line, index) ? [] : `${line}\n`)).join('');
}

function headLines(data: PdfData): string[] {
  const { cliente, brandName } = data;
  // The finishes line goes only if all pieces are free-form concepts; a single window among them
  // brings it back.
  return [
    `*${pdfT(data, 'document.quote').toUpperCase()} ${(brandName || BRAND_NAME).toUpperCase()}*`,
    `${pdfT(data, 'common.date')}: ${languageDate(clock.now(), data)}`,
    '',
    `*${pdfT(data, 'document.customer')}:* ${cliente.nombre || '-'}`,
    `${pdfT(data, 'document.phone')}: ${cliente.telefono || '-'}`,
    `${pdfT(data, 'document.address')}: ${cliente.direccion || '-'}`,
    `${pdfT(data, 'document.project')}: ${cliente.proyecto || '-'}`,
    ...(data.piezas.every(isFreeFormPiece)
      ? []
      : [`${pdfT(data, 'document.finishes')}: ${quotationAluminumLabel(data)}`]),
    '',
  ];
}

/**
 * The index does more than number the piece: hardware and cuts lie in lists parallel to piezas, so
 * the order of the three must match.
 */
function pieceLines(data: PdfData, piece: QuotePiece, index: number): string[] {
  if (isFreeFormPiece(piece)) return budgetLines(data, index);
  const units = clampEqualPieces(piece.cantidad);
  // A finish of the piece's own comes first; otherwise one is named only where it differs from the
  // quotation's.
  const finishes = customFinishLabel(piece) ?? differingFinishLabel(data, piece);
  const gridSystem = gridSystem1400Label(piece);
  return [
    `*${pdfT(data, 'document.piece')} ${index + 1}:* ${pieceProductLabel(piece)}`,
    [
      `${pdfT(data, 'document.dimensions')}: ${pdfMeasure(data, piece.ancho)} × ${pdfMeasure(data, piece.alto)}`,
      `${piece.hojas} ${pdfT(data, 'document.sheets')}`,
      `${units} ${pdfT(data, 'document.samePieces')}`,
    ].join(' - '),
    ...(finishes ? [`Acabados: ${finishes}`] : []),
    ...(gridSystem ? [`Cuadrícula: ${gridSystem}`] : []),
    ...cutLines(data, piece, index),
    '',
  ];
}

/**
 * Each concept is followed by a blank line, and a piece with nothing to offer adds no line at all:
 * 3 × 300 becomes "3 × Cambiar felpa: $900.00" and a blank.
 */
const budgetLines = ({ herrajesPorPieza, regionalConfig }: PdfData, index: number): string[] =>
  conceptLines(offeredConcepts(herrajesPorPieza[index])).flatMap(({ description, price }) => [
    `${description}: ${formatMoney(price, regionalConfig)}`,
    '',
  ]);

/** The cut list is for one unit, the message for all. */
function cutLines(data: PdfData, piece: QuotePiece, index: number): string[] {
  const cuts = visibleCuts(data.cortesPorPieza[index]).map((cut) => {
    // Two jambs of 118.4 cm in a window ordered twice become "118.4 cm ×4". A cut shown by
    // quantity alone has no length: 8 for each unit become "x16".
    const count = cut.cantidad * clampEqualPieces(piece.cantidad);
    const amount = cut.presentacion === 'solo_cantidad' ? `x${count}` : `${pdfMeasure(data, cut.medida)} ×${count}`;
    return `  ${cutName(data, piece, cut)}: ${amount}`;
  });
  return cuts.length > 0 ? [`_${pdfT(data, 'document.cuts')}:_`, ...cuts] : [];
}

function costLines(data: PdfData): string[] {
  // Typed as a full record, so a new kind of cost doesn't compile until it has a label here.
  const labels: Record<CostKind, string> = {
    aluminium: pdfT(data, 'quote.aluminum'),
    glass: 'Vidrio/Plástico',
    fill: fillCostLabel(data),
    hardware: pdfT(data, 'quote.hardware'),
    doorAccessories: 'Accesorios de puerta',
    finish: 'Color',
    mosquitoNet: 'Mosquitero',
  };
  const costs = shownCosts(data).map(
    ({ kind, amount }) => `${labels[kind]}: ${formatMoney(amount, data.regionalConfig)}`,
  );
  return costs.length > 0 ? [`*${pdfT(data, 'document.costSummary').toUpperCase()}*`, ...costs] : [];
}

function totalLines(data: PdfData): string[] {
  // The amounts are printed as computed, never added up again here. Tax has its line whenever it
  // is active, even at zero, a discount only above zero.
  const { additionalConcepts, discountAmount, taxAmount, total } = getCommercialTotals(data);
  const money = (amount: number) => formatMoney(amount, data.regionalConfig);
  // Notes of nothing but blanks become empty here, and their heading is left out with them.
  const notes = data.notasCliente.trim();
  return [
    ...additionalConcepts.map(({ concepto, monto }) => `${concepto}: +${money(monto)}`),
    ...(discountAmount > 0 ? [`${discountLabel(data)}: -${money(discountAmount)}`] : []),
    ...(data.ivaActivo ? [`IVA (${data.porcentajeIva}%): ${money(taxAmount)}`] : []),
    '',
    `*${pdfT(data, data.ivaActivo ? 'document.totalWithTax' : 'common.total')}:* ${money(total)}`,
    ...(notes ? ['', `*${pdfT(data, 'document.notesForCustomer')}:*`, notes] : []),
  ];
}
