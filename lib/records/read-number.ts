/** A number, or the one that a typed text begins with: "12 pesos" is 12. For anything else `otherwise`. */
export function readNumber(value: unknown, otherwise = 0): number {
  const number = typeof value === 'number' ? value : parseFloat(String(value));
  return Number.isFinite(number) ? number : otherwise;
}
