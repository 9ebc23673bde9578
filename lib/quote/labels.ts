/*
 * Turns the ids that pieces store into names to show. The label functions look an id up in one of
 * the tables through labelOf, which falls back to another text and passes the result through
 * uiText. The name of a workshop's own line skips both. The exported tables hold the plain texts,
 * so reading them directly leaves uiText out.
 */
import type { BathConfig, GridSystem1400, ProductId } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { ownValue } from '@/lib/records/own-value';
import { DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import type { QuotePiece } from './types';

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

/** Names by the ids that pieces store; those of older pieces too. */
export const SUMMARY_PRODUCT_LABELS: Record<string, string> = {
  ...QUOTE_PRODUCT_LABELS,
  cancel_corredizo: 'Cancel Corredizo',
  diseno_compuesto: 'Diseño Compuesto',
};

/**
 * Keyed by plain strings, so the compiler doesn't ask for an entry when a line is added; lineLabel
 * then shows the id.
 */
export const SUMMARY_LINE_LABELS: Record<string, string> = {
  linea_nacional: 'Línea Nacional',
  serie_4600: 'Serie 4600',
  linea_personalizada: 'Línea Personalizada',
  serie_1400: 'Serie 1400',
  serie_3500: 'Serie 3500',
  serie_4000: 'Serie 4000',
  serie_8500: 'Serie 8500',
  serie_50: 'Serie 50',
  serie_80: 'Serie 80 Premium',
};

/**
 * Keyed by the type, so a new bath configuration doesn't compile until it has a label here.
 */
export const SUMMARY_BATH_LABELS: Record<BathConfig, string> = {
  fijo_corredizo: 'Fijo + Corredizo',
  corredizo_corredizo: 'Corredizo + Corredizo',
};

export const SUMMARY_GRID_SYSTEM_LABELS: Record<GridSystem1400, string> = {
  barrotillo_recercado: 'Barrotillos y recercados',
  pilastra_ventana: 'Pilastra ventana',
  pilastra_puerta: 'Pilastra puerta',
  pilastra_monumental: 'Pilastra Monumental',
};

/**
 * Built once, when the module loads, from the default finishes only. If two shared an id, the
 * later name would win.
 */
export const SUMMARY_COLOR_LABELS: Record<string, string> = Object.fromEntries(
  DEFAULT_ALUMINUM_FINISHES.map(({ id, name }) => [id, name]),
);

/** Pieces of the workshop's own lines go by the name of their line. */
export const productLabel = ({
  producto,
  customLineSnapshot: own,
}: Pick<QuotePiece, 'producto' | 'customLineSnapshot'>): string =>
  own?.definition.name || labelOf(SUMMARY_PRODUCT_LABELS, producto, 'Pieza');

/** A finish that the workshop added shows its id. */
export const finishLabel = (id: string): string => labelOf(SUMMARY_COLOR_LABELS, id);

export const lineLabel = (id: string): string => labelOf(SUMMARY_LINE_LABELS, id);

/**
 * Without a third argument an unknown id stands for itself: 'serie_99' stays 'serie_99', while an
 * unknown product becomes 'Pieza'.
 */
function labelOf(labels: Record<string, string>, id: string, otherwise = id): string {
  // Only a null or undefined label gives way to the fallback, which goes through uiText as well.
  const label = ownValue(labels, id) ?? otherwise;
  return uiText(label);
}
