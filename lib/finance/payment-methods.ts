/*
 * Keeps the label of each payment method in one table, from which come both the list of choices
 * and the lookup for a stored method.
 */
import { ownValue } from '@/lib/records/own-value';
import type { PaymentMethod } from './types';

const LABELS: Record<PaymentMethod, string> = {
  cash: 'Efectivo',
  transfer: 'Transferencia',
  card: 'Tarjeta',
  other: 'Otro',
};

/**
 * Follows the order of LABELS, so moving a line there moves the choice.
 */
export const PAYMENT_METHODS = (Object.keys(LABELS) as PaymentMethod[]).map((value) => ({
  value,
  label: LABELS[value],
}));

/** Nothing for one that other versions may have stored. */
export const paymentMethodLabel = (method: PaymentMethod): string | undefined => ownValue(LABELS, method);
