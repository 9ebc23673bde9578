import { dateWithHour } from '@/lib/localization/dates';
import type { PurchaseOrder } from '@/lib/purchases/types';
import { joined } from '@/lib/records/joined';
import type { Finances } from './use-finances';

/**
 * What was ordered tells two orders to one supplier apart: a payment can't be taken back from the wrong one. The material
 * goes by its whole name, as every line has a "Riel · natural"; glass that is bought to size has none.
 */
export function purchaseTitle(
  { lines: [first, ...others] }: PurchaseOrder,
  { materialNameOf }: Pick<Finances, 'materialNameOf'>,
): string {
  if (!first) return 'Compra';
  const material = first.materialId === null ? first.description : materialNameOf(first.materialId);
  return `Compra de ${material}${others.length > 0 ? ` y ${others.length} más` : ''}`;
}

/** With the hour: the same can be ordered twice in a day. */
export const purchaseDetail = (
  first: string,
  { supplierId, createdAt }: PurchaseOrder,
  { supplierOf }: Pick<Finances, 'supplierOf'>,
): string => joined([first, supplierOf(supplierId), dateWithHour(createdAt)]);

export function purchaseStatus({ status }: PurchaseOrder): string {
  if (status === 'cancelled') return 'Cancelada';
  return status === 'received' ? 'Recibida' : 'Pendiente';
}
