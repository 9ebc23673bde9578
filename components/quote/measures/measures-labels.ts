/*
 * Turns line and product identifiers into the names shown in the measures steps. Both tables are
 * partial, and an identifier without an entry is returned as it is, so a missing name shows up on
 * screen instead of failing.
 */
import type { LineId, ProductId, ProfileInches } from '@/lib/engine/types';

/** Names of makers and series are the same in every language. */
const LINE_LABELS: Partial<Record<LineId, string>> = {
  serie_4600: 'Serie 4600',
  serie_3500: 'Serie 3500',
  serie_1400: 'Serie 1400',
  serie_4000: 'Serie 4000',
  serie_8500: 'Serie 8500',
  serie_50: 'Serie 50 (Zodedivu)',
  serie_80: 'Serie 80 Premium (Zodedivu)',
};

/**
 * Only 'linea_nacional' has the inches in its name, so it is answered before the table is read:
 * '2_pulgadas' gives Línea Nacional 2", any other value gives 3". For the other lines inches has
 * no effect.
 */
export function getLineLabel(line: LineId, inches: ProfileInches): string {
  if (line === 'linea_nacional') return `Línea Nacional ${inches === '2_pulgadas' ? 2 : 3}"`;
  return LINE_LABELS[line] ?? line;
}

/** The line stands beside the product here, so the names are shorter than those of the summary. */
const PRODUCT_LABELS: Partial<Record<ProductId, string>> = {
  ventana_corrediza: 'Ventana corrediza',
  corrediza_3500: 'Corrediza',
  fijo_tubular_3500: 'Fijo Tubular',
  ventana_abatible_1400: 'Ventana 1 hoja',
  ventana_2hojas_1400: 'Ventana 2 hojas',
  proyectante_1400: 'Proyectante',
  puerta_1hoja_1400: 'Puerta 1 hoja',
  puerta_2hojas_1400: 'Puerta 2 hojas',
  puerta_monumental_1400: 'Monumental',
  ventana_1hoja_4000: 'Ventana 1 hoja',
  ventana_2hojas_4000: 'Ventana 2 hojas',
  puerta_1hoja_4000: 'Puerta 1 hoja',
  puerta_2hojas_4000: 'Puerta 2 hojas',
  puerta_oscilobatiente_4000: 'Oscilobatiente',
  corrediza_8500: 'Corrediza pesada',
  puerta_1hoja_serie50: 'Puerta 1 hoja',
  puerta_2hojas_serie50: 'Puerta 2 hojas',
  corrediza_serie80: 'Corrediza premium',
};

/**
 * Different products may share a name, as 'puerta_1hoja_1400' and 'puerta_1hoja_4000' do, so a
 * label can't serve as a key or be turned back into a product.
 */
export const getProductLabel = (product: ProductId): string => PRODUCT_LABELS[product] ?? product;
