/*
 * Turns stored or imported regional settings into a complete configuration and writes money with
 * it. Each exported function that takes a stored value sends it through `normalizeRegionalConfig`
 * first, so the rest of the code can count on a listed country and currency, while the locale may
 * still be any text that is not empty. That is why formatters are made through
 * `withRegionalLocale`, which tries other locales when one is refused. `formatMoney` joins these
 * steps and keeps the finished formatters in a map shared by all its calls.
 */
import { writeNumber } from './numbers';
import type { RegionalConfig } from './types';

export interface RegionalCountry {
  code: string;
  label: string;
  locale: string;
  flag: string;
}

export interface RegionalCurrency {
  code: string;
  label: string;
}

/**
 * Its country and currency must stay in the lists below, since unknown codes are replaced by these
 * without a further check.
 */
export const DEFAULT_REGIONAL_CONFIG: RegionalConfig = { countryCode: 'MX', locale: 'es-MX', currencyCode: 'MXN' };

/**
 * The lookup takes the first match, so a code may appear only once. The locale serves when none is
 * stored, when the country is chosen, and when the platform refuses the stored one.
 */
export const REGIONAL_COUNTRIES: readonly RegionalCountry[] = [
  { code: 'MX', label: 'México', locale: 'es-MX', flag: '🇲🇽' },
  { code: 'US', label: 'Estados Unidos', locale: 'en-US', flag: '🇺🇸' },
  { code: 'CA', label: 'Canadá', locale: 'en-CA', flag: '🇨🇦' },
  { code: 'GT', label: 'Guatemala', locale: 'es-GT', flag: '🇬🇹' },
  { code: 'HN', label: 'Honduras', locale: 'es-HN', flag: '🇭🇳' },
  { code: 'CR', label: 'Costa Rica', locale: 'es-CR', flag: '🇨🇷' },
  { code: 'PA', label: 'Panamá', locale: 'es-PA', flag: '🇵🇦' },
  { code: 'CO', label: 'Colombia', locale: 'es-CO', flag: '🇨🇴' },
  { code: 'EC', label: 'Ecuador', locale: 'es-EC', flag: '🇪🇨' },
  { code: 'PE', label: 'Perú', locale: 'es-PE', flag: '🇵🇪' },
  { code: 'CL', label: 'Chile', locale: 'es-CL', flag: '🇨🇱' },
  { code: 'AR', label: 'Argentina', locale: 'es-AR', flag: '🇦🇷' },
  { code: 'UY', label: 'Uruguay', locale: 'es-UY', flag: '🇺🇾' },
  { code: 'ES', label: 'España', locale: 'es-ES', flag: '🇪🇸' },
];

export const REGIONAL_CURRENCIES: readonly RegionalCurrency[] = [
  { code: 'MXN', label: 'Peso mexicano' },
  { code: 'USD', label: 'Dólar estadounidense' },
  { code: 'CAD', label: 'Dólar canadiense' },
  { code: 'GTQ', label: 'Quetzal guatemalteco' },
  { code: 'HNL', label: 'Lempira hondureño' },
  { code: 'CRC', label: 'Colón costarricense' },
  { code: 'PAB', label: 'Balboa panameño' },
  { code: 'COP', label: 'Peso colombiano' },
  { code: 'PEN', label: 'Sol peruano' },
  { code: 'CLP', label: 'Peso chileno' },
  { code: 'ARS', label: 'Peso argentino' },
  { code: 'UYU', label: 'Peso uruguayo' },
  { code: 'EUR', label: 'Euro' },
];

/**
 * Takes unknown input because stored codes are unchecked; the strict comparison means that a value
 * of another type matches nothing.
 */
const countryOf = (code: unknown) => REGIONAL_COUNTRIES.find((country) => country.code === code);
const currencyOf = (code: unknown) => REGIONAL_CURRENCIES.find((currency) => currency.code === code);

/** A complete configuration from any value. A stored locale stays as it is, also beside another country. */
export function normalizeRegionalConfig(value: unknown): RegionalConfig {
  // Null and undefined become an empty object, so that reading the fields cannot throw. A plain
  // string or number has none of these fields and yields the defaults too.
  const stored = (value ?? {}) as Partial<Record<keyof RegionalConfig, unknown>>;
  const country = countryOf(stored.countryCode);
  // Each field is settled by itself: { countryCode: 'US' } gives US and en-US, but MXN. Other
  // fields of the stored value are dropped.
  return {
    countryCode: country?.code ?? DEFAULT_REGIONAL_CONFIG.countryCode,
    locale:
      typeof stored.locale === 'string' && stored.locale
        ? stored.locale
        : (country?.locale ?? DEFAULT_REGIONAL_CONFIG.locale),
    currencyCode: currencyOf(stored.currencyCode)?.code ?? DEFAULT_REGIONAL_CONFIG.currencyCode,
  };
}

/** Choosing a country changes how money is written, never the currency. */
export function regionalConfigForCountry(countryCode: string, current: unknown): RegionalConfig {
  const config = normalizeRegionalConfig(current);
  const country = countryOf(countryCode);
  // The locale is replaced even if another was stored. With an unknown code the caller still gets
  // the completed configuration, not the value it passed in.
  return country ? { ...config, countryCode: country.code, locale: country.locale } : config;
}

/**
 * Leaves country and locale alone, so euros can be written in the Mexican manner.
 */
export function regionalConfigForCurrency(currencyCode: string, current: unknown): RegionalConfig {
  const config = normalizeRegionalConfig(current);
  return currencyOf(currencyCode) ? { ...config, currencyCode } : config;
}

export function regionalCountryLabel(value: unknown): string {
  const { countryCode } = normalizeRegionalConfig(value);
  // An unknown country has already become MX here, so 'FR' is labelled 'México', not 'FR'.
  return countryOf(countryCode)?.label ?? countryCode;
}

export function regionalCurrencyLabel(value: unknown): string {
  const { currencyCode } = normalizeRegionalConfig(value);
  return currencyOf(currencyCode)?.label ?? currencyCode;
}

/**
 * Makes a formatter for the configuration's locale. An imported configuration can hold any text there, as "es_MX",
 * which the platform refuses: then the country's locale serves, and at last the default one.
 */
export function withRegionalLocale<Formatter>(config: RegionalConfig, make: (locale: string) => Formatter): Formatter {
  // The stored locale comes first, then the country's. With 'es_ES' and ES the first is refused
  // and es-ES serves.
  for (const locale of [config.locale, countryOf(config.countryCode)?.locale]) {
    try {
      if (locale) return make(locale);
    } catch {
      // The next locale is tried.
    }
  }
  // Stands outside the `try`, so an error that has nothing to do with the locale, such as a number
  // of decimals out of range, reaches the caller after the earlier attempts have failed.
  return make(DEFAULT_REGIONAL_CONFIG.locale);
}

export interface MoneyDecimals {
  minimumFractionDigits?: number;
  maximumFractionDigits?: number;
}

/**
 * Kept for the life of the module, because making an `Intl.NumberFormat` costs far more than using
 * one.
 */
const moneyFormatters = new Map<string, Intl.NumberFormat>();

/** An amount in the configuration's currency, with cents unless told otherwise. What is no number counts as 0. */
export function formatMoney(amount: unknown, regionalConfig?: unknown, decimals: MoneyDecimals = {}): string {
  const config = normalizeRegionalConfig(regionalConfig);
  const { minimumFractionDigits = 2, maximumFractionDigits = 2 } = decimals;
  // Built from the completed configuration, as in "MX es-MX MXN 2 2". The country belongs in the
  // key because it decides which locale replaces a refused one.
  const key = [...Object.values(config), minimumFractionDigits, maximumFractionDigits].join(' ');
  let formatter = moneyFormatters.get(key);
  if (!formatter) {
    formatter = withRegionalLocale(
      config,
      (locale) =>
        new Intl.NumberFormat(locale, {
          style: 'currency',
          currency: config.currencyCode,
          // The platform refuses a minimum above the maximum.
          minimumFractionDigits: Math.min(minimumFractionDigits, maximumFractionDigits),
          maximumFractionDigits,
        }),
    );
    moneyFormatters.set(key, formatter);
  }
  // Numeric strings are not converted: '12' is written as 0, like NaN and Infinity.
  return writeNumber(formatter, typeof amount === 'number' && Number.isFinite(amount) ? amount : 0);
}
