import { writeNumber } from './numbers';

const formatters = new Map<string, Intl.NumberFormat>();

/**
 * An amount in a record's own currency, also in one that the settings don't offer. Always written as in Mexico, unlike
 * `formatMoney`, which follows the settings.
 */
export function formatAmount(amount: number, currency = 'MXN'): string {
  try {
    const formatter = formatters.get(currency) ?? new Intl.NumberFormat('es-MX', { style: 'currency', currency });
    formatters.set(currency, formatter);
    return writeNumber(formatter, amount);
  } catch {
    // The platform refuses a code that isn't three letters.
    return `${currency} ${amount.toFixed(2)}`;
  }
}

/** Whether such an amount has cents: pesos of Chile and Colombia are written without. */
export const showsCents = (currency: string): boolean => formatAmount(0.01, currency) !== formatAmount(0, currency);
