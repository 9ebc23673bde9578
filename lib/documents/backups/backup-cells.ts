import { writeNumber } from '@/lib/localization/numbers';
import { ownValue } from '@/lib/records/own-value';
import { BACKUP_STATUS_LABELS } from './backup-labels';

const LOCALE = 'es-MX';

/** Stands for a value that is missing. */
export const NO_VALUE = '—';

let dateFormatter: Intl.DateTimeFormat | undefined;

/** A stored time as this device's clock shows it. What is no time is printed as it is. */
export function formatDate(stored: string | undefined): string {
  if (!stored) return NO_VALUE;
  const date = new Date(stored);
  if (Number.isNaN(date.getTime())) return stored;
  dateFormatter ??= new Intl.DateTimeFormat(LOCALE, { dateStyle: 'medium', timeStyle: 'short' });
  return dateFormatter.format(date);
}

const moneyFormatters = new Map<string, Intl.NumberFormat>();

/** In the record's own currency, also in one that the settings don't offer. */
export function formatAmount(amount: number, currency = 'MXN'): string {
  try {
    const formatter = moneyFormatters.get(currency) ?? new Intl.NumberFormat(LOCALE, { style: 'currency', currency });
    moneyFormatters.set(currency, formatter);
    return writeNumber(formatter, amount);
  } catch {
    // The platform refuses a code that isn't three letters.
    return `${currency} ${amount.toFixed(2)}`;
  }
}

export const statusLabel = (status: string): string =>
  ownValue(BACKUP_STATUS_LABELS, status) ?? status.replaceAll('_', ' ');

/** "Casa Ruiz · Calle 5": texts that are empty are left out. */
export const joined = (texts: readonly (string | undefined)[]): string => texts.filter(Boolean).join(' · ');

/** The latest records, newest first. Stored times are texts that sort by time. */
export const newestFirst = <Entry>(
  entries: readonly Entry[],
  timeOf: (entry: Entry) => string,
  most = Infinity,
): Entry[] => [...entries].sort((a, b) => (timeOf(a) < timeOf(b) ? 1 : timeOf(a) > timeOf(b) ? -1 : 0)).slice(0, most);
