/*
 * Builds the empty result of a piece, with zero costs and empty lists, which also serves as the
 * base that a real calculation overwrites.
 */
import type { AppSettings } from '@/lib/settings/types';
import { calcPanelFillCost } from './fill/panel-fill';
import type { PieceCalculation } from './piece-types';

/** Nothing calculated, and why. */
export function withoutCalculation(settings: AppSettings, customError: string | null): PieceCalculation {
  // The fill is calculated from no areas instead of written out, so its record has the same shape
  // as a real one.
  return {
    cortes: [],
    costoAluminio: 0,
    costoVidrioPlastico: 0,
    costoPanelRelleno: 0,
    panelFill: calcPanelFillCost([], 'vidrio', 'blanco', settings, 'linear'),
    panelFillAreas: [],
    costoHerr: 0,
    costoTotal: 0,
    precioRecomendado: 0,
    precioMinimo: 0,
    precioConIva: 0,
    optimizer: { porPerfil: [], totalBarras: 0, totalUtilizado: 0, totalDesperdicio: 0 },
    costoMosquitero: 0,
    costoColorExtra: 0,
    mosq: null,
    vidrioDetalle: null,
    customBundle: null,
    customHardware: [],
    customError,
  };
}
