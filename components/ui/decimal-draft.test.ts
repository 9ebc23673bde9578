/*
 * Pins how a typed number is read while it is still a draft, and what text is left once the field
 * is done with.
 */
import { expect, test } from 'vitest';
import { committedDecimalText, formatDecimalValue, parseDecimalDraft } from './decimal-draft';

// Each row holds the typed text, the options, then the expected kind, text and value. "12," keeps
// its sign as "12." so that typing can go on, though its value is already 12. The 400 nines exceed
// what a number can hold and count as invalid.
test.each([
  ['  ', {}, 'empty', '', null],
  ['12,', {}, 'number', '12.', 12],
  [',5', {}, 'number', '.5', 0.5],
  ['1 000', {}, 'number', '1000', 1000],
  ['.', {}, 'intermediate', '.', null],
  ['-', { allowNegative: true }, 'intermediate', '-', null],
  ['-,5', { allowNegative: true }, 'number', '-.5', -0.5],
  ['-5', {}, 'invalid', '-5', null],
  ['1.2.3', {}, 'invalid', '1.2.3', null],
  ['1e3', {}, 'invalid', '1e3', null],
  ['1.25', { maxDecimals: 1 }, 'invalid', '1.25', null],
  ['12.', { maxDecimals: 0 }, 'number', '12.', 12],
  ['.5', { maxDecimals: 0 }, 'invalid', '.5', null],
  ['9'.repeat(400), {}, 'invalid', '9'.repeat(400), null],
] as const)('a draft %j with %j is %s', (typed, options, kind, text, value) => {
  expect(parseDecimalDraft(typed, options)).toEqual({ kind, text, value });
});

test('leaving the field writes the number plainly', () => {
  // Drafts without a number, "-" and "x", end as empty text, and "-0" loses its sign.
  expect(
    ['12.', '007', '.5', '-0', '-', 'x'].map((draft) => committedDecimalText(draft, { allowNegative: true })),
  ).toEqual(['12', '7', '0.5', '0', '', '']);
  expect([null, undefined, Number.NaN, -2.75].map(formatDecimalValue)).toEqual(['', '', '', '-2.75']);
});
