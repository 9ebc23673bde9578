import type { CatalogKey } from './catalogs/es';

/** Language of the interface and of new documents. Spanish is the source and the fallback. */
export type AppLanguage = 'es' | 'en' | 'pt-BR' | 'hi' | 'zh-Hans';

/** Gives the text of a catalog key in the translator's language, with its placeholders filled. */
export type Translator = (key: CatalogKey, parameters?: Record<string, unknown>) => string;

export type MeasurementUnit = 'cm' | 'mm' | 'in';

/** The finest inch fraction shown, as its denominator. */
export type InchPrecision = 8 | 16 | 32;

/** How lengths are typed and shown; they are always held in centimetres. */
export interface MeasurementPreferences {
  unit: MeasurementUnit;
  inchPrecision: InchPrecision;
}

/** How money is written. Country and currency are chosen independently. */
export interface RegionalConfig {
  countryCode: string;
  locale: string;
  currencyCode: string;
}

/** What became of a typed length. */
export type MeasurementParseResult =
  | {
      ok: true;
      /** Not rounded. */
      canonicalCm: number;
      /** The value in the unit of entry. */
      displayValue: number;
      /** The typed text without its unit word or inch marks. */
      normalizedInput: string;
    }
  | { ok: false; error: 'empty' | 'invalid' | 'zero_denominator' | 'not_finite' };

/** A typed length as it was entered. */
export interface MeasurementSnapshot {
  canonicalCm: number;
  originalInput: string;
  inputUnit: MeasurementUnit;
  /** Only for lengths entered in inches. */
  inchPrecision?: InchPrecision;
}
