/*
 * Chooses how the glass of a piece is worked out and returns it with its price. The size comes
 * from openingPart, and the product then decides: fixed windows and light doors return early, next
 * comes the glass of the series, and whatever is left is treated as a sliding window. Null can
 * come only from a door filled with planks.
 */
import type { AppSettings } from '@/lib/settings/types';
import { openingPart } from '../cuts/fixed-panels';
import { leafConfig } from '../cuts/leaf-config';
import { calcVidrioDetallado, calcVidrioPuerta, calcVidrioVentanaFija } from './piece-glass';
import type { ConfiguredPiece } from '../piece-types';
import { leavesOf } from '../cuts/product-cuts';
import { calcVidrioPorProducto } from './series-glass';
import { turnPane } from '../cuts/sash-window';
import type { GlassCalc } from '../types';

/** The glass of the part that opens, leaf by leaf and without a grid. Bath enclosures and custom lines have their own. */
export function calcProductGlass(piece: ConfiguredPiece, settings: AppSettings): GlassCalc | null {
  const { producto, linea, pulgadas, hojas, horizontalProfiles: rails } = piece;
  const { tipoVidrio, esmerilado, templado, laminado, insulado } = piece;
  const { width, height } = openingPart(piece);
  if (producto === 'ventana_fija') {
    return calcVidrioVentanaFija(
      width,
      height,
      tipoVidrio,
      esmerilado,
      templado,
      laminado,
      insulado,
      settings,
      pulgadas,
    );
  }
  // A door without a modulation counts as all glass.
  if (producto === 'puerta_abatible') {
    return calcVidrioPuerta(
      width,
      height,
      leavesOf(piece),
      piece.puertaModulacion ?? 'puro_vidrio',
      tipoVidrio,
      esmerilado,
      templado,
      laminado,
      insulado,
      settings,
      rails,
    );
  }
  const ofSeries = calcVidrioPorProducto(
    producto,
    width,
    height,
    hojas,
    tipoVidrio,
    esmerilado,
    templado,
    laminado,
    insulado,
    settings,
  );
  // Series 4600 goes on to the sliding calculation even if calcVidrioPorProducto had an answer.
  // For other lines that calculation is the fallback when the answer is null.
  if (linea !== 'serie_4600' && ofSeries) return ofSeries;
  const config = leafConfig(piece);
  const slidingGlass = (across: number, along: number) =>
    calcVidrioDetallado(
      across,
      along,
      hojas,
      tipoVidrio,
      esmerilado,
      settings,
      producto,
      linea,
      pulgadas,
      templado,
      laminado,
      insulado,
      config,
      rails,
    );
  if (config !== 'guillotina') return slidingGlass(width, height);
  // A guillotina is calculated lying on its side, with the height as the width across the leaves.
  // An opening 80 wide and 120 high goes in as 120 × 80; the price is the same, as only the area
  // counts. Afterwards ancho and alto are set back and each pane goes through turnPane.
  const glass = slidingGlass(height, width);
  return { ...glass, ancho: width, alto: height, detalleCortes: glass.detalleCortes?.map(turnPane) };
}
