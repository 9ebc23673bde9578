/*
 * Condenses a history into counts, a closing rate and money sums, reading each quotation through
 * the figures helpers so that missing fields fall back there.
 */
import type { Quotation } from '@/lib/quote/quotation';
import { getQuoteMargin, getQuoteStatus, getQuoteTotal } from './quote-figures';

export interface HistoryStatistics {
  total: number;
  approved: number;
  delivered: number;
  /** How many of a hundred quotations became orders. */
  closingPercent: number;
  /** Sums of the stored amounts, whatever their currency. */
  income: number;
  /**
   * Each margin is cut off at zero before it is added, so this can exceed income minus all costs.
   */
  grossMargin: number;
}

/**
 * Both sums run over every status, cancelled ones included.
 */
export function summarizeStatistics(history: readonly Quotation[]): HistoryStatistics {
  const total = history.length;
  const approved = history.filter((quotation) => getQuoteStatus(quotation) === 'aprobado').length;
  const delivered = history.filter((quotation) => getQuoteStatus(quotation) === 'entregado').length;
  return {
    total,
    approved,
    delivered,
    closingPercent: total > 0 ? Math.round(((approved + delivered) / total) * 100) : 0,
    income: history.reduce((sum, quotation) => sum + getQuoteTotal(quotation), 0),
    grossMargin: history.reduce((sum, quotation) => sum + getQuoteMargin(quotation), 0),
  };
}
