import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { AppSettings } from '@/lib/settings/types';
import { calcHorizontalPuerta, calcVerticalPuerta } from '../cuts/door-cuts';
import { getHorizontalProfilesDiscount, normalizeHorizontalProfiles } from '../cuts/horizontal-profiles';
import { leavesOfEachKind } from '../cuts/leaf-roles';
import { calcHojasNacionalHorizontal, calcHojasNacionalVertical, nationalValue } from '../cuts/national-window-cuts';
import { calcHojas4600Horizontal, calcHojas4600Vertical } from '../cuts/series-4600-cuts';
import type {
  DoorModulation,
  GlassCalc,
  GlassCutDetail,
  GlassProcesses,
  GlassType,
  HorizontalProfiles,
  LineId,
  ProductId,
  ProfileInches,
  TwoLeafConfig,
} from '../types';
import { getPrecioBaseVidrio } from './glass-price';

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
  return glassOfOpening(width, height, leaves, type, { esmerilado, templado, laminado, insulado }, settings);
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
  const processes = { esmerilado, templado, laminado, insulado };
  return {
    ...glassOfOpening(width, height, leaves, type, processes, settings),
    detalleCortes: slidingPanes(width, height, leaves, line, pulgadas, twoLeafConfig, profiles),
    aparecerEnOrdenCortes: true,
  };
}

/** The glass of a fixed window: the frame lies on all four sides, and the pane reaches into it. */
export function calcVidrioVentanaFija(
  width: number,
  height: number,
  type: GlassType,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
  pulgadas: ProfileInches,
): GlassCalc {
  const frame = getProfessionalValue(pulgadas === '2_pulgadas' ? 'fija2.bolsa_vertical' : 'fija3.bolsa_vertical');
  const hidden = getProfessionalValue('fija.vidrio_adicional');
  return {
    ...calcVidrioFijo(width, height, type, esmerilado, templado, laminado, insulado, settings),
    detalleCortes: [pane('Vidrio fijo', width - frame + hidden, height - frame + hidden, 1)],
  };
}

/** The glass of a fixed panel in a composite piece: one pane of the panel's size. */
export function calcVidrioFijo(
  width: number,
  height: number,
  type: GlassType,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
): GlassCalc {
  return {
    ...glassOfOpening(width, height, 1, type, { esmerilado, templado, laminado, insulado }, settings),
    detalleCortes: [pane('Vidrio fijo', width, height, 1)],
    aparecerEnOrdenCortes: true,
  };
}

/** The glass of a light door; null when planks fill it. */
export function calcVidrioPuerta(
  width: number,
  height: number,
  leaves: number,
  modulation: DoorModulation,
  type: GlassType,
  esmerilado: boolean,
  templado: boolean,
  laminado: boolean,
  insulado: boolean,
  settings: AppSettings,
  profiles?: HorizontalProfiles | null,
): GlassCalc | null {
  if (modulation === 'pura_duela') return null;
  const glass = glassOfOpening(width, height, leaves, type, { esmerilado, templado, laminado, insulado }, settings);
  if (modulation === 'mitad_vidrio_duela') {
    const half = roundTo(glass.precioTotal / 2, 2);
    return {
      ...glass,
      precioUnitario: half,
      precioTotal: half,
      // How high the glass goes is agreed with the client.
      detalleCortes: [pane('Vidrio según diseño', 0, 0, leaves)],
      aparecerEnOrdenCortes: false,
    };
  }
  const rails = normalizeHorizontalProfiles(profiles, '3_pulgadas', 'puerta_abatible');
  const paneWidth = calcHorizontalPuerta(width, leaves) + getProfessionalValue('puerta_ligera.vidrio_ancho_adicional');
  const paneHeight = calcVerticalPuerta(height) - getHorizontalProfilesDiscount(rails, '3_pulgadas', 'puerta_abatible');
  return {
    ...glass,
    detalleCortes: [pane('Vidrio puerta', paneWidth, paneHeight, leaves)],
    aparecerEnOrdenCortes: true,
  };
}

/** The whole opening counts, however many leaves share it, at the reference price of 6 mm glass. */
export function glassOfOpening(
  ancho: number,
  alto: number,
  cantidad: number,
  tipo: GlassType,
  processes: GlassProcesses,
  settings: AppSettings,
): GlassCalc {
  const { esmerilado, templado, laminado, insulado } = processes;
  const pricePerM2 = getPrecioBaseVidrio(tipo, esmerilado, templado, laminado, insulado, settings);
  const price = roundTo(((ancho * alto) / 10000) * pricePerM2, 2);
  return { ancho, alto, cantidad, tipo, ...processes, precioUnitario: price, precioTotal: price };
}

export const shareOfEach = (precioTotal: number, cantidad: number) => ({
  precioUnitario: roundTo(precioTotal / Math.max(1, cantidad), 2),
  precioTotal,
});

export function pane(label: string, width: number, height: number, cantidad: number): GlassCutDetail {
  return { label, ancho: roundTo(width, 2), alto: roundTo(height, 2), cantidad };
}

function slidingPanes(
  width: number,
  height: number,
  leaves: number,
  line: LineId,
  pulgadas: ProfileInches,
  twoLeafConfig: TwoLeafConfig,
  profiles: HorizontalProfiles | null | undefined,
): GlassCutDetail[] {
  if (line === 'serie_4600') {
    const paneWidth = calcHojas4600Horizontal(width, leaves) - getProfessionalValue('s4600.vidrio_ancho');
    const paneHeight = calcHojas4600Vertical(height) - getProfessionalValue('s4600.vidrio_alto');
    return [pane('Vidrio', paneWidth, paneHeight, leaves)];
  }
  if (line !== 'linea_nacional') return [];
  const rails = normalizeHorizontalProfiles(profiles, pulgadas, 'ventana_corrediza');
  const railHeights = getHorizontalProfilesDiscount(rails, pulgadas, 'ventana_corrediza');
  const paneWidth =
    calcHojasNacionalHorizontal(width, leaves, pulgadas) + nationalValue(pulgadas, 'vidrio_ancho_adicional');
  const panes = (label: string, fixed: boolean, cantidad: number) =>
    pane(label, paneWidth, calcHojasNacionalVertical(height, fixed, pulgadas) - railHeights, cantidad);
  const { sliding, fixed } = leavesOfEachKind(leaves, twoLeafConfig);
  return [panes('Vidrio hoja corrediza', false, sliding), panes('Vidrio hoja fija', true, fixed)].filter(
    ({ cantidad }) => cantidad > 0,
  );
}
