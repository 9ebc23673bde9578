import type { Quotation } from './quotation';
import type { QuotationStatus } from './types';

/** The jobs that are over: what they still lacked is neither bought nor kept for them. */
export const finishedQuotationIds = (history: readonly Quotation[]): ReadonlySet<string> =>
  idsWith(history, ['entregado', 'cancelado']);

/** Of these nothing more is made: what still arrives for one hasn't been used, as for a delivered job. */
export const cancelledQuotationIds = (history: readonly Quotation[]): ReadonlySet<string> =>
  idsWith(history, ['cancelado']);

const idsWith = (history: readonly Quotation[], wanted: readonly QuotationStatus[]): ReadonlySet<string> =>
  new Set(history.filter(({ status }) => status && wanted.includes(status)).map(({ id }) => id));
