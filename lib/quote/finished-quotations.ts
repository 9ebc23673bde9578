import type { Quotation } from './quotation';

/** The jobs that are over: what they still lacked is neither bought nor kept for them. */
export const finishedQuotationIds = (history: readonly Quotation[]): ReadonlySet<string> =>
  new Set(history.filter(({ status }) => status === 'entregado' || status === 'cancelado').map(({ id }) => id));
