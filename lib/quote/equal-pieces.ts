/** How many equal pieces one line of a quotation may hold. */
export const MIN_EQUAL_PIECES = 1;
export const MAX_EQUAL_PIECES = 1000;

/** Whatever was typed or stored, as a whole number of pieces that can be made. */
export function clampEqualPieces(value: unknown): number {
  if (typeof value !== 'number' || !Number.isFinite(value)) return MIN_EQUAL_PIECES;
  return Math.min(MAX_EQUAL_PIECES, Math.max(MIN_EQUAL_PIECES, Math.floor(value)));
}
