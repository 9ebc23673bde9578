/** Whether a value read from outside is a price or quantity: a finite number, not below 0. */
export function isAmount(value: unknown): value is number {
  return typeof value === 'number' && Number.isFinite(value) && value >= 0;
}

export function amountOrZero(value: unknown): number {
  return isAmount(value) ? value : 0;
}
