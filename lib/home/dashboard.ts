import { parseQuoteDate } from '@/lib/localization/dates';
import type { Translator } from '@/lib/localization/types';
import type { Quotation } from '@/lib/quote/quotation';
import { newestFirst } from '@/lib/records/newest-first';

const RECENT = 3;

export interface Dashboard {
  quotations: number;
  /** Every status and currency together, shown in the current currency. */
  quotedValue: number;
  /** The newest by date, at most three. */
  recent: Quotation[];
}

/** Stored entries come from files and other devices too: one that lacks a field must not stop the home screen. */
export function summarizeHistory(history: readonly Quotation[]): Dashboard {
  return {
    quotations: history.length,
    quotedValue: history.reduce((sum, quotation) => sum + recommendedPrice(quotation), 0),
    recent: newestFirst(history, dayOf, RECENT),
  };
}

export function recommendedPrice({ precioRecomendado }: Partial<Quotation>): number {
  return typeof precioRecomendado === 'number' && Number.isFinite(precioRecomendado) ? precioRecomendado : 0;
}

/** Quotations whose date doesn't read come last. */
const dayOf = ({ fecha, regionalConfig }: Quotation): number =>
  parseQuoteDate(fecha, regionalConfig?.locale)?.getTime() ?? -Infinity;

/** The client's name, else what the quotation is for. */
export function quotationTitle(quotation: Partial<Quotation>, t: Translator): string {
  const client = quotation.cliente?.nombre?.trim();
  if (client) return client;
  if (quotation.projectId) return t('dashboard.projectQuote');
  const product = quotation.piezas?.[0]?.producto;
  return typeof product === 'string' && product ? product.replaceAll('_', ' ') : t('dashboard.unnamed');
}
