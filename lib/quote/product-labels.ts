import type { ProductId } from '@/lib/engine/types';

/** Short names: the series share them, so the line stands beside them where it matters. */
export const QUOTE_PRODUCT_LABELS: Record<ProductId, string> = {
  ventana_corrediza: 'Ventana Corrediza',
  cancel_bano: 'Cancel de Baño',
  puerta_abatible: 'Puerta Abatible Ligera',
  ventana_fija: 'Ventana Fija',
  ventana_abatible_1400: 'Ventana 1 Hoja',
  ventana_2hojas_1400: 'Ventana 2 Hojas',
  proyectante_1400: 'Proyectante',
  puerta_1hoja_1400: 'Puerta 1 Hoja',
  puerta_2hojas_1400: 'Puerta 2 Hojas',
  puerta_monumental_1400: 'Puerta Monumental',
  corrediza_3500: 'Corrediza',
  fijo_tubular_3500: 'Fijo Tubular',
  ventana_1hoja_4000: 'Ventana 1 Hoja',
  ventana_2hojas_4000: 'Ventana 2 Hojas',
  puerta_1hoja_4000: 'Puerta 1 Hoja',
  puerta_2hojas_4000: 'Puerta 2 Hojas',
  puerta_oscilobatiente_4000: 'Puerta Oscilobatiente',
  corrediza_8500: 'Corrediza Pesada',
  puerta_1hoja_serie50: 'Puerta 1 Hoja',
  puerta_2hojas_serie50: 'Puerta 2 Hojas',
  corrediza_serie80: 'Corrediza Premium',
  custom_line: 'Línea Personalizada',
};
