/*
 * Gathers priced pieces, terms, totals and settings into the one flat object that documents and
 * saves share. The lists per piece all map the same rolled-up pieces, so an index means the same
 * piece in each of them; filtering or sorting just one would give a piece the cuts or the price of
 * another.
 */
import type { DocumentBranding, PdfData } from '@/lib/documents/types';
import { type ContractExtras, typedDeposit } from '@/lib/quote/contract';
import { sumOfLines } from '@/lib/quote/piece-lines';
import type { CommercialTerms, QuoteState, QuoteTotals } from '@/lib/quote/types';
import { readNumber } from '@/lib/records/read-number';
import type { AppSettings } from '@/lib/settings/types';
import type { RollUp } from './price-together';

interface SummaryDocumentInput {
  /**
   * Only what holds for the whole quotation is read from the state; the pieces come from `rollUp`.
   */
  state: Pick<QuoteState, 'cliente' | 'colorAluminio' | 'panelFillChargeMethod'>;
  settings: AppSettings;
  /**
   * The used and whole-bar costs of planks come from its `projectPanelFill` instead of being added
   * up by piece.
   */
  rollUp: RollUp;
  /**
   * Other expenses and discount are still typed text here and become numbers on the way out. The
   * tax is taken from these terms, the profit percentage from the settings.
   */
  terms: CommercialTerms;
  /**
   * Its `total` becomes `precioConIva` as it is, not as a sum of the prices per piece.
   */
  totals: QuoteTotals;
  extras: DocumentBranding & ContractExtras;
}

/** The quotation as its documents show it and as a save stores it. */
export function buildPdfData({ state, settings, rollUp, terms, totals, extras }: SummaryDocumentInput): PdfData {
  const { rolledUpPieces: pieces, projectPanelFill } = rollUp;
  // `panelFillAreas` is flattened and pieces without areas add nothing, so its indexes don't match
  // those of `piezas`.
  return {
    cliente: state.cliente,
    piezas: pieces.map(({ pieza }) => pieza),
    cortesPorPieza: pieces.map(({ cortes }) => cortes),
    herrajesPorPieza: pieces.map(({ herrajes }) => herrajes),
    preciosPorPieza: pieces.map(({ precioRecomendado }) => precioRecomendado),
    preciosConIvaPorPieza: pieces.map(({ precioConIva }) => precioConIva),
    costoAluminio: sumOfLines(pieces, 'costoAluminio'),
    costoVidrio: sumOfLines(pieces, 'costoVidrio'),
    costoPanelRelleno: sumOfLines(pieces, 'costoPanelRelleno'),
    panelFillUsedCost: projectPanelFill.usedCost,
    panelFillBarsCost: projectPanelFill.barsCost,
    panelFillChargeMethod: state.panelFillChargeMethod,
    panelFillAreas: pieces.flatMap(({ panelFillAreas }) => panelFillAreas ?? []),
    costoHerrajes: sumOfLines(pieces, 'costoHerrajes'),
    costoAccesoriosPuerta: sumOfLines(pieces, 'costoAccesoriosPuerta'),
    costoColorExtra: sumOfLines(pieces, 'costoColorExtra'),
    costoMosquitero: sumOfLines(pieces, 'costoMosquitero'),
    costoTotal: sumOfLines(pieces, 'costoTotal'),
    precioRecomendado: sumOfLines(pieces, 'precioRecomendado'),
    precioMinimo: sumOfLines(pieces, 'precioMinimo'),
    precioConIva: totals.total,
    ivaActivo: terms.summaryIvaActivo,
    porcentajeUtilidad: settings.porcentajeUtilidad,
    porcentajeIva: terms.taxPercent,
    colorAluminio: state.colorAluminio,
    regionalConfig: settings.regionalConfig,
    language: settings.language,
    measurementPreferences: settings.measurementPreferences,
    brandName: extras.pdfBrandName,
    brandSubtitle: extras.pdfBrandSubtitle,
    otrosGastos: readNumber(terms.otherExpensesText),
    otrosGastosConcepto: terms.otherExpensesConcept,
    conceptosAdicionales: totals.additionalConcepts,
    descuentoTipo: terms.discountKind,
    descuentoValor: readNumber(terms.discountText),
    notasCliente: terms.clientNotes.trim(),
    pdfCondiciones: settings.pdfCondiciones,
    ...typedDeposit(extras),
    fotosProyecto: extras.projectPhotos,
  };
}
