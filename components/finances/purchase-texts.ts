import { shortDate } from '@/lib/localization/dates';
import type { PurchaseOrder } from '@/lib/purchases/types';
import type { Finances } from './use-finances';

export const purchaseTitle = ({ id }: PurchaseOrder): string => `Compra ${id.slice(-8)}`;

/** The ends of ids are alike for all orders to one supplier: name and date tell them apart, and no wrong one is paid. */
export const purchaseDetail = (
  first: string,
  { supplierId, createdAt }: PurchaseOrder,
  { supplierOf, regionalConfig }: Pick<Finances, 'supplierOf' | 'regionalConfig'>,
): string =>
  [first, supplierOf(supplierId), shortDate(new Date(createdAt), regionalConfig)].filter(Boolean).join(' · ');
