/*
 * Sends amounts through the field's filter and then the reader, once for each decimal sign and
 * once for none. The table is entered key by key, where the filter gets its own earlier result
 * back, and also as one paste. Both ways must end in the same amount.
 */
import { expect, test } from 'vitest';
import { keptOfAmount, readAmount, type DecimalSign } from './typed-amount';

const pasted = (text: string, sign: DecimalSign | null) => readAmount(keptOfAmount(text, sign), sign);

/** With "<" for the key that deletes. */
const typed = (keys: string, sign: DecimalSign | null) =>
  readAmount(
    [...keys].reduce((held, key) => keptOfAmount(key === '<' ? held.slice(0, -1) : held + key, sign), ''),
    sign,
  );

// [typed, Mexico (decimal point), Colombia (decimal comma), payments in Colombia (both signs group)]
test.each([
  ['1500', '1500', '1500', '1500'],
  ['1500.5', '1500.5', '1500.5', '1500.5'],
  ['12,5', '12.5', '12.5', '12.5'],
  ['85.000', '85.000', '85000', '85000'],
  ['850,000', '850000', '850.000', '850000'],
  ['1,250.75', '1250.75', '1250.75', '1250.75'],
  ['12,345,678', '12345678', '12345678', '12345678'],
  ['2.899.336', '2899336', '2899336', '2899336'],
  ['$1,234,567.50', '1234567.50', '1234567.50', '1234567.50'],
  ['1.234.567,50 €', '1234567.50', '1234567.50', '1234567.50'],
  ['$1,500.00 M.N.', '1500.00', '1500.00', '1500.00'],
  ['B/. 1,250', '1250', '1.250', '1250'],
  // Typed behind the 0 that a field shows.
  ['085.000', '085.000', '085000', '085000'],
  ['0,125', '0.125', '0.125', '0.125'],
  ['.500', '.500', '.500', '.500'],
  ['12..5', '12.5', '12.5', '12.5'],
  ['12.50.', '12.50', '12.50', '12.50'],
  ['85,000<', '8500', '85.00', '8500'],
  ['85.000<', '85.00', '8500', '8500'],
  ['2,87<99,336.50', '2899336.50', '2899336.50', '2899336.50'],
])('%s reads as %s with a decimal point, as %s with a decimal comma', (text, point, comma, none) => {
  const expected = [point, comma, none];
  const signs = ['.', ',', null] as const;
  // "85,000<" shows why the filter runs at each key: with a decimal point the field already holds
  // 85000, and the deletion leaves 8500. With a decimal comma it still holds "85,000", so "85,00"
  // remains and reads as 85.00.
  expect(signs.map((sign) => typed(text, sign))).toEqual(expected);
  // In a paste "<" would be dropped as a foreign character and delete nothing.
  if (!text.includes('<')) expect(signs.map((sign) => pasted(text, sign))).toEqual(expected);
});

test("the point of a currency begins no cents when a supplier's price is pasted", () => {
  // A point goes with the letter or slash right before it. "$" is neither, so the point of "$.50"
  // stays and begins the cents.
  expect(['S/.1,250', 'S/.50', 'S/. 50', '$.50'].map((text) => pasted(text, '.'))).toEqual(['1250', '50', '50', '.50']);
});
