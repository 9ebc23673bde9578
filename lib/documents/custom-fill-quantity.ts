import type { CustomFillPiece } from '@/lib/custom-lines/piece-types';
import { roundTo } from '@/lib/engine/rounding';
import { clampEqualPieces } from '@/lib/quote/equal-pieces';
import type { QuotePiece } from '@/lib/quote/types';

/** For all units of the piece: its bundle was calculated for a number of its own, as a rule for one. */
export const customFillQuantity = (
  { customLineBundle, cantidad }: QuotePiece,
  { physicalQuantity }: CustomFillPiece,
): number => roundTo((physicalQuantity * clampEqualPieces(cantidad)) / Math.max(1, customLineBundle?.units ?? 1), 2);
