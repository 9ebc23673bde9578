/** Whether a value read from outside is a price or quantity: a finite number, not below 0. */
export function isAmount(value: unknown): value is number {
  return typeof value === 'number' && Number.isFinite(value) && value >= 0;
}

export function amountOrZero(value: unknown): number {
  return isAmount(value) ? value : 0;
}

/** The number that a text holds, where a file or an earlier version wrote it as one; anything else as it is. */
export function numberInText(value: unknown): unknown {
  return typeof value === 'string' && value.trim() !== '' && Number.isFinite(Number(value)) ? Number(value) : value;
}
