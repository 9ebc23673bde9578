import { shortDate } from '@/lib/localization/dates';
import type { PurchaseOrder } from '@/lib/purchases/types';
import type { Finances } from './use-finances';

/** What was ordered tells two orders of one day to one supplier apart: a payment can't be taken back from the wrong one. */
export function purchaseTitle({ lines: [first, ...others] }: PurchaseOrder): string {
  if (!first) return 'Compra';
  return `Compra de ${first.description}${others.length > 0 ? ` y ${others.length} más` : ''}`;
}

export const purchaseDetail = (
  first: string,
  { supplierId, createdAt }: PurchaseOrder,
  { supplierOf, regionalConfig }: Pick<Finances, 'supplierOf' | 'regionalConfig'>,
): string =>
  [first, supplierOf(supplierId), shortDate(new Date(createdAt), regionalConfig)].filter(Boolean).join(' · ');

export function purchaseStatus({ status }: PurchaseOrder): string {
  if (status === 'cancelled') return 'Cancelada';
  return status === 'received' ? 'Recibida' : 'Pendiente';
}
