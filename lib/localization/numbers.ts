/** Writes a number in the formatter's manner, without the minus sign of one that rounds to zero ("-0"). */
export function writeNumber(formatter: Intl.NumberFormat, value: number): string {
  const text = formatter.format(value);
  if (value > 0) return text;
  const zero = formatter.format(0);
  return formatter.format(Math.abs(value)) === zero ? zero : text;
}
