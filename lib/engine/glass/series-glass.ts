/*
 * Joins the price of glass to the panes that a series product is cut into. Every function first
 * gets one GlassCutDetail from the pane calculations and then passes it to glassWithPanes, which
 * prices the full width and height. Of the panes, only their number reaches the price; their
 * reduced sizes go no further than the cut detail. The two functions that look a product or series
 * up by name can return null, while those for a fixed series always return glass.
 */
import { ownValue } from '@/lib/records/own-value';
import type { GlassCalc, GlassCutDetail, ProductId } from '../types';
import { glassOfOpening, shareOfEach, type GlassChoice } from './piece-glass';
import {
  panes1400,
  panes3500,
  panes4000,
  panes8500,
  panesSerie50,
  panesSerie80,
  seriesPanes,
  windowPanes1400,
} from './series-panes';

/** The glass of one unit of a series product; null for every other product. */
export function calcVidrioPorProducto(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
  ...choice: GlassChoice
): GlassCalc | null {
  // The null of an unknown product passes straight through, before anything is priced.
  const panes = seriesPanes(product, width, height, leaves);
  return panes && glassWithPanes(width, height, panes, choice);
}

/** The price is that of the whole opening; the panes share it. */
function glassWithPanes(
  width: number,
  height: number,
  panes: GlassCutDetail,
  choice: readonly [...GlassChoice, unknown?],
): GlassCalc {
  // The outer width and height go in here, not the pane's. The share is spread after the glass, so
  // its fields win over those of the same name: 960 for two panes becomes 480 each. A single
  // detail is enough, since its cantidad stands for all the equal panes.
  const glass = glassOfOpening(width, height, panes.cantidad, choice);
  return {
    ...glass,
    ...shareOfEach(glass.precioTotal, panes.cantidad),
    detalleCortes: [panes],
    aparecerEnOrdenCortes: true,
  };
}

/** Of a product of another series, the window with one leaf. */
export const calcVidrio1400 = (width: number, height: number, product: ProductId, ...choice: GlassChoice): GlassCalc =>
  glassWithPanes(width, height, panes1400(width, height, product) ?? windowPanes1400(width, height, 1), choice);

/**
 * The six values of GlassChoice come first, so choice[6] is the optional seventh. Left out, it is
 * undefined and the default of panes3500 applies, which is not fixed.
 */
export const calcVidrio3500 = (
  width: number,
  height: number,
  leaves: number,
  ...choice: [...GlassChoice, fixed?: boolean]
): GlassCalc => glassWithPanes(width, height, panes3500(width, height, leaves, choice[6]), choice);

/**
 * The seventh value tells a door from a window here; without it the leaf is measured as a
 * window's.
 */
export const calcVidrio4000 = (
  width: number,
  height: number,
  leaves: number,
  ...choice: [...GlassChoice, door?: boolean]
): GlassCalc => glassWithPanes(width, height, panes4000(width, height, leaves, choice[6]), choice);

export const calcVidrio8500 = (width: number, height: number, leaves: number, ...choice: GlassChoice): GlassCalc =>
  glassWithPanes(width, height, panes8500(width, height, leaves), choice);

export const calcVidrioSerie50 = (width: number, height: number, leaves: number, ...choice: GlassChoice): GlassCalc =>
  glassWithPanes(width, height, panesSerie50(width, height, leaves), choice);

export const calcVidrioSerie80 = (width: number, height: number, leaves: number, ...choice: GlassChoice): GlassCalc =>
  glassWithPanes(width, height, panesSerie80(width, height, leaves), choice);

/** A casement window by the name of its series; null for a series that has none. */
export function calcVidrioAbatible(
  width: number,
  height: number,
  leaves: number,
  ...choice: [...GlassChoice, series: string]
): GlassCalc | null {
  // All three are worked out before one is picked. The 1400 window takes only 1 or 2 leaves, so
  // any count but 2 is taken as 1, while panes4000 narrows the count itself.
  const panesOf: Record<string, GlassCutDetail> = {
    '1400': windowPanes1400(width, height, leaves === 2 ? 2 : 1),
    '4000': panes4000(width, height, leaves),
    serie50: panesSerie50(width, height, leaves),
  };
  // The series name follows the six values of the glass choice. A name without an entry, such as
  // '3500', ends in null.
  const panes = ownValue(panesOf, choice[6]);
  return panes ? glassWithPanes(width, height, panes, choice) : null;
}
