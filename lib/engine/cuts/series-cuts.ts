/*
 * Finds the cut calculator of a series product in a table and runs it with the size and number of
 * leaves. Calculators come from the modules of the single series and share one signature, so
 * callers needn't know which series a product is in.
 */
import { ownValue } from '@/lib/records/own-value';
import {
  calcCortes1400Proyectante,
  calcCortes1400Puerta1Hoja,
  calcCortes1400Puerta2Hojas,
  calcCortes1400PuertaMonumental,
  calcCortes1400Ventana1Hoja,
  calcCortes1400Ventana2Hojas,
} from './series-1400-cuts';
import { calcCortes3500, calcCortesFijoTubular3500 } from './series-3500-cuts';
import {
  calcCortes4000Oscilobatiente,
  calcCortes4000Puerta1Hoja,
  calcCortes4000Puerta2Hojas,
  calcCortes4000Ventana1Hoja,
  calcCortes4000Ventana2Hojas,
} from './series-4000-cuts';
import { calcCortesSerie50Puerta1Hoja, calcCortesSerie50Puerta2Hojas } from './series-50-cuts';
import { calcCortesSerie80 } from './series-80-cuts';
import { calcCortes8500 } from './series-8500-cuts';
import type { CutLine, ProductId, SeriesProductId } from '../types';

/** The cuts of one unit of a series product; an empty list says that the product belongs to no such series. */
export function calcCortesPorProducto(product: ProductId, width: number, height: number, leaves = 2): CutLine[] {
  // The default of two leaves applies only when the argument is undefined; a zero is passed on as
  // it is. A product without an entry skips the call and yields the empty list, which
  // `calcProductCuts` reads as a national window.
  return ownValue(SERIES_CUTS, product)?.(width, height, leaves) ?? [];
}

/**
 * The record type demands an entry for each series product, so a new id without a calculator fails
 * the type check. Hinged products and the fixed frame have their leaves settled by the id: their
 * functions take two parameters and ignore the third.
 */
const SERIES_CUTS: Record<SeriesProductId, (width: number, height: number, leaves: number) => CutLine[]> = {
  ventana_abatible_1400: calcCortes1400Ventana1Hoja,
  proyectante_1400: calcCortes1400Proyectante,
  ventana_2hojas_1400: calcCortes1400Ventana2Hojas,
  puerta_1hoja_1400: calcCortes1400Puerta1Hoja,
  puerta_2hojas_1400: calcCortes1400Puerta2Hojas,
  puerta_monumental_1400: calcCortes1400PuertaMonumental,
  corrediza_3500: calcCortes3500,
  fijo_tubular_3500: calcCortesFijoTubular3500,
  ventana_1hoja_4000: calcCortes4000Ventana1Hoja,
  ventana_2hojas_4000: calcCortes4000Ventana2Hojas,
  puerta_1hoja_4000: calcCortes4000Puerta1Hoja,
  puerta_oscilobatiente_4000: calcCortes4000Oscilobatiente,
  puerta_2hojas_4000: calcCortes4000Puerta2Hojas,
  corrediza_8500: calcCortes8500,
  puerta_1hoja_serie50: calcCortesSerie50Puerta1Hoja,
  puerta_2hojas_serie50: calcCortesSerie50Puerta2Hojas,
  corrediza_serie80: calcCortesSerie80,
};
