/*
 * Estimates the cost and prices of a piece in separate branches: bath enclosure, swing door, and
 * everything else as a window. Each branch turns the measures into cuts, prices them as aluminium,
 * and hands that amount, the glass or plastic and a hardware list to one shared closure that makes
 * the totals. Windows are told apart by their line alone: serie_4600 has its own cuts, and any
 * other line gets the national ones.
 */
import { DEFAULT_HORIZONTAL_PROFILES_2PULG } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { calcCostoAluminio } from './aluminum-cost';
import { calcCostoPlasticoBano } from './bath-cost';
import { calcCortesBano } from './cuts/bath-cuts';
import { calcCortesPuertaAbatible } from './cuts/door-cuts';
import type { QuickQuoteResult } from './cost-types';
import { calcCostoTotal } from './final-price';
import { calcCostoHerrajes } from './hardware-cost';
import { calcEscuadras4600, calcHerrajesBano, calcHerrajesNacional, calcHerrajesPuerta } from './hardware-lists';
import { calcCortesNacional } from './cuts/national-window-cuts';
import { calcVidrio } from './glass/piece-glass';
import { calcCortes4600 } from './cuts/series-4600-cuts';
import type { BathConfig, GlassType, HardwareLine, LineId, ProductId, ProfileInches } from './types';

/**
 * An estimate from the measures alone, in white. Line and inches are those of a window; a swing door is a light one of
 * glass, with one leaf or two.
 */
export function calcCotizacionRapida(
  width: number,
  height: number,
  leaves: number,
  product: ProductId,
  line: LineId,
  pulgadas: ProfileInches,
  glassType: GlassType,
  bathConfig: BathConfig,
  settings: AppSettings,
): QuickQuoteResult {
  // Takes amounts for aluminium and glass but a list for the hardware, which is priced here. The
  // settings' profit and minimum percentages then give the two prices beside the cost.
  const estimate = (aluminum: number, glass: number, hardware: HardwareLine[]): QuickQuoteResult => {
    const { porcentajeUtilidad, porcentajeMinimo } = settings;
    const totals = calcCostoTotal(aluminum, glass, calcCostoHerrajes(hardware), porcentajeUtilidad, porcentajeMinimo);
    const { costoTotal: costoEstimado, precioRecomendado, precioMinimo } = totals;
    return { costoEstimado, precioRecomendado, precioMinimo };
  };
  if (product === 'cancel_bano') {
    const cuts = calcCortesBano(width, height, bathConfig);
    return estimate(
      calcCostoAluminio(cuts, settings, line, pulgadas, undefined, product),
      calcCostoPlasticoBano(width, settings),
      calcHerrajesBano(settings.herrajesBano),
    );
  }
  // Reached only by doors and windows: an enclosure has returned above with its plastic, which is
  // priced from the width without the height.
  const glass = calcVidrio(width, height, leaves, glassType, false, settings, product, line, pulgadas).precioTotal;
  if (product === 'puerta_abatible') {
    // Every quotation starts with these rails. Without any, the door would get a cheaper one below.
    const cuts = calcCortesPuertaAbatible(width, height, leaves, 'puro_vidrio', 0, DEFAULT_HORIZONTAL_PROFILES_2PULG);
    // Line and inches are fixed here and not taken from the caller, who may still pass those of a
    // window; the aluminium of the same door would otherwise be priced by them.
    return estimate(
      calcCostoAluminio(cuts, settings, 'linea_nacional', '3_pulgadas', undefined, product),
      glass,
      calcHerrajesPuerta(settings.herrajesPuerta, leaves),
    );
  }
  if (line === 'serie_4600') {
    const cuts = calcCortes4600(width, height, leaves);
    return estimate(
      calcCostoAluminio(cuts, settings, line, pulgadas),
      glass,
      calcEscuadras4600(settings.herrajes4600, leaves),
    );
  }
  const cuts = calcCortesNacional(width, height, leaves, pulgadas);
  // Anything but 2_pulgadas takes the other catalog.
  const catalog = pulgadas === '2_pulgadas' ? settings.herrajes2Pulg : settings.herrajes3Pulg;
  return estimate(calcCostoAluminio(cuts, settings, line, pulgadas), glass, calcHerrajesNacional(catalog, leaves));
}
