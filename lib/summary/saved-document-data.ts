/*
 * Turns the record of a quotation into the data of its papers, with prices read from the record
 * instead of calculated from the settings. The quotation's own papers keep the saved figures,
 * language and units, and fall back on neutral or current values where an older record is silent.
 * The cutting order takes the same pieces but is written in the current language and units, and
 * can follow the lines that are offered now. Both read the lists of cuts and hardware by the
 * position of the piece.
 */
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { documentBranding } from '@/lib/documents/document-branding';
import type { AlumineroPdfData, PdfData } from '@/lib/documents/types';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import { quotationBasePrice } from '@/lib/quote/base-price';
import { agreedDeposit } from '@/lib/quote/deposit';
import { unitsOfSavedPiece } from '@/lib/quote/free-form-piece';
import type { Quotation } from '@/lib/quote/quotation';
import { quotationTaxPercent } from '@/lib/quote/tax-percent';
import { shareOutMoney } from '@/lib/quote/totals';
import { storedUnitPieces, type UnitMoneyField } from '@/lib/quote/unit-snapshot';
import { readNumber } from '@/lib/records/read-number';
import { roundMoney } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import { buildAlumineroPdfData } from './aluminero-data';
import { OTHER_EXPENSES_CONCEPT } from './commercial-terms';

/** How the app writes now. */
export interface CurrentPresentation {
  /**
   * Only a fallback for the quotation's papers, but what the cutting order is written in.
   */
  language: AppLanguage;
  measurementPreferences: MeasurementPreferences;
}

/**
 * The data of the quotation's papers from its record alone. What the record doesn't carry, as photos and the name of the
 * other expenses, has the values of a new quotation; branding and terms are today's.
 */
export function buildSavedQuotationPdfData(
  quotation: Quotation,
  settings: AppSettings,
  current: CurrentPresentation,
): PdfData {
  const { piezas = [], preciosPorPieza, presentationSnapshot } = quotation;
  // The price before the terms, also for a record that holds only the one after them. The terms
  // are applied to it again on paper, so taking the later price here would count them twice.
  const basePrice = quotationBasePrice(quotation);
  // Each piece weighs the same, whatever its quantity or size: 1000 for two pieces gives 500 and
  // 500.
  const evenShare = (amount: number) =>
    shareOutMoney(
      amount,
      piezas.map(() => 1),
    );
  const { pdfBrandName, pdfBrandSubtitle } = documentBranding(settings);
  // Saved prices of the pieces are used only if there is one for each piece, as a list of another
  // length can't be matched to them. Prices with tax are shared evenly in any case. Most fallbacks
  // use `??`, so that a saved 0 stays 0. Extra colour and insect screens are added up from the
  // stored units, each line rounded before the sum, and are 0 where no units are stored.
  return {
    cliente: quotation.cliente,
    piezas,
    cortesPorPieza: quotation.cortesPorPieza ?? [],
    herrajesPorPieza: quotation.herrajesPorPieza ?? [],
    preciosPorPieza: preciosPorPieza?.length === piezas.length ? preciosPorPieza : evenShare(basePrice),
    preciosConIvaPorPieza: evenShare(quotation.precioConIva),
    costoAluminio: quotation.costoAluminio,
    costoVidrio: quotation.costoVidrio,
    costoPanelRelleno: quotation.costoPanelRelleno ?? 0,
    panelFillUsedCost: quotation.panelFillUsedCost ?? 0,
    panelFillBarsCost: quotation.panelFillBarsCost ?? 0,
    panelFillChargeMethod: quotation.panelFillChargeMethod ?? 'linear',
    panelFillAreas: quotation.panelFillAreas ?? [],
    costoHerrajes: quotation.costoHerrajes,
    costoAccesoriosPuerta: quotation.costoAccesoriosPuerta ?? 0,
    costoColorExtra: costInPieces(quotation, 'costoColorExtra'),
    costoMosquitero: costInPieces(quotation, 'costoMosquitero'),
    costoTotal: quotation.costoTotal,
    precioRecomendado: basePrice,
    precioMinimo: quotation.precioMinimo,
    precioConIva: quotation.precioConIva,
    ivaActivo: quotation.ivaActivo,
    porcentajeUtilidad: settings.porcentajeUtilidad,
    porcentajeIva: quotationTaxPercent(quotation),
    colorAluminio: quotationFinish(quotation),
    brandName: pdfBrandName,
    brandSubtitle: pdfBrandSubtitle,
    otrosGastos: quotation.costosAdicionales ?? 0,
    otrosGastosConcepto: OTHER_EXPENSES_CONCEPT,
    conceptosAdicionales: quotation.conceptosAdicionales ?? [],
    descuentoTipo: quotation.descuentoTipo ?? 'monto',
    descuentoValor: quotation.descuentoValor ?? 0,
    notasCliente: quotation.notasCliente ?? '',
    pdfCondiciones: settings.pdfCondiciones,
    ...agreedDeposit(quotation),
    fotosProyecto: [],
    regionalConfig: quotation.regionalConfig ?? settings.regionalConfig,
    language: presentationSnapshot?.language ?? current.language,
    measurementPreferences: presentationSnapshot?.measurementPreferences ?? current.measurementPreferences,
  };
}

/** A cost that the quotation's price contains, but that only its pieces name. */
const costInPieces = (quotation: Quotation, field: UnitMoneyField): number =>
  (storedUnitPieces(quotation) ?? []).reduce(
    (sum, unit) => sum + roundMoney(readNumber(unit[field]) * unitsOfSavedPiece(unit.pieza)),
    0,
  );

/** The cutting order stays in the workshop, so it is written as the workshop reads now. */
export function buildSavedCuttingOrder(
  quotation: Quotation,
  settings: AppSettings,
  { language, measurementPreferences }: CurrentPresentation,
  offeredLines?: readonly CustomLineDefinitionV2[],
): AlumineroPdfData {
  // `cortesPorPieza` and `herrajesPorPieza` have to stay in the order of `piezas`, as only the
  // position ties them together. Panes carry the id of their piece, so one list holds those of all
  // pieces.
  const { cliente, piezas = [], cortesPorPieza, herrajesPorPieza, panelFillAreas } = quotation;
  // Panes are handed on as counted for the line, not for one unit. A quotation without a list of
  // panes passes undefined, which differs from a piece for which an existing list has none.
  return buildAlumineroPdfData({
    cliente,
    colorAluminio: quotationFinish(quotation),
    language,
    measurementPreferences,
    panelFillChargeMethod: quotation.panelFillChargeMethod,
    settings,
    offeredLines,
    pieces: piezas.map((pieza, index) => ({
      pieza,
      cortes: cortesPorPieza?.[index] ?? [],
      herrajes: herrajesPorPieza?.[index] ?? [],
      panelFillAreas: panelFillAreas?.filter(({ piezaId }) => piezaId === pieza.id),
    })),
  });
}

/**
 * With `||` an empty finish falls back as well, not only a missing one.
 */
const quotationFinish = ({ colorAluminio }: Quotation): string => colorAluminio || 'blanco';
