/** The decimal number that a typed text begins with; "12 pesos" is 12. */
export function parseNumberOrFallback(typed: string, fallback: number): number {
  const number = Number.parseFloat(typed);
  return Number.isFinite(number) ? number : fallback;
}
