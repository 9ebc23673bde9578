import { fixtureLine } from '@/lib/custom-lines/line-fixture';
import { documentBranding } from '@/lib/documents/document-branding';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { prepareNextPieceState } from '@/lib/quote/next-piece';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS as settings } from '@/lib/settings/defaults';
import { buildPdfData } from './document-data';
import { buildQuotation } from './quotation-record';
import { createSummaryFigures } from './summary-figures';

const SAVED = new Date(2026, 2, 9, 12);

/** What a quotation is calculated with. */
export const TODAY = { settings, customLine: fixtureLine() };

/** For tests: what the summary shows of a quotation, its document, and the record that a save would store. */
export function summaryOf(state: QuoteState, now = SAVED, prices = TODAY) {
  const lines = { line: { customLine: prices.customLine, earlierLine: null } };
  const figures = createSummaryFigures(() => now)({ state, settings: prices.settings, lines });
  const { rollUp, terms, quoteTotals: totals, logicalPieces: pieces } = figures;
  const input = { state, settings: prices.settings, totals };
  const extras = { ...documentBranding(settings), ...state.contract };
  const document = buildPdfData({ ...input, rollUp, terms, extras });
  const quotation = buildQuotation({ ...input, pieces, document, now });
  return { ...figures, document, quotation: JSON.parse(JSON.stringify(quotation)) as Quotation };
}

/** For tests: the summary of a quotation with these pieces. What was agreed beside the first one holds for the others too. */
export function quotationOf(pieces: Partial<QuoteState>[], agreed: Partial<QuoteState> = {}, prices = TODAY) {
  let state = { ...createDefaultQuoteState(), ...agreed };
  for (const [index, piece] of pieces.entries()) {
    if (index > 0) state = prepareNextPieceState(state, summaryOf(state, SAVED, prices).currentPieceData);
    state = { ...state, ...piece };
  }
  return { state, ...summaryOf(state, SAVED, prices) };
}
