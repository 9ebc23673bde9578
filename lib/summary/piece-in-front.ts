import { calculateCurrentPiece } from '@/lib/engine/current-piece';
import type { PieceCalculation } from '@/lib/engine/piece-types';
import { NO_LINE, type QuotedLines } from '@/lib/engine/quoted-lines';
import type { HardwareLine } from '@/lib/engine/types';
import { optionsOfPiece, withPieceInFront } from '@/lib/quote/edit-piece';
import { isTypedAlike } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey } from '@/lib/quote/hardware-configuration';
import { soldFormOf } from '@/lib/quote/sold-form';
import type { QuoteState, SavedPieceData } from '@/lib/quote/types';
import { sameJson } from '@/lib/records/same-json';
import type { AppSettings } from '@/lib/settings/types';
import { buildCurrentPieceData, currentPieceId } from './current-piece-data';
import { hardwareOfPiece } from './piece-hardware';

/** What today's settings and lines make of a piece. */
export interface PieceContext {
  settings: AppSettings;
  lines: QuotedLines;
  /** ISO 8601, for the snapshot of a custom line. */
  capturedAt: string;
}

interface PieceInFront {
  /** As it would be if the user had changed nothing. */
  calculatedHardware: HardwareLine[];
  pieceHardware: HardwareLine[];
  /** As it would be if the piece were quoted now. */
  hardwareOfToday: HardwareLine[];
  calculation: PieceCalculation;
  currentPieceData: SavedPieceData;
}

/**
 * The piece that the quotation has in front, calculated for one unit. What a client bought keeps its price and its hardware
 * as long as it would cost the same today as it was sold: who tries a muntin and takes it away again changes no price.
 */
export function calculatePieceInFront(state: QuoteState, context: PieceContext): PieceInFront {
  const { calculated, own, asSold, ofToday } = hardwareOfPiece(state, context);
  const withHardware = (pieceHardware: HardwareLine[], ofSale: Partial<SavedPieceData> = {}): PieceInFront => {
    const calculation = calculateUnit(state, pieceHardware, context);
    return {
      calculatedHardware: calculated,
      pieceHardware,
      hardwareOfToday: calculation.customBundle ? calculation.customHardware : ofToday,
      calculation,
      currentPieceData: { ...buildCurrentPieceData(state, calculation, pieceHardware), ...ofSale },
    };
  };
  const sold = soldFormOf(state.activePieceBefore);
  if (!sold) return withHardware(ofToday);
  const { savedPrice, isNewCopy, precioConIva } = sold;
  const ofSale = { savedPrice, isNewCopy, ...(savedPrice !== null && { precioConIva }) };
  const isKept = savedPrice !== undefined;
  if (isKept && isUntouched(state, sold)) return withHardware(asSold, ofSale);

  const before = calculatePieceInFront(withPieceInFront(state, sold), context);
  // Its line may be gone, or still being read.
  const soldAs = before.calculation.customError === null ? { ...before.currentPieceData, isNewCopy } : sold;
  const again = withHardware(before.pieceHardware, { ...ofSale, soldAs });
  const isSoldAgain = isKept && isTypedAlike(own, before.pieceHardware) && isWorthTheSame(again, before);
  return isSoldAgain ? again : withHardware(ofToday, { soldAs });
}

function calculateUnit(state: QuoteState, hardware: HardwareLine[], { settings, lines, capturedAt }: PieceContext) {
  const line = lines[state.customLineId ?? ''] ?? NO_LINE;
  return calculateCurrentPiece({ state, settings, hardware, pieceId: currentPieceId(state), capturedAt, ...line });
}

/** Known without a calculation: most pieces of a reopened quotation are never opened. */
const isUntouched = (state: QuoteState, sold: SavedPieceData): boolean =>
  sameJson({ ...state, ...optionsOfPiece(sold, state), herrajesEditados: sold.herrajes }, state) &&
  // Its list may still be that of another opening, which takes the same hardware.
  state.herrajesEditadosScope === hardwareConfigurationKey(state);

/** Another product of the same price takes other hardware. A piece without a calculation costs nothing. */
const isWorthTheSame = (one: PieceInFront, other: PieceInFront): boolean =>
  [one, other].every(({ calculation }) => calculation.customError === null) &&
  one.calculation.precioRecomendado === other.calculation.precioRecomendado &&
  sameJson(one.calculatedHardware, other.calculatedHardware) &&
  sameJson(one.calculation.customHardware, other.calculation.customHardware);
