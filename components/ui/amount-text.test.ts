/*
 * Checks how typed amounts become text with a decimal point, for regions that write a point and
 * for those that write a comma. Each amount goes in whole and key by key, and both ways must end
 * in the same text.
 */
import { expect, test } from 'vitest';
import { amountReader } from './amount-text';

const pasted = (text: string, hasDecimalComma: boolean) => amountReader(hasDecimalComma)(text);

/** With "<" for the key that deletes. */
function typedOneByOne(text: string, hasDecimalComma: boolean) {
  // One reader serves all keys, and what it returned is the text that the next key is added to, as
  // in a field that shows its own value.
  const read = amountReader(hasDecimalComma);
  return [...text].reduce((held, key) => read(key === '<' ? held.slice(0, -1) : held + key), '');
}

// [typed, Mexico (decimal point), Spain (decimal comma)]
test.each([
  ['1500', '1500', '1500'],
  ['1500.5', '1500.5', '1500.5'],
  ['$1,234,567.50', '1234567.50', '1234567.50'],
  ['1.250,50', '1250.50', '1250.50'],
  ['1.234.567,50 €', '1234567.50', '1234567.50'],
  ['1500,5', '1500.5', '1500.5'],
  ['12,5', '12.5', '12.5'],
  ['90,75', '90.75', '90.75'],
  ['1,250', '1250', '1.25'],
  ['1,250.75', '1250.75', '1250.75'],
  ['12,345,678', '12345678', '12345678'],
  ['2.899.336', '2899336', '2899336'],
  ['2,899,336.50', '2899336.50', '2899336.50'],
  ['0,125', '0.125', '0.12'],
  ['15.000', '15.000', '15000'],
  ['12,345', '12345', '12.34'],
  ['0.125', '0.125', '0.125'],
  ['12..5', '12.5', '12.5'],
])('%s reads as %s with a decimal point and as %s with a decimal comma, typed or pasted', (text, point, comma) => {
  expect([pasted(text, false), typedOneByOne(text, false)]).toEqual([point, point]);
  if (comma !== null) expect([pasted(text, true), typedOneByOne(text, true)]).toEqual([comma, comma]);
});

test('a digit that is corrected on the way leaves the signs that group thousands', () => {
  // In the last case the grouping commas are gone from the held text, so six deletions turn
  // 1250000 into 1. The comma typed next is then a decimal sign, which gives 1.5.
  expect(
    ['2,7<899,336', '2,87<99,336.50', '1,<,250,000', '1,250,000<<<<<<,5'].map((keys) => typedOneByOne(keys, false)),
  ).toEqual(['2899336', '2899336.50', '1250000', '1.5']);
  expect(['2.7<899.336', '2.899.336,57<0'].map((keys) => typedOneByOne(keys, true))).toEqual(['2899336', '2899336.50']);
});

test('an amount that the field already held keeps its decimals, a pasted one has a point of its own', () => {
  // One digit more after a held 12.34: the point remains a decimal point despite the comma region,
  // and the third decimal is dropped.
  expect(amountReader(true, '12.34')('12.345')).toBe('12.34');
  expect(amountReader(true, '12.34')('112.34')).toBe('112.34');
  // This text doesn't continue the held one, so its point groups thousands.
  expect(amountReader(true, '12.34')('15.000')).toBe('15000');
  expect(amountReader(false, '12.34')('12.345')).toBe('12.345');
  expect(amountReader(false, '1234.5')('1,234.5')).toBe('1234.5');
  expect(amountReader(false, '12.34')('1,250')).toBe('1250');
});
