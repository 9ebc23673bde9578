import type { GlassType } from './types';

/** Money is rounded to cents, areas to 4 decimals of a square metre. */

export interface CostTotals {
  costoTotal: number;
  precioRecomendado: number;
  precioMinimo: number;
}

/** An estimate from measures and line alone. */
export interface QuickQuoteResult {
  costoEstimado: number;
  precioRecomendado: number;
  precioMinimo: number;
}

export interface GlassAreaCost {
  areaM2: number;
  precioM2: number;
  precioTotal: number;
}

/** Per square metre: the combination, and what its layers' processes add. */
export interface LaminatedPriceBreakdown {
  basePriceM2: number;
  /** Layers that are frosted, and tempered. */
  esmeriladoLayers: number;
  templadoLayers: number;
  processPriceM2: number;
  totalPriceM2: number;
}

/** The insect screens of one unit. */
export interface MosquitoNetCalc {
  ancho: number;
  alto: number;
  cantidad: number;
  precioUnitario: number;
  precioTotal: number;
}

/** Door-accessory bars that are bought whole and never cut-optimised. */
export interface ManualAccessoryBar {
  kind: 'solera_lisa' | 'adaptador_sombrilla';
  label: string;
  finishId: string;
  /** Bars for the whole quotation line. */
  quantity: number;
  barLengthCm: number;
  /** Per bar. */
  unitPrice: number;
}

/** The pane of one internal frame of a door. */
export interface InternalFrameGlassDetail {
  /** The frame's. */
  id: string;
  label: string;
  leafIndex: number;
  ancho: number;
  alto: number;
  cantidad: number;
  tipo: GlassType;
  areaM2: number;
}

export interface PricedInternalFrameGlass extends InternalFrameGlassDetail {
  precioM2: number;
  precioTotal: number;
}
