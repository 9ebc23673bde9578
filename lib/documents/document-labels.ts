import { SUMMARY_COLOR_LABELS, SUMMARY_GRID_SYSTEM_LABELS } from '@/lib/quote/labels';
import { ownValue } from '@/lib/records/own-value';

/** Names by product, as papers write them; some are longer than on the screens. */
export const DOCUMENT_PRODUCT_LABELS: Record<string, string> = {
  ventana_corrediza: 'Ventana Corrediza',
  cancel_corredizo: 'Cancel Corredizo',
  cancel_bano: 'Cancel de Baño',
  puerta_abatible: 'Puerta Abatible Ligera',
  ventana_fija: 'Ventana Fija',
  diseno_compuesto: 'Diseno Compuesto',
  ventana_abatible_1400: 'Ventana Abatible 1 Hoja',
  ventana_2hojas_1400: 'Ventana Abatible 2 Hojas',
  proyectante_1400: 'Ventana Proyectante/Pivotante',
  puerta_1hoja_1400: 'Puerta 1 Hoja',
  puerta_2hojas_1400: 'Puerta 2 Hojas',
  puerta_monumental_1400: 'Puerta Monumental',
  corrediza_3500: 'Corrediza',
  fijo_tubular_3500: 'Fijo Tubular',
  ventana_1hoja_4000: 'Ventana 1 Hoja',
  ventana_2hojas_4000: 'Ventana 2 Hojas',
  puerta_1hoja_4000: 'Puerta 1 Hoja',
  puerta_2hojas_4000: 'Puerta 2 Hojas Interior',
  puerta_oscilobatiente_4000: 'Puerta Oscilobatiente Reforzada',
  corrediza_8500: 'Corrediza',
  puerta_1hoja_serie50: 'Puerta 1 Hoja',
  puerta_2hojas_serie50: 'Puerta 2 Hojas',
  corrediza_serie80: 'Corrediza Premium',
  corrediza_4600: 'Corrediza',
  // Of the earlier form, whose pieces don't carry the name of their line.
  custom_line: 'Pieza personalizada',
};

export const DOCUMENT_LINE_LABELS: Record<string, string> = {
  linea_nacional: 'Linea Nacional',
  serie_4600: 'Serie 4600',
  serie_1400: 'Serie 1400',
  serie_3500: 'Serie 3500',
  serie_4000: 'Serie 4000',
  serie_8500: 'Serie 8500',
  serie_50: 'Serie 50',
  serie_80: 'Serie 80 Premium',
  linea_personalizada: 'Línea Personalizada',
};

/** Finishes and grid systems have one name on screens and papers. */
export const DOCUMENT_COLOR_LABELS = SUMMARY_COLOR_LABELS;
export const DOCUMENT_GRID_SYSTEM_LABELS: Record<string, string> = SUMMARY_GRID_SYSTEM_LABELS;

export const DOCUMENT_FILL_LABELS: Record<string, string> = {
  plastico: 'Plástico',
  vidrio: 'Vidrio',
  duela_sencilla: 'Duela sencilla',
  duela_doble_vista: 'Duela doble vista',
};

/** What a table doesn't know is printed as it is stored: a finish that the workshop added shows its id. */
export const labelOf = (labels: Record<string, string>, id: string): string => ownValue(labels, id) ?? id;
