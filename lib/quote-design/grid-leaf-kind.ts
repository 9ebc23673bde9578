/*
 * Judges a leaf by its product first and by its line only afterwards; linea_nacional alone asks
 * the engine's leaf roles, and any line not named here gives null.
 */
import { isFixedLeaf, leavesOfEachKind } from '@/lib/engine/cuts/leaf-roles';
import type { QuoteState } from '@/lib/quote/types';

/** "F" stands fixed, "C" slides. */
export type GridLeafKind = 'F' | 'C';

const SLIDING_LINES: readonly string[] = ['serie_4600', 'serie_8500', 'serie_80'];

/** How the grid step names a leaf; nothing for leaves that swing. */
export function gridLeafKind(
  { producto, linea, dosHojasConfig }: Pick<QuoteState, 'producto' | 'linea' | 'dosHojasConfig'>,
  leafIndex: number,
  leaves: number,
): GridLeafKind | null {
  if (producto === 'puerta_abatible') return null;
  if (producto === 'fijo_tubular_3500') return 'F';
  if (SLIDING_LINES.includes(linea)) return 'C';
  // Of three leaves the middle one is fixed: indices 0, 1 and 2 give C, F, C.
  if (linea === 'serie_3500') return leaves === 3 && leafIndex === 1 ? 'F' : 'C';
  if (linea !== 'linea_nacional' || leavesOfEachKind(leaves, dosHojasConfig).sliding === 0) return null;
  return isFixedLeaf(leafIndex, leaves, dosHojasConfig) ? 'F' : 'C';
}
