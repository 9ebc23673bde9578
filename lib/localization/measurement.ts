import { ungrouped } from '@/lib/records/ungrouped';
import { writeNumber } from './numbers';
import type {
  AppLanguage,
  InchPrecision,
  MeasurementParseResult,
  MeasurementPreferences,
  MeasurementSnapshot,
  MeasurementUnit,
} from './types';

export const MEASUREMENT_UNITS: readonly MeasurementUnit[] = ['cm', 'mm', 'in'];
export const INCH_PRECISIONS: readonly InchPrecision[] = [8, 16, 32];
export const DEFAULT_MEASUREMENT_PREFERENCES: MeasurementPreferences = { unit: 'cm', inchPrecision: 16 };
export const MEASUREMENT_UNIT_LABELS: Record<MeasurementUnit, string> = { cm: 'cm', mm: 'mm', in: 'in' };

/** Lengths are written as the interface's language writes numbers; only money follows the region. */
export const MEASUREMENT_NUMBER_LOCALES: Record<AppLanguage, string> = {
  es: 'es-MX',
  en: 'en-US',
  'pt-BR': 'pt-BR',
  hi: 'hi-IN',
  // Some phones' engines don't know "zh-CN" and write in their own language instead.
  'zh-Hans': 'zh-Hans',
};

const MILLIMETERS_PER_CENTIMETER = 10;
const CENTIMETERS_PER_INCH = 2.54;
const NOT_A_LENGTH = '—';

export function isMeasurementUnit(value: unknown): value is MeasurementUnit {
  return MEASUREMENT_UNITS.some((unit) => unit === value);
}

export function isInchPrecision(value: unknown): value is InchPrecision {
  return INCH_PRECISIONS.some((precision) => precision === value);
}

export function normalizeMeasurementPreferences(value: unknown): MeasurementPreferences {
  const { unit, inchPrecision } = (value ?? {}) as Partial<Record<keyof MeasurementPreferences, unknown>>;
  return {
    unit: isMeasurementUnit(unit) ? unit : DEFAULT_MEASUREMENT_PREFERENCES.unit,
    inchPrecision: isInchPrecision(inchPrecision) ? inchPrecision : DEFAULT_MEASUREMENT_PREFERENCES.inchPrecision,
  };
}

export function toCanonicalCentimeters(value: number, unit: MeasurementUnit): number {
  if (!Number.isFinite(value)) return NaN;
  if (unit === 'mm') return asWritten(value / MILLIMETERS_PER_CENTIMETER);
  return unit === 'in' ? asWritten(value * CENTIMETERS_PER_INCH) : value;
}

export function fromCanonicalCentimeters(centimeters: number, unit: MeasurementUnit): number {
  if (!Number.isFinite(centimeters)) return NaN;
  if (unit === 'mm') return asWritten(centimeters * MILLIMETERS_PER_CENTIMETER);
  return unit === 'in' ? asWritten(centimeters / CENTIMETERS_PER_INCH) : centimeters;
}

/**
 * The number that somebody would write for a converted length. What binary fractions add to it tips roundings: the same
 * window would be cut and priced differently in each unit.
 */
const asWritten = (length: number): number => Number(length.toPrecision(15));

/** Reads a typed length. Zero and negative lengths read too: whether they are allowed is the caller's business. */
export function parseMeasurementInput(text: string, preferences: MeasurementPreferences): MeasurementParseResult {
  const typed = text.trim();
  if (!typed) return { ok: false, error: 'empty' };
  if (preferences.unit === 'in') return parseInches(typed);

  // Only the chosen unit's own word goes: "120 mm" typed in centimetres is a slip, not 120 cm.
  const normalizedInput = typed.replace(preferences.unit === 'mm' ? /mm$/i : /cm$/i, '').trim();
  // "1,500" or "1.500" is one and a half metres: nobody measures thousandths of a millimetre.
  const value = parseDecimal(preferences.unit === 'mm' ? ungrouped(normalizedInput) : normalizedInput);
  return value === null ? { ok: false, error: 'invalid' } : parsed(value, preferences.unit, normalizedInput);
}

function parsed(displayValue: number, unit: MeasurementUnit, normalizedInput: string): MeasurementParseResult {
  const canonicalCm = toCanonicalCentimeters(displayValue, unit);
  if (!Number.isFinite(canonicalCm)) return { ok: false, error: 'not_finite' };
  return { ok: true, canonicalCm, displayValue, normalizedInput };
}

const INCH_MARKS = /[″”"]/g;
const INCH_WORDS = /\b(?:inches|inch|in|pulgadas|pulgada|pulg)\b\.?/gi;
/** "3/4", "48 1/2" or "48-1/2": sign, whole number, numerator, denominator. */
const INCH_FRACTION = /^([+-]?)(?:(\d+)(?:\s+|-))?(\d+)\s*\/\s*(\d+)$/;

function parseInches(typed: string): MeasurementParseResult {
  const normalizedInput = typed.replace(INCH_MARKS, '').replace(INCH_WORDS, '').trim();
  if (!normalizedInput) return { ok: false, error: 'empty' };

  const fraction = INCH_FRACTION.exec(normalizedInput);
  if (fraction) {
    const [, sign, whole = '0', numerator, denominator] = fraction;
    if (Number(denominator) === 0) return { ok: false, error: 'zero_denominator' };
    const magnitude = Number(whole) + Number(numerator) / Number(denominator);
    return parsed(sign === '-' ? -magnitude : magnitude, 'in', normalizedInput);
  }
  const value = parseDecimal(normalizedInput);
  return value === null ? { ok: false, error: 'invalid' } : parsed(value, 'in', normalizedInput);
}

function parseDecimal(text: string): number | null {
  const decimal = normalizeDecimalInput(text);
  if (!/^[+-]?(?:\d+(?:\.\d*)?|\.\d+)$/.test(decimal)) return null;
  const value = Number(decimal);
  return Number.isFinite(value) ? value : null;
}

/** With commas and points in one text the rightmost is the decimal sign and the others group thousands. */
function normalizeDecimalInput(text: string): string {
  const compact = text.replace(/\s+/g, '');
  const comma = compact.lastIndexOf(',');
  const point = compact.lastIndexOf('.');
  if (comma < 0) return compact;
  // Of several commas alone only the first becomes a point, so that "1,234,5" stays unreadable.
  if (point < 0) return compact.replace(',', '.');
  const decimalSign = Math.max(comma, point);
  const digits = (part: string) => part.replace(/[.,]/g, '');
  return `${digits(compact.slice(0, decimalSign))}.${digits(compact.slice(decimalSign + 1))}`;
}

/** Inches with the fraction reduced, as "48 1/2". */
export function formatFractionalInches(inches: number, precision: InchPrecision): string {
  // Rounding the whole length, not its fraction, carries 15/16 and a bit over to the next inch.
  const parts = Math.round(Math.abs(inches) * precision);
  if (!Number.isFinite(parts)) return NOT_A_LENGTH;
  const sign = inches < 0 && parts > 0 ? '-' : '';
  const whole = Math.floor(parts / precision);
  const rest = parts % precision;
  if (rest === 0) return `${sign}${whole}`;
  const divisor = greatestCommonDivisor(rest, precision);
  const fraction = `${rest / divisor}/${precision / divisor}`;
  return whole > 0 ? `${sign}${whole} ${fraction}` : `${sign}${fraction}`;
}

function greatestCommonDivisor(a: number, b: number): number {
  return b === 0 ? a : greatestCommonDivisor(b, a % b);
}

export function measurementUnitSymbol(unit: MeasurementUnit): string {
  return unit === 'in' ? '″' : unit;
}

/** The text of a length in an input field: without unit, empty when there is no length. */
export function formatMeasurementInputValue(
  centimeters: number,
  preferences: MeasurementPreferences,
  language: AppLanguage = 'es',
): string {
  const value = fromCanonicalCentimeters(centimeters, preferences.unit);
  if (!Number.isFinite(value)) return '';
  if (preferences.unit === 'in') return formatFractionalInches(value, preferences.inchPrecision);
  return formatDecimal(value, language, preferences.unit === 'mm' ? 2 : 3);
}

const decimalFormatters = new Map<string, Intl.NumberFormat>();

function formatDecimal(value: number, language: AppLanguage, maximumFractionDigits: number): string {
  const key = `${language} ${maximumFractionDigits}`;
  let formatter = decimalFormatters.get(key);
  if (!formatter) {
    const locale = MEASUREMENT_NUMBER_LOCALES[language];
    formatter = new Intl.NumberFormat(locale, { useGrouping: false, maximumFractionDigits });
    decimalFormatters.set(key, formatter);
  }
  return writeNumber(formatter, value);
}

/** A length as screens and documents show it. */
export function formatMeasurement(
  centimeters: number,
  preferences: MeasurementPreferences,
  language: AppLanguage = 'es',
  withUnit = true,
): string {
  const value = formatMeasurementInputValue(centimeters, preferences, language);
  if (!value) return NOT_A_LENGTH;
  if (!withUnit) return value;
  return preferences.unit === 'in' ? `${value}″` : `${value} ${preferences.unit}`;
}

const PLACEHOLDERS: Record<MeasurementUnit, string> = { cm: '120.5', mm: '1205', in: '48 1/2' };

export function measurementInputPlaceholder(preferences: MeasurementPreferences): string {
  return PLACEHOLDERS[preferences.unit];
}

export function createMeasurementSnapshot(
  canonicalCm: number,
  originalInput: string,
  preferences: MeasurementPreferences,
): MeasurementSnapshot {
  const { unit, inchPrecision } = preferences;
  const snapshot = { canonicalCm, originalInput, inputUnit: unit };
  return unit === 'in' ? { ...snapshot, inchPrecision } : snapshot;
}
