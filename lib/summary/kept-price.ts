import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { PieceCalculation } from '@/lib/engine/piece-types';
import type { HardwareLine } from '@/lib/engine/types';
import { optionsOfPiece } from '@/lib/quote/edit-piece';
import { sanitizeHardwarePreferences } from '@/lib/quote/edited-hardware';
import { hangsAlike } from '@/lib/quote/hung-accessories';
import type { QuoteState, SavedPieceData } from '@/lib/quote/types';
import { sameJson } from '@/lib/records/same-json';
import type { PricedLine } from './types';

/**
 * What the piece in front was sold for, as long as its choices and its hardware are those that it was opened with: who
 * goes through a saved quotation to add a note changes no price.
 */
export function keptPriceOf(
  state: QuoteState,
  hardware: HardwareLine[],
  { customBundle }: Pick<PieceCalculation, 'customBundle'>,
): Pick<SavedPieceData, 'savedPrice' | 'isNewCopy'> {
  const before = state.activePieceBefore;
  if (before?.savedPrice === undefined || !hasSameChoices(before, state)) return {};
  // A line of the workshop's own brings its hardware at the prices of the day: there is nothing to choose.
  if (!customBundle && !isSameHardware(before.herrajes, hardware)) return {};
  const { savedPrice, isNewCopy } = before;
  return { savedPrice, ...(isNewCopy && { isNewCopy }) };
}

/**
 * Whether a line keeps a price that isn't today's. Units that were added in the history at the price of the first ones may
 * have moved it by a cent each, which nobody would ask for.
 */
export function isOldPrice({ pieza, precioRecomendado, priceOfToday }: PricedLine): boolean {
  const cents = Math.round(Math.abs(priceOfToday - precioRecomendado) * 100);
  return cents > clampEqualPieces(pieza.cantidad);
}

function hasSameChoices(before: SavedPieceData, state: QuoteState): boolean {
  const { doorAccessories, customProfileFinishSelections: finishes, ...choices } = optionsOfPiece(before, state);
  return (
    hangsAlike(doorAccessories, state.doorAccessories) &&
    hasSameFinishes(finishes, state.customProfileFinishSelections) &&
    (Object.keys(choices) as (keyof typeof choices)[]).every((field) => sameJson(choices[field], state[field]))
  );
}

/**
 * Of the profiles that both name. One more may be new in the workshop's line, or the muntin of a grid that was only tapped:
 * they follow the piece's own finish.
 */
const hasSameFinishes = (one: Record<string, string>, other: Record<string, string>): boolean =>
  sameJson({ ...one, ...other }, { ...other, ...one });

/** The editor's list says in full what a calculated one leaves out. */
const isSameHardware = (one: HardwareLine[], other: HardwareLine[]): boolean =>
  sameJson(sanitizeHardwarePreferences(one), sanitizeHardwarePreferences(other));
