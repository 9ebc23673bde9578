import type { Quotation } from './quotation';
import type { QuotationStatus } from './types';

/** The jobs that are over: what they still lacked is neither bought nor kept for them. */
export const finishedQuotationIds = (history: readonly Quotation[]): ReadonlySet<string> =>
  idsWith(history, ['entregado', 'cancelado']);

/** The same as a question. Of a deleted quotation the history says nothing: its job is over, too. */
export function jobsThatAreOver(history: readonly Quotation[]): (quotationId: string) => boolean {
  const finished = finishedQuotationIds(history);
  const goingOn = new Set(history.map(({ id }) => id).filter((id) => !finished.has(id)));
  return (quotationId) => !goingOn.has(quotationId);
}

/** Of these nothing more is made: what still arrives for one hasn't been used, as for a delivered job. */
export const cancelledQuotationIds = (history: readonly Quotation[]): ReadonlySet<string> =>
  idsWith(history, ['cancelado']);

const idsWith = (history: readonly Quotation[], wanted: readonly QuotationStatus[]): ReadonlySet<string> =>
  new Set(history.filter(({ status }) => status && wanted.includes(status)).map(({ id }) => id));
