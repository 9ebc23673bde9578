import { clamp } from '@/lib/records/clamp';

/** How many equal pieces one line of a quotation may hold. */
export const MIN_EQUAL_PIECES = 1;
export const MAX_EQUAL_PIECES = 1000;

/** Whatever was typed or stored, as a whole number of pieces that can be made. */
export function clampEqualPieces(value: unknown, most = MAX_EQUAL_PIECES): number {
  if (typeof value !== 'number' || !Number.isFinite(value)) return MIN_EQUAL_PIECES;
  return clamp(Math.floor(value), MIN_EQUAL_PIECES, most);
}
