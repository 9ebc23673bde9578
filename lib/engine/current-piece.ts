import type { AppSettings } from '@/lib/settings/types';
import { calcPanelFillCost } from './panel-fill';
import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import { calculateStandardPiece } from './standard-piece';
import type { ProductId } from './types';

export { defaultPieceHardware } from './default-hardware';

/** Everything about one unit of the piece that is being configured. It never fails: `customError` says what is missing. */
export function calculateCurrentPiece(input: CurrentPieceInput): PieceCalculation {
  const { state, settings } = input;
  const missing = missingCalculation(state);
  return missing ? withoutCalculation(settings, missing) : calculateStandardPiece(input);
}

const CALCULATED_PRODUCTS: readonly ProductId[] = [
  'ventana_corrediza',
  'ventana_fija',
  'puerta_abatible',
  'cancel_bano',
];

/** No price is better than one without the profiles that are still to come. */
function missingCalculation({ producto, gridConfig, gridPerSheet }: CurrentPieceInput['state']): string | null {
  if (producto === 'custom_line') return 'Cargando la definición de la Línea Personalizada…';
  if (!CALCULATED_PRODUCTS.includes(producto)) return 'Esta línea todavía no se puede calcular.';
  const takesGrid = producto === 'ventana_corrediza' || producto === 'puerta_abatible';
  if (takesGrid && (gridConfig || gridPerSheet)) return 'Las piezas con cuadrícula todavía no se pueden calcular.';
  return null;
}

function withoutCalculation(settings: AppSettings, customError: string): PieceCalculation {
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
