import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { calcCostoTotal } from '@/lib/engine/final-price';
import { calcCostoHerrajes } from '@/lib/engine/hardware-cost';
import type { HardwareLine } from '@/lib/engine/types';
import { optionsOfPiece } from '@/lib/quote/edit-piece';
import type { QuoteState, SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { isSamePiece } from './same-piece';
import type { PricedLine } from './types';

/**
 * What the piece in front was sold for, as long as its choices and its hardware are those that it was opened with: who
 * goes through a saved quotation to add a note changes no price. A changed one says how it was sold.
 */
export function keptPriceOf(
  state: QuoteState,
): Pick<SavedPieceData, 'savedPrice' | 'isNewCopy' | 'hasSharedCosts' | 'soldAs'> {
  const before = state.activePieceBefore;
  if (!before) return {};
  if (!isAsSold(state)) {
    const soldAs = isSold(before) ? before : before.soldAs;
    return soldAs ? { soldAs } : {};
  }
  const { savedPrice, isNewCopy, hasSharedCosts } = before;
  return {
    ...(savedPrice !== undefined && { savedPrice }),
    ...(isNewCopy && { isNewCopy }),
    ...(hasSharedCosts && { hasSharedCosts }),
  };
}

/** Whether a client bought the piece as it is. */
export const isSold = ({ savedPrice, isNewCopy }: SavedPieceData): boolean => savedPrice !== undefined && !isNewCopy;

/** Whether the piece in front comes from the history, and nobody has changed it since. */
export function isAsSold(state: QuoteState): boolean {
  const before = state.activePieceBefore;
  return (
    before !== null &&
    (before.savedPrice !== undefined || before.hasSharedCosts === true) &&
    isSamePiece(
      { choices: optionsOfPiece(before, state), hardware: before.herrajes },
      { choices: state, hardware: state.herrajesEditados },
    )
  );
}

/** The line of the piece in front, whose price of today counts the hardware that it would get now. */
export function withHardwareOfToday(
  line: PricedLine,
  { currentPieceData, hardwareOfToday }: { currentPieceData: SavedPieceData; hardwareOfToday: HardwareLine[] },
  { porcentajeUtilidad }: Pick<AppSettings, 'porcentajeUtilidad'>,
): PricedLine {
  const more = calcCostoHerrajes(hardwareOfToday) - calcCostoHerrajes(currentPieceData.herrajes);
  const moreOfLine = more * clampEqualPieces(line.pieza.cantidad);
  const { precioRecomendado } = calcCostoTotal(line.costoTotal, 0, moreOfLine, porcentajeUtilidad);
  return { ...line, priceOfToday: precioRecomendado };
}

/** Whether a line keeps a price that isn't today's. Units that were added in the history may have moved it by a cent each. */
export function isOldPrice({ pieza, precioRecomendado, priceOfToday }: PricedLine): boolean {
  const cents = Math.round(Math.abs(priceOfToday - precioRecomendado) * 100);
  return cents > clampEqualPieces(pieza.cantidad);
}
