/** Language of the interface and of new documents. Spanish is the source and the fallback. */
export type AppLanguage = 'es' | 'en' | 'pt-BR' | 'hi' | 'zh-Hans';

/** Gives the text of a catalog key in the translator's language, with its placeholders filled. */
export type Translator = (key: string, parameters?: Record<string, unknown>) => string;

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
