import { calculateCurrentPiece, defaultPieceHardware } from '@/lib/engine/current-piece';
import { NO_LINE, type QuotedLines } from '@/lib/engine/quoted-lines';
import type { QuoteState } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { buildCurrentPieceData, currentPieceId } from './current-piece-data';
import { keptPriceOf } from './kept-price';
import { hardwareOfPiece } from './piece-hardware';

/** What today's settings and lines make of a piece. */
export interface PieceContext {
  settings: AppSettings;
  lines: QuotedLines;
  /** ISO 8601, for the snapshot of a custom line. */
  capturedAt: string;
}

/** The piece that the quotation has in front, calculated for one unit. */
export function calculatePieceInFront(state: QuoteState, { settings, lines, capturedAt }: PieceContext) {
  const line = lines[state.customLineId ?? ''] ?? NO_LINE;
  const calculatedHardware = defaultPieceHardware(state, settings, line.earlierLine);
  const { pieceHardware, hardwareOfToday } = hardwareOfPiece(state, calculatedHardware, settings);
  const pieceId = currentPieceId(state);
  const calculation = calculateCurrentPiece({ state, settings, hardware: pieceHardware, pieceId, capturedAt, ...line });
  return {
    /** As it would be if the user had changed nothing. */
    calculatedHardware,
    pieceHardware,
    /** As it would be if the piece were quoted now. */
    hardwareOfToday: calculation.customBundle ? calculation.customHardware : hardwareOfToday,
    calculation,
    currentPieceData: { ...buildCurrentPieceData(state, calculation, pieceHardware), ...keptPriceOf(state) },
  };
}
