import type { PurchaseBalance } from '@/lib/finance/balances';
import type { PurchaseOrder } from '@/lib/inventory/purchase-types';
import { dateWithHour } from '@/lib/localization/dates';
import { formatAmount } from '@/lib/localization/format-amount';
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

/**
 * With the hour: the same can be ordered twice in a day. Where nobody knows the total, no balance tells what was paid, and
 * it would be paid again.
 */
export function purchaseDetail(
  first: string,
  { purchase, balance, paid }: PurchaseBalance,
  { supplierOf, currencyCode }: Pick<Finances, 'supplierOf' | 'currencyCode'>,
): string {
  const { supplierId, currency, createdAt } = purchase;
  const paidSoFar = balance === null && paid > 0 ? `Pagado ${formatAmount(paid, currency || currencyCode)}` : null;
  return joined([first, paidSoFar, supplierOf(supplierId), dateWithHour(createdAt)]);
}

export function purchaseStatus({ status }: PurchaseOrder): string {
  if (status === 'cancelled') return 'Cancelada';
  return status === 'received' ? 'Recibida' : 'Pendiente';
}
