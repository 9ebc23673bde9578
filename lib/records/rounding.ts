/**
 * To the decimals that a list prints, as printing does it: 1.005 is stored just below itself and gives 1. A length of
 * -0 would print as "-0".
 */
export function roundTo(value: number, decimals: number): number {
  const scale = 10 ** decimals;
  const scaled = value * scale;
  const whole = Math.round(scaled);
  // Writing a number as text takes ten times as long, and only where two results are equally near does it matter.
  const isPlain = Math.abs(scaled) < 1e9 && Math.abs(scaled - whole) < 0.499;
  return (isPlain ? whole / scale : Number(value.toFixed(decimals))) + 0;
}

/** Custom lines round halves up, also below zero. */
export function roundHalfUp(value: number, decimals: number): number {
  const factor = 10 ** decimals;
  return Math.round(value * factor) / factor;
}

/** Planks and bath fills round up, too, what binary fractions lack of a half: 1.005 gives 1.01. */
export function roundFillAmount(value: number, decimals: number): number {
  return roundHalfUp(value + Number.EPSILON, decimals);
}

/** Money, to cents. Unlike `roundTo`, 1.005 gives 1.01. */
export const roundMoney = (amount: number): number => roundFillAmount(amount, 2);
