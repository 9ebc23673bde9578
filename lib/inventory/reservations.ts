import type { InventoryState } from './types';

/** Gives back the stock that is held for a quotation. Nothing is reserved yet: the record stays as it is. */
export const releaseQuotationInventory = (state: InventoryState, _quotationId: string): InventoryState => state;
