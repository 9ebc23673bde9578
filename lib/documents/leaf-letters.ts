import type { BathConfig, LineId, ProductId, TwoLeafConfig } from '@/lib/engine/types';
import { isHingedWindow } from '@/lib/quote/hinged-window';
import { ownValue } from '@/lib/records/own-value';

/** Fixed, sliding, hinged, tilt-and-turn, projecting. */
export type LeafLetter = 'F' | 'C' | 'A' | 'O' | 'R';

/** The first that knows a product says how all its leaves move. */
const PRODUCT_LETTERS: readonly [LeafLetter, (product: string) => boolean][] = [
  ['F', (product) => product === 'ventana_fija' || product.includes('fijo_tubular')],
  ['O', (product) => product.includes('oscilobatiente')],
  ['R', (product) => product === 'proyectante_1400'],
  ['A', (product) => isHingedWindow(product) || product.startsWith('puerta_')],
];

/** Sliding windows by their leaf count; those without an entry have only sliding leaves. */
const NATIONAL_PATTERNS: Record<string, LeafLetter[]> = {
  2: ['F', 'C'],
  3: ['C', 'F', 'C'],
  4: ['F', 'C', 'C', 'F'],
  6: ['F', 'C', 'C', 'C', 'C', 'F'],
};
const LINE_PATTERNS: Record<string, Record<string, LeafLetter[]>> = {
  serie_3500: { 1: ['F'], 3: ['C', 'F', 'C'] },
  serie_4600: {},
  serie_1400: {},
  serie_4000: {},
  serie_8500: {},
  serie_50: {},
  serie_80: {},
};

/** How each leaf moves, from the left. */
export function getLeafLabels(
  product: ProductId,
  line: LineId,
  leafCount: number,
  bathConfig?: BathConfig,
  twoLeafConfig?: TwoLeafConfig,
): LeafLetter[] {
  const every = (letter: LeafLetter) => Array.from({ length: leafCount }, () => letter);
  const common = PRODUCT_LETTERS.find(([, knows]) => knows(product));
  if (common) return every(common[0]);
  if (product === 'cancel_bano') return bathConfig === 'corredizo_corredizo' ? ['C', 'C'] : ['F', 'C'];
  const patterns = ownValue(LINE_PATTERNS, line);
  if (!patterns && leafCount === 2 && twoLeafConfig === 'dos_corredizas') return ['C', 'C'];
  return [...(ownValue(patterns ?? NATIONAL_PATTERNS, String(leafCount)) ?? every('C'))];
}
