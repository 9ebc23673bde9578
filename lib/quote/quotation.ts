import type { CutLine, HardwareLine, PanelFillArea, PanelFillChargeMethod } from '@/lib/engine/types';
import type { AppLanguage, MeasurementPreferences, RegionalConfig } from '@/lib/localization/types';
import type { OpeningReference } from '@/lib/projects/types';
import type { Client } from './client';
import type { Deposit } from './deposit';
import type { AdditionalConcept, DiscountType, QuotationStatus, QuotePiece, StoredCalculationSnapshot } from './types';

/** How the quotation was written when it was saved; its documents stay so. */
export interface PresentationSnapshot {
  language: AppLanguage;
  measurementPreferences: MeasurementPreferences;
}

/**
 * One saved quotation. It is read as it was stored, so optional fields may be missing: free-form budgets don't have
 * them, older versions didn't write them. Money is in the currency of `regionalConfig`, costs and prices are for all
 * units. The lists "por pieza" and the snapshots have one entry for each of `piezas`, in the same order.
 * The deposit stands in it where it isn't the usual one.
 */
export interface Quotation extends Deposit {
  /** The time of creation in milliseconds, as text. */
  id: string;
  projectId?: string;
  /** The first of `openingReferences`, and its id. */
  openingId?: string;
  openingReference?: OpeningReference;
  openingIds?: string[];
  /** One for each surveyed opening that the pieces are for. */
  openingReferences?: OpeningReference[];
  /** The day of creation as the region writes it, for people to read. */
  fecha: string;
  cliente: Client;
  piezas: QuotePiece[];
  /** For ONE unit of each piece. */
  cortesPorPieza: CutLine[][];
  /** For all units of each piece. */
  herrajesPorPieza: HardwareLine[][];
  /** Counts only when it has as many entries as `piezas`. */
  calculationSnapshot?: StoredCalculationSnapshot[];
  costoAluminio: number;
  costoVidrio: number;
  costoPanelRelleno?: number;
  /** The planks by the length used, and by whole bars. */
  panelFillUsedCost?: number;
  panelFillBarsCost?: number;
  panelFillChargeMethod?: PanelFillChargeMethod;
  /** For all units; `piezaId` names the piece. */
  panelFillAreas?: PanelFillArea[];
  costoHerrajes: number;
  costoAccesoriosPuerta?: number;
  /** Other expenses, as entered. */
  costosAdicionales: number;
  costoTotal: number;
  /** The recommended prices of all pieces, before the commercial terms. */
  precioBase?: number;
  preciosPorPieza?: number[];
  /** What the client pays without tax: concepts and other expenses added, the discount taken off. */
  precioRecomendado: number;
  precioMinimo: number;
  /** What the client pays with tax; the same as `precioRecomendado` when `ivaActivo` is false. */
  precioConIva: number;
  ivaActivo: boolean;
  porcentajeIva?: number;
  conceptosAdicionales?: AdditionalConcept[];
  descuentoTipo?: DiscountType;
  /** A percentage or an amount, as entered. */
  descuentoValor?: number;
  descuentoMonto?: number;
  notasCliente?: string;
  /** Finish of the pieces that have none of their own. */
  colorAluminio?: string;
  /** Missing means that of the settings. */
  regionalConfig?: RegionalConfig;
  presentationSnapshot?: PresentationSnapshot;
  /** Missing means "pendiente". */
  status?: QuotationStatus;
}
