import type { PdfData } from '@/lib/documents/types';
import { shortDate } from '@/lib/localization/dates';
import { openingReferencesForPieces } from '@/lib/projects/quoted-openings';
import { storedDeposit } from '@/lib/quote/deposit';
import { sanitizeHardwarePreferences } from '@/lib/quote/edited-hardware';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuoteState, QuoteTotals, SavedPieceData } from '@/lib/quote/types';
import { createUnitCalculationSnapshot } from '@/lib/quote/unit-snapshot';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';
import type { AppSettings } from '@/lib/settings/types';
import { hungAccessories } from './hung-accessories';

interface QuotationRecordInput {
  state: Pick<QuoteState, 'projectId' | 'quoteEditing'>;
  settings: Pick<AppSettings, 'language' | 'measurementPreferences'>;
  /** In quotation order, calculated for ONE unit. */
  pieces: SavedPieceData[];
  document: PdfData;
  totals: QuoteTotals;
  now: Date;
}

/** The quotation that a save stores. A reopened one keeps its id, its date and its status. */
export function buildQuotation({ state, settings, pieces, document, totals, now }: QuotationRecordInput): Quotation {
  const { projectId, quoteEditing } = state;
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

/**
 * Whether two records say the same. A quotation from a file has its fields in another order, and what follows from the
 * settings isn't compared: new prices of material change the costs of a quotation that was only looked at.
 */
export const isSameQuotation = (one: Quotation, other: Quotation): boolean =>
  sameJson(contentOf(one), contentOf(other));

const CALCULATED = [
  'calculationSnapshot',
  'costoAluminio',
  'costoVidrio',
  'costoPanelRelleno',
  'panelFillUsedCost',
  'panelFillBarsCost',
  'costoHerrajes',
  'costoAccesoriosPuerta',
  'costoTotal',
  'precioMinimo',
  'precioBase',
] as const satisfies (keyof Quotation)[];

/** The pieces have their own, and the quotation takes them from the one that is in front. */
const OF_PIECES = ['colorAluminio', 'panelFillChargeMethod'] as const satisfies (keyof Quotation)[];

function contentOf(quotation: Quotation): unknown {
  const { piezas = [], herrajesPorPieza = [] } = quotation;
  return asStored({
    ...quotation,
    ...recordOf([...CALCULATED, ...OF_PIECES], () => undefined),
    // Where it counts, the total shows it.
    porcentajeIva: undefined,
    piezas: piezas.map((piece) => ({
      ...piece,
      customLineBundle: undefined,
      customLineSnapshot: undefined,
      // The cuts name them, and here may also be those of a grid that was only tapped.
      customProfileFinishSelections: undefined,
      doorAccessories: hungAccessories(piece.doorAccessories),
    })),
    // Those of a workshop's own line have the prices of the day. The editor's list says in full what others leave out.
    herrajesPorPieza: herrajesPorPieza
      .filter((_, index) => !piezas[index]?.customLineBundle)
      .map(sanitizeHardwarePreferences),
  });
}

const asStored = (record: object): unknown => JSON.parse(JSON.stringify(record));

/** The surveyed openings that the pieces are for. The first also stands alone, for readers that know only one. */
function openingsOf(pieces: PdfData['piezas']): Partial<Quotation> {
  const openingReferences = openingReferencesForPieces(pieces);
  const [first] = openingReferences;
  if (!first) return {};
  return {
    openingId: first.openingId,
    openingReference: first,
    openingIds: openingReferences.map(({ openingId }) => openingId),
    openingReferences,
  };
}
