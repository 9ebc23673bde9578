import type { PieceBasics, PieceOptions } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import type { CustomLineV1 } from '@/lib/custom-lines/v1-types';
import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import type { HardwareLine } from './types';

/** Everything about one unit of the piece that is being configured. It never fails: `customError` says what is missing. */
export function calculateCurrentPiece(_input: CurrentPieceInput): PieceCalculation {
  return {
    cortes: [],
    costoAluminio: 0,
    costoVidrioPlastico: 0,
    costoPanelRelleno: 0,
    panelFill: {
      type: 'vidrio',
      color: 'blanco',
      method: 'linear',
      cuts: [],
      bars: [],
      totalDuelas: 0,
      totalLinearCm: 0,
      totalLinear: 0,
      totalBars: 0,
      pricePerBar: 0,
      usedCost: 0,
      barsCost: 0,
      selectedCost: 0,
    },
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
    customError: null,
  };
}

/** The hardware that the settings foresee for one unit. */
export function defaultPieceHardware(
  _state: PieceBasics & PieceOptions,
  _settings: AppSettings,
  _earlierLine: CustomLineV1 | null,
): HardwareLine[] {
  return [];
}
