/*
 * Works out the clear size left inside the frame that is set into a leaf. Series 4600 is
 * recognised by its line and uses its own leaf formulas. Other products first get a leaf size,
 * from a shared lookup or from two of their own cuts, and then lose the amounts whose setting keys
 * a table lists for them. Those settings are read on each call, and null travels through to the
 * caller when there is no leaf size or no table entry.
 */
import { ownValue } from '@/lib/records/own-value';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { ProfessionalKey } from '@/lib/settings/professional-defaults';
import { roundTo } from '@/lib/records/rounding';
import { calcHojas4600Horizontal, calcHojas4600Vertical } from '../cuts/series-4600-cuts';
import { calcCortesPorProducto } from '../cuts/series-cuts';
import { getHojaMedidasPorProducto } from '../cuts/series-leaf-sizes';
import type { GridSystem1400, LineId, ProductId } from '../types';

/**
 * Also carries the size of a bare leaf, before the frame is deducted.
 */
export interface RecercadoSize {
  ancho: number;
  alto: number;
}

/** The inside of the frame that is set into each leaf, or null for a product that takes none. */
export function calcMedidasRecercadoPorProducto(
  product: ProductId,
  width: number,
  height: number,
  leaves: number,
  line?: LineId,
): RecercadoSize | null {
  // Has to come before the tables: the line alone decides here and the product isn't looked at.
  // The same window passed without its line falls through to them and can end as null.
  if (line === 'serie_4600') {
    const frame = getProfessionalValue('s4600.recercado');
    return inside(calcHojas4600Horizontal(width, leaves), calcHojas4600Vertical(height), frame, frame);
  }
  const leaf = leafSize(product, width, height, leaves);
  if (!leaf) return null;
  // The whole leaf counts as the inside here. This product has no entry in the table below, so
  // without the early return it would give null.
  if (product === 'fijo_tubular_3500') return leaf;
  const keys = ownValue(RECERCADO, product);
  return keys ? inside(leaf.ancho, leaf.alto, getProfessionalValue(keys[0]), getProfessionalValue(keys[1])) : null;
}

/** What the drawing of a leaf takes the border of that frame and the faces of its muntins for, in centimetres. */
export const drawnRecercado = (system: GridSystem1400 | null): { border: number; muntin: number } =>
  system === 'barrotillo_recercado' ? { border: 3, muntin: 3 } : { border: 0, muntin: 2 };

/**
 * Each amount is subtracted once for its whole direction, not once per side.
 */
const inside = (width: number, height: number, across: number, along: number): RecercadoSize => ({
  ancho: roundTo(width - across, 2),
  alto: roundTo(height - along, 2),
});

function leafSize(product: ProductId, width: number, height: number, leaves: number): RecercadoSize | null {
  const labels = ownValue(MEASURED_BY_CUTS, product);
  if (!labels) {
    const leaf = getHojaMedidasPorProducto(product, width, height, leaves);
    return leaf && { ancho: leaf.anchoHoja, alto: leaf.altoHoja };
  }
  const cuts = calcCortesPorProducto(product, width, height, leaves);
  // The label has to equal the cut's name exactly, and the first match counts. A label that no cut
  // carries measures 0 and doesn't make the leaf null.
  const measureOf = (label: string) => cuts.find(({ perfil }) => perfil === label)?.medida ?? 0;
  return { ancho: measureOf(labels[0]), alto: measureOf(labels[1]) };
}

/** What the frame takes from the width and from the height of a leaf. */
const RECERCADO: Partial<Record<ProductId, readonly [ProfessionalKey, ProfessionalKey]>> = {
  ventana_abatible_1400: ['s1400.v_recercado', 's1400.v_recercado'],
  ventana_2hojas_1400: ['s1400.v_recercado', 's1400.v_recercado'],
  proyectante_1400: ['s1400.v_recercado', 's1400.v_recercado'],
  puerta_1hoja_1400: ['s1400.p_recercado', 's1400.p_recercado'],
  puerta_2hojas_1400: ['s1400.p_recercado', 's1400.p_recercado'],
  puerta_monumental_1400: ['s1400.pm_recercado_h', 's1400.pm_recercado_v'],
  ventana_1hoja_4000: ['s4000.recercado_ventana', 's4000.recercado_ventana'],
  ventana_2hojas_4000: ['s4000.recercado_ventana', 's4000.recercado_ventana'],
  puerta_1hoja_4000: ['s4000.recercado_puerta', 's4000.recercado_puerta'],
  puerta_2hojas_4000: ['s4000.recercado_puerta', 's4000.recercado_puerta'],
  puerta_oscilobatiente_4000: ['s4000.recercado_puerta', 's4000.recercado_puerta'],
  corrediza_8500: ['s8500.recercado', 's8500.recercado'],
  corrediza_serie80: ['s80.recercado', 's80.recercado'],
  corrediza_3500: ['s3500.recercado_h', 's3500.recercado_v'],
  puerta_1hoja_serie50: ['s50.recercado_h', 's50.recercado_v'],
  puerta_2hojas_serie50: ['s50.recercado_h', 's50.recercado_v'],
};

/** Products whose leaf is measured by two of its own cuts. */
const MEASURED_BY_CUTS: Partial<Record<ProductId, readonly [width: string, height: string]>> = {
  corrediza_3500: ['Hoja de Ruedas', 'Hoja Lateral'],
  puerta_1hoja_serie50: ['Zoclo Lujo', 'Cerco Lujo'],
  puerta_2hojas_serie50: ['Zoclo Lujo', 'Cerco Lujo'],
};
