import type { Quotation } from './quotation';

/** Whether a quotation's job is over: what it still lacked is neither bought nor kept for it. */
export type IsOver = (quotationId: string) => boolean;

/** Delivered and cancelled ones are, and those of deleted quotations, of which the history says nothing. */
export function jobsThatAreOver(history: readonly Quotation[]): IsOver {
  const goingOn = new Set(
    history.filter(({ status }) => status !== 'entregado' && status !== 'cancelado').map(({ id }) => id),
  );
  return (quotationId) => !goingOn.has(quotationId);
}

/** Of these nothing more is made: what still arrives for one hasn't been used, as for a delivered job. */
export const cancelledQuotationIds = (history: readonly Quotation[]): ReadonlySet<string> =>
  new Set(history.filter(({ status }) => status === 'cancelado').map(({ id }) => id));
