import {
  DEFAULT_MEASUREMENT_PREFERENCES,
  formatMeasurement,
  MEASUREMENT_NUMBER_LOCALES,
  measurementUnitSymbol,
  normalizeMeasurementPreferences,
} from '@/lib/localization/measurement';
import { normalizeRegionalConfig, withRegionalLocale } from '@/lib/localization/region';
import { isAppLanguage, translate } from '@/lib/localization/translator';
import type { AppLanguage, MeasurementPreferences, Translator } from '@/lib/localization/types';
import type { PieceDocumentData } from './types';

/** What a document says in its own language and units, whatever the app is set to by now. */
export type DocumentPreferences = Pick<PieceDocumentData, 'language' | 'measurementPreferences'>;

export const pdfLanguage = ({ language }: DocumentPreferences): AppLanguage =>
  isAppLanguage(language) ? language : 'es';

export const pdfMeasurements = ({ measurementPreferences }: DocumentPreferences): MeasurementPreferences =>
  normalizeMeasurementPreferences(measurementPreferences ?? DEFAULT_MEASUREMENT_PREFERENCES);

export const pdfLocale = (data: DocumentPreferences): string => MEASUREMENT_NUMBER_LOCALES[pdfLanguage(data)];

export function pdfT(data: DocumentPreferences, ...[key, parameters]: Parameters<Translator>): string {
  return translate(pdfLanguage(data), key, parameters);
}

/** A length in centimetres as the document writes lengths. */
export function pdfMeasure(data: DocumentPreferences, centimeters: number, withUnit = true): string {
  return formatMeasurement(centimeters, pdfMeasurements(data), pdfLanguage(data), withUnit);
}

/** For papers to cut by: rounded to eighths of an inch, as screens may be, half of the cuts would be 0.5 mm off or more. */
export function withCutPrecision<Data extends DocumentPreferences>(data: Data): Data {
  const { unit, inchPrecision } = pdfMeasurements(data);
  return { ...data, measurementPreferences: { unit, inchPrecision: inchPrecision === 8 ? 16 : inchPrecision } };
}

/** What is cut to a length. Centimetres keep their decimals, so that a list of them is read at a glance. */
export function pdfCutLength(data: DocumentPreferences, centimeters: number, decimals = 1, withUnit = true): string {
  if (pdfMeasurements(data).unit !== 'cm') return pdfMeasure(data, centimeters, withUnit);
  const length = decimals === 0 ? String(Math.round(centimeters)) : centimeters.toFixed(decimals);
  return withUnit ? `${length} cm` : length;
}

/** Lengths that come out of one bar, as "300.0 + 250.0 cm". */
export const pdfCutLengths = (data: DocumentPreferences, lengths: readonly number[]): string =>
  lengths.map((length, index) => pdfCutLength(data, length, 1, index === lengths.length - 1)).join(' + ');

export const pdfUnitSymbol = (data: DocumentPreferences): string => measurementUnitSymbol(pdfMeasurements(data).unit);

const LONG_DATE: Intl.DateTimeFormatOptions = { day: 'numeric', month: 'long', year: 'numeric' };

/** "1 de marzo de 2025", as the quotation's region writes it. */
export const regionalDate = (date: Date, regionalConfig: unknown): string =>
  withRegionalLocale(normalizeRegionalConfig(regionalConfig), (locale) => date.toLocaleDateString(locale, LONG_DATE));

/** The same in the document's language. */
export const languageDate = (date: Date, data: DocumentPreferences): string =>
  date.toLocaleDateString(pdfLocale(data), LONG_DATE);
