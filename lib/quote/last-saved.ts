import { fnv1a32 } from '@/lib/records/fnv1a32';
import type { Quotation } from './quotation';
import type { LastSaved } from './types';

/** Short, as an unfinished job is stored after every typed word. */
export const versionOf = (quotation: Quotation): number => fnv1a32(JSON.stringify(quotation));

export const lastSavedOf = (quotation: Quotation): LastSaved => ({
  savedQuotationId: quotation.id,
  savedVersion: versionOf(quotation),
});
