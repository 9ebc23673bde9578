/*
 * Puts together the record that a save stores, without calculating prices itself. Lines and costs
 * come from the document, the amounts after discount and other terms from the totals, and the
 * snapshots of single units from the pieces. These three have to stem from the same roll-up, or
 * the record would contradict itself. What an edited quotation brings along wins over the values
 * of a new one.
 */
import type { PdfData } from '@/lib/documents/types';
import { shortDate } from '@/lib/localization/dates';
import { openingReferencesForPieces } from '@/lib/projects/quoted-openings';
import { storedDeposit } from '@/lib/quote/deposit';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuoteState, QuoteTotals, SavedPieceData } from '@/lib/quote/types';
import { createUnitCalculationSnapshot } from '@/lib/quote/unit-snapshot';
import type { AppSettings } from '@/lib/settings/types';

interface QuotationRecordInput {
  state: Pick<QuoteState, 'projectId' | 'quoteEditing'>;
  settings: Pick<AppSettings, 'language' | 'measurementPreferences'>;
  /** In quotation order, calculated for ONE unit. */
  pieces: SavedPieceData[];
  /**
   * Its amounts are for whole lines, and its price is the one before the terms.
   */
  document: PdfData;
  totals: QuoteTotals;
  /**
   * Gives a new quotation both its id, in milliseconds, and its date.
   */
  now: Date;
}

/** The quotation that a save stores. A reopened one keeps its id, its date and its status. */
export function buildQuotation({ state, settings, pieces, document, totals, now }: QuotationRecordInput): Quotation {
  const { projectId, quoteEditing } = state;
  // `precioBase` is the price before the terms and `precioRecomendado` the one after them: 1000
  // with 200 of other expenses and 10 percent off is stored as 1000 and 1080. An original status
  // counts only along with a source id, and an empty one becomes 'pendiente'.
  return {
    id: quoteEditing?.sourceQuotationId ?? String(now.getTime()),
    ...(projectId !== null && { projectId }),
    ...openingsOf(document.piezas),
    fecha: quoteEditing?.originalDate ?? shortDate(now, document.regionalConfig),
    cliente: document.cliente,
    piezas: document.piezas,
    cortesPorPieza: document.cortesPorPieza,
    herrajesPorPieza: document.herrajesPorPieza,
    calculationSnapshot: pieces.map(createUnitCalculationSnapshot),
    costoAluminio: document.costoAluminio,
    costoVidrio: document.costoVidrio,
    costoPanelRelleno: document.costoPanelRelleno,
    panelFillUsedCost: document.panelFillUsedCost,
    panelFillBarsCost: document.panelFillBarsCost,
    panelFillChargeMethod: document.panelFillChargeMethod,
    panelFillAreas: document.panelFillAreas,
    costoHerrajes: document.costoHerrajes,
    costoAccesoriosPuerta: document.costoAccesoriosPuerta,
    costosAdicionales: document.otrosGastos,
    costoTotal: document.costoTotal,
    precioBase: document.precioRecomendado,
    preciosPorPieza: document.preciosPorPieza,
    precioRecomendado: totals.netSubtotal,
    precioMinimo: document.precioMinimo,
    precioConIva: totals.total,
    ivaActivo: document.ivaActivo,
    porcentajeIva: document.porcentajeIva,
    conceptosAdicionales: totals.additionalConcepts,
    descuentoTipo: document.descuentoTipo,
    descuentoValor: document.descuentoValor,
    descuentoMonto: totals.discountAmount,
    notasCliente: document.notasCliente,
    ...storedDeposit(document),
    colorAluminio: document.colorAluminio,
    regionalConfig: document.regionalConfig,
    presentationSnapshot: {
      language: settings.language,
      measurementPreferences: settings.measurementPreferences,
    },
    status: (quoteEditing?.sourceQuotationId && quoteEditing.originalStatus) || 'pendiente',
  };
}

/** The surveyed openings that the pieces are for. The first also stands alone, for readers that know only one. */
function openingsOf(pieces: PdfData['piezas']): Partial<Quotation> {
  // One entry for each opening, in the order in which the pieces first name them: pieces for a, b
  // and a give a and b.
  const openingReferences = openingReferencesForPieces(pieces);
  const [first] = openingReferences;
  // Spread into the record, an empty object adds none of the four keys.
  if (!first) return {};
  return {
    openingId: first.openingId,
    openingReference: first,
    openingIds: openingReferences.map(({ openingId }) => openingId),
    openingReferences,
  };
}
