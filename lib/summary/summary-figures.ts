import { calculateCurrentPiece, defaultPieceHardware } from '@/lib/engine/current-piece';
import { isSwingDoorProduct, manualDoorAccessoryBars } from '@/lib/engine/door-accessories';
import { profileOptimizationInsights } from '@/lib/engine/bars/piece-insights';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import type { HardwareLine } from '@/lib/engine/types';
import { piecesInOrder } from '@/lib/quote/pieces';
import { concernsPieces } from '@/lib/quote/quotation-fields';
import type { CommercialTerms, QuoteState, SavedPieceData } from '@/lib/quote/types';
import { rememberLast } from '@/lib/records/remember-last';
import type { AppSettings } from '@/lib/settings/types';
import { linePriceById, termsOfQuotation, totalsOfQuotation } from './commercial-terms';
import { buildCurrentPieceData, currentPieceId } from './current-piece-data';
import { keptPriceOf } from './kept-price';
import { withOwnCosts } from './older-piece';
import { pieceFigures } from './piece-figures';
import { hardwareOfPiece } from './piece-hardware';
import { rollUpPieces } from './roll-up';

interface SummaryInput extends LoadedCustomLine {
  state: QuoteState;
  settings: AppSettings;
}

/** Gives all figures of the summary. What a typed character doesn't touch, as cuts and bars, is not calculated again. */
export function createSummaryFigures(now: () => Date) {
  const termsOf = rememberLast(
    (
      terms: QuoteState['terms'],
      quoteEditing: QuoteState['quoteEditing'],
      ivaActivo: boolean,
      settings: AppSettings,
    ): CommercialTerms => termsOfQuotation({ terms, quoteEditing, ivaActivo }, settings),
  );
  const calculatedHardwareOf = rememberLast(defaultPieceHardware);
  // Of the quotation only what it reads: a list made anew for each typed character would have the piece calculated anew.
  const hardwareOf = rememberLast(
    (
      piece: QuoteState,
      herrajesEditados: HardwareLine[],
      herrajesEditadosScope: string | null,
      calculated: HardwareLine[],
      settings: AppSettings,
    ) => hardwareOfPiece({ ...piece, herrajesEditados, herrajesEditadosScope }, calculated, settings),
  );
  const stateOfPieces = keepWhilePiecesAreSame();
  const savedPiecesOf = rememberLast((savedPieces: SavedPieceData[], settings: AppSettings) =>
    savedPieces.map((unit) => withOwnCosts(unit, settings)),
  );
  const piecesOf = rememberLast(
    (
      state: QuoteState,
      settings: AppSettings,
      hardware: HardwareLine[],
      customLine: LoadedCustomLine['customLine'],
      earlierLine: LoadedCustomLine['earlierLine'],
    ) => {
      const pieceId = currentPieceId(state);
      const calculation = calculateCurrentPiece({
        state,
        settings,
        hardware,
        pieceId,
        customLine,
        earlierLine,
        capturedAt: now().toISOString(),
      });
      const currentPieceData = {
        ...buildCurrentPieceData(state, calculation, hardware),
        ...keptPriceOf(state, hardware, calculation),
      };
      const savedPieces = savedPiecesOf(state.savedPieces, settings);
      const logicalPieces = piecesInOrder({ ...state, savedPieces }, currentPieceData);
      const rollUp = rollUpPieces(logicalPieces, state.colorAluminio, settings);
      return {
        ...pieceFigures(rollUp.rolledUpPieces, pieceId),
        calculation,
        /** The bars of the current piece, a row for each profile, and the whole ones of a door's accessories. */
        optimizationRows: profileOptimizationInsights(calculation, state, settings),
        accessoryBars: isSwingDoorProduct(state.producto) ? manualDoorAccessoryBars(state.doorAccessories) : [],
        currentPieceData,
        /** In quotation order, calculated for one unit. */
        logicalPieces,
        rollUp,
      };
    },
  );

  return ({ state, settings, customLine, earlierLine }: SummaryInput) => {
    const piecesState = stateOfPieces(state);
    const calculatedHardware = calculatedHardwareOf(piecesState, settings, earlierLine);
    const { herrajesEditados, herrajesEditadosScope } = state;
    const pieceHardware = hardwareOf(
      piecesState,
      herrajesEditados,
      herrajesEditadosScope,
      calculatedHardware,
      settings,
    );
    const pieces = piecesOf(piecesState, settings, pieceHardware, customLine, earlierLine);
    const { rolledUpPieces } = pieces.rollUp;
    const terms = termsOf(state.terms, state.quoteEditing, state.ivaActivo, settings);
    return {
      ...pieces,
      /** As it would be if the user had changed nothing. */
      calculatedHardware,
      pieceHardware,
      terms,
      quoteTotals: totalsOfQuotation(rolledUpPieces, terms),
      linePriceById: linePriceById(rolledUpPieces, terms.otherExpensesText),
    };
  };
}

/** Whether two states of a quotation have the same pieces, whatever was agreed beside them. */
export const hasSamePieces = (a: QuoteState, b: QuoteState): boolean =>
  (Object.keys(a) as (keyof QuoteState)[]).every((field) => !concernsPieces(field) || a[field] === b[field]);

function keepWhilePiecesAreSame() {
  let held: QuoteState | null = null;
  return (state: QuoteState): QuoteState => {
    if (!held || !hasSamePieces(held, state)) held = state;
    return held;
  };
}
