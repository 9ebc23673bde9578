import { parseQuoteDate } from '@/lib/localization/dates';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';
import { getQuoteStatus } from './quote-figures';

export type Period = 'all' | 'today' | '7days' | '30days';

export interface HistoryFilter {
  searchText: string;
  status: QuotationStatus | 'all';
  period: Period;
}

/** How many days a period takes in, today included. */
const PERIOD_DAYS: Record<Exclude<Period, 'all'>, number> = { today: 1, '7days': 7, '30days': 30 };

const DAY = 86_400_000;

/** The quotations to show, in the order of the history. */
export function filterHistory(
  history: readonly Quotation[],
  { searchText, status, period }: HistoryFilter,
  now: Date,
): Quotation[] {
  // Spanish has no lower-case rules of its own, and the platform's locale-aware way is slow on a long history.
  const query = searchText.trim().toLowerCase();
  return history.filter(
    (quotation) =>
      (query === '' || searchedText(quotation).includes(query)) &&
      (status === 'all' || getQuoteStatus(quotation) === status) &&
      (period === 'all' || isWithin(PERIOD_DAYS[period], quotation, now)),
  );
}

const searchedText = ({ cliente, id }: Quotation): string =>
  [cliente?.nombre, cliente?.telefono, cliente?.proyecto, id].filter(Boolean).join(' ').toLowerCase();

function isWithin(days: number, { fecha, regionalConfig }: Quotation, now: Date): boolean {
  const date = parseQuoteDate(fecha, regionalConfig?.locale);
  if (!date) return false;
  // A day on which the clocks change has 23 or 25 hours.
  const age = Math.round((midnight(now) - midnight(date)) / DAY);
  return age >= 0 && age < days;
}

const midnight = (date: Date): number => new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();
