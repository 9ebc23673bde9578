import { expect, test } from 'vitest';
import { typedAdjustments } from './professional-draft';

// A cut by a misread adjustment is a lost bar: what isn't plainly a length leaves the number before it.
test.each([
  ['2,50', 2.5],
  [' 12.25 ', 12.25],
  ['', 0],
  ['-3', 10.8],
  ['1,2,5', 10.8],
  ['3 cm', 10.8],
])('%j typed over 10.8 cm is read as %d cm', (typed, centimetres) => {
  expect(typedAdjustments({ values: { recess: 10.8, rail: 4 }, texts: { recess: typed } })).toEqual({
    recess: centimetres,
    rail: 4,
  });
});

test('a slip in a field that was not changed before leaves it to what is stored', () => {
  expect(typedAdjustments({ values: {}, texts: { recess: '3 cm' } })).toEqual({});
});
