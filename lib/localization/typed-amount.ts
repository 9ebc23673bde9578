import { formatMoney } from './region';
import type { RegionalConfig } from './types';

export type DecimalSign = '.' | ',';

export const decimalSignOf = (region: RegionalConfig): DecimalSign =>
  formatMoney(1.5, region).includes('1,5') ? ',' : '.';

/**
 * The amount in a typed text of digits and signs, with a decimal point. The last sign begins the cents. Before exactly
 * three digits it groups thousands, unless it is the decimal sign and stands only once; without a decimal sign both group.
 */
export function readAmount(typed: string, decimalSign: DecimalSign | null): string {
  const [, whole, sign = '', cents = ''] = /^(.*)([.,])(\d*)$/.exec(typed) ?? [];
  if (whole === undefined) return typed;
  const groups =
    cents.length === 3 &&
    /[1-9]/.test(whole) &&
    !whole.includes(sign === '.' ? ',' : '.') &&
    (sign !== decimalSign || whole.includes(sign));
  return `${whole.replace(/[.,]/g, '')}${groups ? '' : '.'}${cents}`;
}

/**
 * What an amount field keeps of its text: digits and signs, without those that group thousands. "85,000" with one 0
 * deleted is 8500, but "85,00" is 85.
 */
export function keptOfAmount(typed: string, decimalSign: DecimalSign | null): string {
  // The point of "S/.1,250" belongs to the currency. A sign at the end of "12.50." is a slip: it would make 1250 of it.
  const text = typed.replace(/^\D*\s|[a-z/]\.|[^\d.,]/gi, '').replace(/([.,]\d{0,2})[.,]+$/, '$1');
  const amount = readAmount(text, decimalSign);
  return amount.includes('.') ? text : amount;
}
