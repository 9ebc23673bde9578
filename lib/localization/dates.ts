import { normalizeRegionalConfig, withRegionalLocale } from './region';
import type { RegionalConfig } from './types';

const dateFormatters = new Map<string, Intl.DateTimeFormat>();

/** The date that a quotation carries for display, as its region writes it: "17/12/2026" in Mexico. */
export function shortDate(date: Date, regionalConfig?: unknown): string {
  const config = normalizeRegionalConfig(regionalConfig);
  const key = `${config.locale} ${config.countryCode}`;
  let formatter = dateFormatters.get(key);
  if (!formatter) {
    formatter = withRegionalLocale(config, (locale) => new Intl.DateTimeFormat(locale));
    dateFormatters.set(key, formatter);
  }
  // The platform refuses a date that is none.
  return Number.isNaN(date.getTime()) ? '' : formatter.format(date);
}

let hourFormatter: Intl.DateTimeFormat | undefined;

/** A stored time as this device's clock shows it, in Spanish. What is no time is shown as it is. */
export function dateWithHour(stored: string): string {
  const date = new Date(stored);
  if (Number.isNaN(date.getTime())) return stored;
  hourFormatter ??= new Intl.DateTimeFormat('es-MX', { dateStyle: 'medium', timeStyle: 'short' });
  return hourFormatter.format(date);
}

/** Where the month stands first. Canada begins with the year, but some versions of Android write "3/5/2026" there. */
const MONTH_FIRST_LOCALES: readonly (string | undefined)[] = ['en-US', 'es-PA', 'en-CA'];

/**
 * The local day that the display date of a saved quotation names, or null for a text without one. `locale` is the one
 * that wrote it.
 */
export function parseQuoteDate(fecha: unknown, locale?: string): Date | null {
  if (typeof fecha !== 'string') return null;
  const text = fecha.trim();
  const [a = NaN, b = NaN, c = NaN, ...more] = text.split(/[/-]/).map(Number);
  if (more.length === 0 && [a, b, c].every(Number.isFinite)) {
    if (c > 999) return readable(dayAndMonth(a, b, c, MONTH_FIRST_LOCALES.includes(locale)));
    if (a > 999) return readable(new Date(a, b - 1, c));
  }
  // Only ISO times: beyond them each engine reads, or makes up, dates of its own.
  return /^\d{4}-\d\d-\d\dT/.test(text) ? readable(new Date(text)) : null;
}

/** The display date of a saved quotation as another region writes it. A text without a day stays as it is. */
export function dateInRegion(fecha: string, from: RegionalConfig | undefined, to: RegionalConfig | undefined): string {
  const day = from?.locale === to?.locale ? null : parseQuoteDate(fecha, from?.locale);
  return day ? shortDate(day, to) : fecha;
}

/** Earlier versions kept the text beside a new region, so the other order holds where this one has no month. */
function dayAndMonth(a: number, b: number, year: number, monthFirst: boolean): Date {
  const [month, day] = monthFirst ? [a, b] : [b, a];
  return month > 12 && day <= 12 ? new Date(year, day - 1, month) : new Date(year, month - 1, day);
}

function readable(date: Date): Date | null {
  return Number.isNaN(date.getTime()) ? null : date;
}
