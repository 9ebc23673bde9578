import { roundTo } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import type { GlassAreaCost } from '../cost-types';
import type { ConfiguredPiece } from '../piece-types';
import type { GlassType, LaminatedGlassConfig, PanelFillArea } from '../types';
import { getLaminatedGlassPriceBreakdown } from './laminated-glass';

/** Millimetres, of pieces that don't say their thickness. */
export const USUAL_THICKNESS = 6;

type PieceGlass = 'tipoVidrio' | 'espesorVidrio' | 'esmerilado' | 'templado' | 'laminado' | 'insulado';

/** The glass of a piece, in the order in which the functions below take it. */
export const glassOf = (piece: Pick<ConfiguredPiece, PieceGlass>) => {
  const { tipoVidrio, espesorVidrio = USUAL_THICKNESS, esmerilado, templado, laminado, insulado } = piece;
  return [tipoVidrio, espesorVidrio, esmerilado, templado, laminado, insulado] as const;
};

/** The types with a price of their own where the price list by thickness has none. */
const BASE_PRICES: Partial<Record<GlassType, 'precioFiltrasol' | 'precioTintex'>> = {
  filtrasol: 'precioFiltrasol',
  tintex: 'precioTintex',
};

/** Per square metre, processes included. */
export function getPrecioVidrioComercialM2(
  type: GlassType,
  thicknessMm: number,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
  laminatedConfig?: LaminatedGlassConfig | null,
): number {
  const insulation = insulado ? settings.precioInsulado : 0;
  // The layers of a chosen combination carry processes of their own.
  if (laminado && laminatedConfig?.capas.length) {
    return roundTo(getLaminatedGlassPriceBreakdown(laminatedConfig, settings).totalPriceM2 + insulation, 2);
  }
  const sheet = sheetPrice(type, thicknessMm, settings);
  const glass = laminado ? usualLaminatedPrice(sheet, settings) : sheet;
  const processes = (esmerilado ? settings.precioEsmerilado : 0) + (templado ? settings.precioTemplado : 0);
  return roundTo(glass + processes + insulation, 2);
}

/** Without its processes. A stored 0 is a price, an imported text is none. */
export function sheetPrice(type: GlassType, thicknessMm: number, settings: AppSettings): number {
  const stored = settings.preciosVidrio?.[type]?.[thicknessMm];
  return typeof stored === 'number' ? stored : settings[BASE_PRICES[type] ?? 'precioClaro'];
}

/** Laminated glass of which no combination was chosen counts as the first one of two layers. */
function usualLaminatedPrice(sheet: number, settings: AppSettings): number {
  const combo = settings.laminadoCombos?.find(({ capas }) => capas.length === 2);
  return combo?.precio ?? sheet + settings.precioLaminado;
}

/** The reference price: that of 6 mm glass. */
export function getPrecioBaseVidrio(
  type: GlassType,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
): number {
  return getPrecioVidrioComercialM2(type, 6, esmerilado, templado, laminado, insulado, settings);
}

/** The glass of an opening, of which a part may be filled with something else. */
export function calcCostoVidrioComercial(
  width: number,
  height: number,
  type: GlassType,
  thicknessMm: number,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
  usedFraction = 1,
  laminatedConfig?: LaminatedGlassConfig | null,
): GlassAreaCost {
  const squareCm = Math.max(0, width) * Math.max(0, height) * Math.min(1, Math.max(0, usedFraction));
  return areaCost(
    squareCm,
    getPrecioVidrioComercialM2(type, thicknessMm, esmerilado, templado, laminado, insulado, settings, laminatedConfig),
  );
}

export function calcCostoVidrioPorAreas(
  areas: readonly Pick<PanelFillArea, 'ancho' | 'alto' | 'cantidad'>[],
  type: GlassType,
  thicknessMm: number,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
  laminatedConfig?: LaminatedGlassConfig | null,
): GlassAreaCost {
  const squareCm = areas.reduce((sum, { ancho, alto, cantidad = 1 }) => {
    return sum + Math.max(0, ancho) * Math.max(0, alto) * Math.max(1, Math.trunc(cantidad));
  }, 0);
  return areaCost(
    squareCm,
    getPrecioVidrioComercialM2(type, thicknessMm, esmerilado, templado, laminado, insulado, settings, laminatedConfig),
  );
}

function areaCost(squareCm: number, precioM2: number): GlassAreaCost {
  const areaM2 = roundTo(squareCm / 10000, 4);
  return { areaM2, precioM2, precioTotal: roundTo(areaM2 * precioM2, 2) };
}
