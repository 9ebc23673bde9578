import type { Quotation } from '@/lib/history/types';
import type { InventoryState } from './types';

// Work orders are not kept yet: the record stays as it is.

/** Reserves the material of an approved quotation and opens its work order. */
export const createQuotationWorkOrder = (state: InventoryState, _quotation: Quotation): InventoryState => state;

/** Takes the reserved material out of stock and puts the order in production. */
export const startQuotationProduction = (state: InventoryState, _quotation: Quotation): InventoryState => state;

/** Releases what is reserved and cancels the order, unless its production has started. */
export const cancelReadyQuotationWorkOrder = (state: InventoryState, _quotationId: string): InventoryState => state;
