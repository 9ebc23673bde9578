/*
 * Follows a stored value through the whole chain: it is completed, then changed by a choice of
 * country or currency, and at last used to write amounts.
 */
import { expect, test } from 'vitest';
import { formatMoney, normalizeRegionalConfig, regionalConfigForCountry, regionalConfigForCurrency } from './region';

/**
 * Equals the default configuration but is spelled out, so a changed default makes these tests
 * fail.
 */
const MEXICO = { countryCode: 'MX', locale: 'es-MX', currencyCode: 'MXN' };

// Codes match only in their exact case, so 'us' falls back to MX just as the unlisted 'BRL' falls
// back to MXN. The `extra` field must not survive.
test.each([
  [null, MEXICO],
  [{ countryCode: 'us', currencyCode: 'BRL' }, MEXICO],
  [{ countryCode: 'US' }, { countryCode: 'US', locale: 'en-US', currencyCode: 'MXN' }],
  // A stored locale is not realigned with the country.
  [
    { countryCode: 'AR', locale: 'es-MX', currencyCode: 'ARS', extra: 1 },
    { countryCode: 'AR', locale: 'es-MX', currencyCode: 'ARS' },
  ],
])('%j becomes a complete configuration', (stored, expected) => {
  expect(normalizeRegionalConfig(stored)).toEqual(expected);
});

test('country and currency are chosen independently, and an unknown code changes nothing', () => {
  const spain = regionalConfigForCountry('ES', MEXICO);
  expect(spain).toEqual({ countryCode: 'ES', locale: 'es-ES', currencyCode: 'MXN' });
  expect(regionalConfigForCurrency('EUR', spain)).toEqual({ ...spain, currencyCode: 'EUR' });
  // 'FR' is not listed and 'eur' is in small letters, so both calls return the configuration they
  // were given.
  expect(regionalConfigForCountry('FR', spain)).toEqual(spain);
  expect(regionalConfigForCurrency('eur', spain)).toEqual(spain);
});

test('money is written with cents unless told otherwise, and never as "-0" or "NaN"', () => {
  expect(formatMoney(1234.5)).toBe('$1,234.50');
  expect(formatMoney(1234.6, MEXICO, { minimumFractionDigits: 0, maximumFractionDigits: 0 })).toBe('$1,235');
  // The minimum keeps its default of 2 and must be lowered to the maximum of 0, or the platform
  // would throw.
  expect(formatMoney(1234.6, MEXICO, { maximumFractionDigits: 0 })).toBe('$1,235');
  expect(formatMoney(-12.5, MEXICO)).toBe('-$12.50');
  // Rounded to cents this is zero, which the platform alone would write as "-$0.00".
  expect(formatMoney(-0.001, MEXICO)).toBe('$0.00');
  expect(formatMoney(NaN, MEXICO)).toBe('$0.00');
});

// An imported configuration can name a locale that the platform refuses.
test('a refused locale gives way to that of the country', () => {
  const euros = { countryCode: 'ES', currencyCode: 'EUR' };
  // The expected text comes from the same function, so the blank before the euro sign need not be
  // spelled out.
  expect(formatMoney(12345.6, { ...euros, locale: 'es_ES' })).toBe(formatMoney(12345.6, { ...euros, locale: 'es-ES' }));
  expect(formatMoney(1, { locale: 'not a locale' })).toBe('$1.00');
});
