/*
 * Checks both directions of length handling: typed text becomes centimetres or an error code, and
 * centimetres become text in the chosen unit and language. Separators, unit words and fractions
 * are covered along with what must be refused.
 */
import { expect, test } from 'vitest';
import { formatMeasurement, formatMeasurementInputValue, parseMeasurementInput } from './measurement';
import type { AppLanguage, InchPrecision, MeasurementUnit } from './types';

// Workshops type as their calculator does: commas or points, unit words, inch marks, fractions with or without hyphen.
// Each length is the very number that centimetres would give: the last binary digit can change a cut and the price.
test.each<[MeasurementUnit, string, number | string]>([
  ['cm', ' 120,5 cm ', 120.5],
  ['cm', '1.234,5', 1234.5],
  ['cm', '1,234.5', 1234.5],
  ['cm', '1.234.567,89', 1234567.89],
  ['cm', '1 205,5', 1205.5],
  ['cm', '1,234,5', 'invalid'],
  ['cm', '1.2.3', 'invalid'],
  ['cm', '120 mm', 'invalid'],
  ['cm', '1e3', 'invalid'],
  ['cm', '.', 'invalid'],
  ['cm', '  ', 'empty'],
  ['cm', '-5', -5],
  ['cm', '.5', 0.5],
  ['cm', '5.', 5],
  ['mm', '1205 MM', 120.5],
  ['mm', '2781.3', 278.13],
  ['mm', '1,500', 150],
  ['mm', '1.205 mm', 120.5],
  ['mm', '0,500', 0.05],
  ['mm', '1,50', 0.15],
  ['cm', '1,500', 1.5],
  ['in', '48 1/2″', 123.19],
  ['in', '48-1/2 pulg.', 123.19],
  ['in', 'pulgadas 48 1 / 2', 123.19],
  ['in', '48.5 in', 123.19],
  ['in', '30 1/4', 76.835],
  ['in', '3/4', 1.905],
  ['in', '-2 1/4', -5.715],
  ['in', '48 1/0', 'zero_denominator'],
  ['in', '48in', 'invalid'],
  ['in', '48 - 1/2', 'invalid'],
  ['in', '- 1/2', 'invalid'],
  ['in', '"', 'empty'],
  ['in', `${'9'.repeat(400)}/3`, 'not_finite'],
])('in %s, "%s" reads as %s', (unit, typed, expected) => {
  const result = parseMeasurementInput(typed, { unit, inchPrecision: 16 });
  // `toBe` allows no tolerance: 48 1/2 inches must be exactly 123.19.
  expect(result.ok ? result.canonicalCm : result.error).toBe(expected);
});

// Inches are rounded as a whole to the chosen fraction and then reduced: 120.5 cm is 47.44 inches
// or 379.5 eighths, so 380, which is 47 4/8 and shows as 47 1/2. Likewise 30.479 cm carries over
// to 12, and −0.01 cm rounds to zero and loses its sign.
test.each<[number, MeasurementUnit, InchPrecision, AppLanguage, string]>([
  [120.5, 'cm', 16, 'es', '120.5 cm'],
  [1234.5, 'cm', 16, 'pt-BR', '1234,5 cm'],
  [100 / 3, 'cm', 16, 'hi', '33.333 cm'],
  [12.345678, 'mm', 16, 'es', '123.46 mm'],
  [-0.0001, 'cm', 16, 'es', '0 cm'],
  [123.19, 'in', 16, 'es', '48 1/2″'],
  [610, 'in', 32, 'es', '240 5/32″'],
  [120.5, 'in', 8, 'es', '47 1/2″'],
  [30.479, 'in', 16, 'es', '12″'],
  [-1.27, 'in', 16, 'es', '-1/2″'],
  [-0.01, 'in', 16, 'es', '0″'],
  [NaN, 'in', 16, 'es', '—'],
])('%f cm in %s (1/%i, %s) shows as %s', (centimeters, unit, inchPrecision, language, shown) => {
  expect(formatMeasurement(centimeters, { unit, inchPrecision }, language)).toBe(shown);
});

test('a field without a length stays empty', () => {
  // The dash that `formatMeasurement` shows for a missing length would be unreadable as input, so
  // a field gets an empty text.
  expect(formatMeasurementInputValue(Infinity, { unit: 'cm', inchPrecision: 16 })).toBe('');
});
