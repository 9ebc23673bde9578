/*
 * Checks that display dates are read as the right local day, survive a round trip through every
 * offered country and keep their day when rewritten for another region. Texts that name no day
 * give null or stay as they are.
 */
import { expect, test } from 'vitest';
import { dateInRegion, parseQuoteDate, shortDate } from './dates';
import { REGIONAL_COUNTRIES, regionalConfigForCountry } from './region';

// "12/17/2026" in es-MX would be month 17, so day and month are swapped.
test.each([
  ['17/12/2026', undefined, '2026-12-17'],
  [' 5-3-2026 ', 'es-CL', '2026-03-05'],
  ['2026-12-17', undefined, '2026-12-17'],
  ['2026/3/5', 'en-US', '2026-03-05'],
  [new Date(2026, 11, 17, 23).toISOString(), undefined, '2026-12-17'],
  ['3/5/2026', 'en-US', '2026-03-05'],
  ['3/5/2026', 'es-PA', '2026-03-05'],
  ['3/5/2026', 'en-CA', '2026-03-05'],
  // Saved in another region than the one that the quotation names now.
  ['12/17/2026', 'es-MX', '2026-12-17'],
  ['17/12/2026', 'en-US', '2026-12-17'],
  ['17 de diciembre de 2026', undefined, null],
  ['Torre 5', undefined, null],
  ['', undefined, null],
  [undefined, undefined, null],
])('%s, written in %s, is %s', (fecha, locale, day) => {
  // Swedish dates are written year first and in local time, so late hours can't slip into the next
  // UTC day.
  expect(parseQuoteDate(fecha, locale)?.toLocaleDateString('sv-SE') ?? null).toBe(day);
});

test('every country reads back the short date that it writes', () => {
  const day = new Date(2026, 2, 5);
  for (const { code, locale } of REGIONAL_COUNTRIES) {
    const written = shortDate(day, { countryCode: code, locale, currencyCode: 'MXN' });
    expect(parseQuoteDate(written, locale), `${locale} ${written}`).toEqual(day);
  }
  expect(shortDate(day, { locale: 'es_MX' })).toBe('5/3/2026');
  expect(shortDate(new Date(NaN))).toBe('');
});

test('a date stays the same day in another region', () => {
  const [mexico, unitedStates] = ['MX', 'US'].map((country) => regionalConfigForCountry(country, null));
  expect(dateInRegion('5/1/2027', mexico, unitedStates)).toBe('1/5/2027');
  expect(dateInRegion('1/5/2027', unitedStates, mexico)).toBe('5/1/2027');
  // With equal locales the text isn't even parsed, so a readable ISO date keeps its form too.
  for (const unclear of ['2027-01-05', 'enero']) expect(dateInRegion(unclear, mexico, mexico)).toBe(unclear);
  expect(dateInRegion('enero', mexico, unitedStates)).toBe('enero');
});
