import { isPlankPanel } from '@/lib/custom-lines/piece/bundle';
import type { CustomFillPiece } from '@/lib/custom-lines/piece-types';
import { roundTo } from '@/lib/records/rounding';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { QuotePiece } from '@/lib/quote/types';

/** What a custom line defines as its fills, for all units of the piece. Planks have lists of their own in the papers. */
export function customFillsOf({ customLineBundle: bundle, cantidad }: QuotePiece): CustomFillPiece[] {
  if (!bundle) return [];
  // The bundle was calculated for a number of units of its own, as a rule for one.
  const ofAllUnits = (quantity: number) =>
    roundTo((quantity * clampEqualPieces(cantidad)) / Math.max(1, bundle.units), 2);
  return bundle.fills
    .filter((fill) => !isPlankPanel(fill))
    .map((fill) => ({ ...fill, physicalQuantity: ofAllUnits(fill.physicalQuantity) }));
}
