import { shortDate } from '@/lib/localization/dates';
import type { Quotation } from './quotation';

/** A saved quotation as a new one of today. */
export const createQuotationDuplicate = (quotation: Quotation, now: Date): Quotation => ({
  ...structuredClone(quotation),
  id: String(now.getTime()),
  fecha: shortDate(now, quotation.regionalConfig),
  status: 'pendiente',
});
