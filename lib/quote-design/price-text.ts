import { isAmount } from '@/lib/records/amount';

/** The price in a plain text field, with a decimal comma or point; an empty field says 0. */
export function readPriceText(text: string, fallback: number): number {
  const price = Number(text.replace(',', '.'));
  return isAmount(price) ? price : fallback;
}
