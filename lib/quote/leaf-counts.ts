import type { LineId, ProductId } from '@/lib/engine/types';

const LEAF_CHOICE: readonly ProductId[] = [
  'ventana_corrediza',
  'corrediza_3500',
  'corrediza_8500',
  'corrediza_serie80',
];

const ONE_LEAF: readonly ProductId[] = [
  'ventana_abatible_1400',
  'fijo_tubular_3500',
  'proyectante_1400',
  'puerta_1hoja_1400',
  'puerta_monumental_1400',
  'ventana_1hoja_4000',
  'puerta_1hoja_4000',
  'puerta_oscilobatiente_4000',
  'puerta_1hoja_serie50',
];

/** Whether the user chooses the number of leaves; else the product has its own. */
export const needsSheetSelection = (product: ProductId): boolean => LEAF_CHOICE.includes(product);

export const isSingleSheet = (product: ProductId): boolean => ONE_LEAF.includes(product);

/** The leaves of a product without that choice. */
export const fixedLeafCount = (product: ProductId): number => (isSingleSheet(product) ? 1 : 2);

/** Nobody makes these windows with five leaves. */
const OFFERED_COUNTS: Partial<Record<LineId, readonly number[]>> = {
  serie_4600: [2, 3, 4, 6],
  serie_8500: [2, 3, 4, 6],
  serie_3500: [2, 3, 4],
  serie_80: [2, 3, 4],
  linea_nacional: [2, 3, 4],
};

export const getAvailableSheets = (line: LineId): readonly number[] => OFFERED_COUNTS[line] ?? [2, 3];
