/** The number in a typed text, with a comma or a point before its decimals; 0 when it is none above 0. */
export function parsePositive(typed: string): number {
  const value = Number(typed.replace(',', '.'));
  return Number.isFinite(value) && value > 0 ? value : 0;
}
