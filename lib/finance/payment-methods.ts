import type { PaymentMethod } from './types';

export const PAYMENT_METHODS: readonly { value: PaymentMethod; label: string }[] = [
  { value: 'cash', label: 'Efectivo' },
  { value: 'transfer', label: 'Transferencia' },
  { value: 'card', label: 'Tarjeta' },
  { value: 'other', label: 'Otro' },
];

/** Nothing for one that other versions may have stored. */
export const paymentMethodLabel = (method: PaymentMethod): string | undefined =>
  PAYMENT_METHODS.find(({ value }) => value === method)?.label;
