/*
 * Builds the figures of a quotation's summary in two layers. The heavy one turns the state into
 * saved pieces, roll-up, bars and planks, and runs only for a change that concerns pieces. The
 * light one takes those rolled-up pieces and adds terms, totals and line prices. The remembered
 * results live in the closure that `createSummaryFigures` makes, so its returned function has to
 * be kept and called again; a new one starts without them.
 */
import { profileOptimizationInsights } from '@/lib/engine/bars/piece-insights';
import { isSwingDoorProduct, manualDoorAccessoryBars } from '@/lib/engine/door-accessories';
import type { QuotedLines } from '@/lib/engine/quoted-lines';
import { piecesInOrder } from '@/lib/quote/pieces';
import { concernsPieces } from '@/lib/quote/quotation-fields';
import type { CommercialTerms, QuoteState, SavedPieceData } from '@/lib/quote/types';
import { rememberLast } from '@/lib/records/remember-last';
import type { AppSettings } from '@/lib/settings/types';
import { linePriceById, termsOfQuotation, totalsOfQuotation } from './commercial-terms';
import { planksOfCuttingOrder } from './cutting-order-planks';
import { pieceFigures } from './piece-figures';
import { calculatePieceInFront } from './piece-in-front';
import { plankCostByMethod } from './plank-costs';
import { priceOfToday } from './price-of-today';
import { rollUpPieces } from './price-together';
import { savedPieceOfToday } from './saved-piece-of-today';

interface SummaryInput {
  state: QuoteState;
  settings: AppSettings;
  lines: QuotedLines;
}

/** Gives all figures of the summary. What a typed character doesn't touch, as cuts and bars, is not calculated again. */
export function createSummaryFigures(now: () => Date) {
  // Takes the three fields one by one instead of the whole state, so that a new state object with
  // the same terms still counts as the same input.
  const termsOf = rememberLast(
    (
      terms: QuoteState['terms'],
      quoteEditing: QuoteState['quoteEditing'],
      ivaActivo: boolean,
      settings: AppSettings,
    ): CommercialTerms => termsOfQuotation({ terms, quoteEditing, ivaActivo }, settings),
  );
  const stateOfPieces = keepWhilePiecesAreSame();
  // Remembered apart from `piecesOf`: a change to the current piece makes a new state but leaves
  // the `savedPieces` array as it was, and the saved pieces needn't be priced again.
  const savedPiecesOf = rememberLast((savedPieces: SavedPieceData[], settings: AppSettings, lines: QuotedLines) => {
    // The time is read in here because as an argument it would differ on every call and defeat the
    // remembering. It is therefore the time of the last calculation.
    const capturedAt = now().toISOString();
    return savedPieces.map((unit) => savedPieceOfToday(unit, { settings, lines, capturedAt }));
  });
  const piecesOf = rememberLast((state: QuoteState, settings: AppSettings, lines: QuotedLines) => {
    const capturedAt = now().toISOString();
    const inFront = calculatePieceInFront(state, { settings, lines, capturedAt });
    const { calculation, currentPieceData } = inFront;
    const savedPieces = savedPiecesOf(state.savedPieces, settings, lines);
    const logicalPieces = piecesInOrder({ ...state, savedPieces }, currentPieceData);
    const rollUp = rollUpPieces(logicalPieces, state.colorAluminio, settings);
    const figures = pieceFigures(rollUp.rolledUpPieces, currentPieceData.pieza.id);
    return {
      ...inFront,
      ...figures,
      priceOfToday: priceOfToday(figures.displayedPiece, inFront, settings),
      /** The bars of the current piece, a row for each profile, and the whole ones of a door's accessories. */
      optimizationRows: profileOptimizationInsights(calculation, state, settings),
      accessoryBars: isSwingDoorProduct(state.producto) ? manualDoorAccessoryBars(state.doorAccessories) : [],
      /** In quotation order, calculated for one unit. */
      logicalPieces,
      rollUp,
      planksToCut: planksOfCuttingOrder(rollUp.rolledUpPieces, state.panelFillChargeMethod, settings),
      /** Of the whole quotation, by how the current piece would be charged. */
      plankCosts: plankCostByMethod(logicalPieces, currentPieceData.pieza.id, settings),
    };
  });

  return ({ state, settings, lines }: SummaryInput) => {
    // `piecesOf` may get an older state whose agreed fields are out of date. That is why the terms
    // below are read from the new `state`.
    const pieces = piecesOf(stateOfPieces(state), settings, lines);
    const { rolledUpPieces } = pieces.rollUp;
    const terms = termsOf(state.terms, state.quoteEditing, state.ivaActivo, settings);
    return {
      ...pieces,
      terms,
      quoteTotals: totalsOfQuotation(rolledUpPieces, terms),
      linePriceById: linePriceById(rolledUpPieces, terms.otherExpensesText),
    };
  };
}

/** Whether two states of a quotation have the same pieces, whatever was agreed beside them. */
export const hasSamePieces = (a: QuoteState, b: QuoteState): boolean =>
  (Object.keys(a) as (keyof QuoteState)[]).every((field) => !concernsPieces(field) || a[field] === b[field]);

/**
 * Hands back the earlier object while the pieces are the same. If state B differs from A only in a
 * field that doesn't concern pieces, B gives A again; a state C with another piece field replaces
 * A.
 */
function keepWhilePiecesAreSame() {
  let held: QuoteState | null = null;
  return (state: QuoteState): QuoteState => {
    if (!held || !hasSamePieces(held, state)) held = state;
    return held;
  };
}
