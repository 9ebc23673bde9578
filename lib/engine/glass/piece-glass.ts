import { roundTo } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import type {
  DoorModulation,
  GlassCalc,
  GlassType,
  HorizontalProfiles,
  LineId,
  ProductId,
  ProfileInches,
  TwoLeafConfig,
} from '../types';
import { getPrecioBaseVidrio } from './glass-price';
import { pane } from './pane';
import { doorPanes, fixedWindowPane, slidingPanes } from './product-panes';

export type GlassChoice = Parameters<typeof getPrecioBaseVidrio>;

/** The glass of a sliding window without its panes. */
export function calcVidrio(
  width: number,
  height: number,
  leaves: number,
  type: GlassType,
  esmerilado: boolean,
  settings: AppSettings,
  _product: ProductId,
  _line: LineId,
  _pulgadas: ProfileInches,
  templado = false,
  laminado = false,
  insulado = false,
): GlassCalc {
  return glassOfOpening(width, height, leaves, [type, esmerilado, templado, laminado, insulado, settings]);
}

/** The glass of a sliding window of the national line or series 4600, with its panes. */
export function calcVidrioDetallado(
  width: number,
  height: number,
  leaves: number,
  type: GlassType,
  esmerilado: boolean,
  settings: AppSettings,
  _product: ProductId,
  line: LineId,
  pulgadas: ProfileInches = '3_pulgadas',
  templado = false,
  laminado = false,
  insulado = false,
  twoLeafConfig: TwoLeafConfig = 'fija_corrediza',
  profiles?: HorizontalProfiles | null,
): GlassCalc {
  return {
    ...glassOfOpening(width, height, leaves, [type, esmerilado, templado, laminado, insulado, settings]),
    detalleCortes: slidingPanes(width, height, leaves, line, pulgadas, twoLeafConfig, profiles),
    aparecerEnOrdenCortes: true,
  };
}

/** The glass of a fixed window. */
export const calcVidrioVentanaFija = (
  width: number,
  height: number,
  ...[type, esmerilado, templado, laminado, insulado, settings, pulgadas]: [...GlassChoice, pulgadas: ProfileInches]
): GlassCalc => ({
  ...calcVidrioFijo(width, height, type, esmerilado, templado, laminado, insulado, settings),
  detalleCortes: [fixedWindowPane(width, height, pulgadas)],
});

/** The glass of a fixed panel in a composite piece: one pane of the panel's size. */
export const calcVidrioFijo = (width: number, height: number, ...choice: GlassChoice): GlassCalc => ({
  ...glassOfOpening(width, height, 1, choice),
  detalleCortes: [pane('Vidrio fijo', width, height, 1)],
  aparecerEnOrdenCortes: true,
});

/** The glass of a light door; null when planks fill it. */
export function calcVidrioPuerta(
  width: number,
  height: number,
  leaves: number,
  modulation: DoorModulation,
  ...choice: [...GlassChoice, profiles?: HorizontalProfiles | null]
): GlassCalc | null {
  if (modulation === 'pura_duela') return null;
  const glass = glassOfOpening(width, height, leaves, choice);
  const isHalf = modulation === 'mitad_vidrio_duela';
  const price = isHalf ? roundTo(glass.precioTotal / 2, 2) : glass.precioTotal;
  return {
    ...glass,
    precioUnitario: price,
    precioTotal: price,
    detalleCortes: doorPanes(width, height, leaves, modulation, choice[6]),
    aparecerEnOrdenCortes: !isHalf,
  };
}

/** The whole opening counts, however many leaves share it, at the reference price of 6 mm glass. */
export function glassOfOpening(
  ancho: number,
  alto: number,
  cantidad: number,
  [tipo, esmerilado, templado, laminado, insulado, settings]: readonly [...GlassChoice, unknown?],
): GlassCalc {
  const pricePerM2 = getPrecioBaseVidrio(tipo, esmerilado, templado, laminado, insulado, settings);
  const price = roundTo(((ancho * alto) / 10000) * pricePerM2, 2);
  const processes = { esmerilado, templado, laminado, insulado };
  return { ancho, alto, cantidad, tipo, ...processes, precioUnitario: price, precioTotal: price };
}

export const shareOfEach = (precioTotal: number, cantidad: number) => ({
  precioUnitario: roundTo(precioTotal / Math.max(1, cantidad), 2),
  precioTotal,
});
