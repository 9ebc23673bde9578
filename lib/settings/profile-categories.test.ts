/*
 * Ties the categories to the price table keys, order included, and to the stock categories they
 * refer to.
 */
import { expect, test } from 'vitest';
import { PROFILE_CATEGORIES } from './profile-categories';
import { PROFILE_PRICE_TABLE_KEYS } from './record-keys';

test('every price table is in one category, and every category is in stock under one that has its own bars', () => {
  expect(PROFILE_CATEGORIES.map(({ field }) => field)).toEqual(PROFILE_PRICE_TABLE_KEYS);
  const withOwnBars = PROFILE_CATEGORIES.filter(({ id, stockCategory }) => id === stockCategory).map(({ id }) => id);
  // Of the 16 categories, three fixed and two composite ones use another's bars, which leaves 11.
  expect(withOwnBars).toHaveLength(11);
  expect(withOwnBars).toEqual(expect.arrayContaining(PROFILE_CATEGORIES.map(({ stockCategory }) => stockCategory)));
});
