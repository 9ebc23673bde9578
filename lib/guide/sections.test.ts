/*
 * Runs the search over the real guide texts, so rewording a topic can change these results.
 */
import { expect, test } from 'vitest';
import { findSections } from './search';
import { guideSections } from './sections';

const ids = (query: string, isStoreEdition = true) =>
  findSections(guideSections(isStoreEdition), query).map(({ id }) => id);

test('a topic is found with and without accents, and across the seam of two texts', () => {
  expect(ids('  COTIZACION ')).toEqual(ids('cotización'));
  // 'taller' ends the title and 'Configura primero' opens the summary; they match because the
  // texts are joined with a space.
  expect(ids('taller configura primero')).toEqual(['inicio']);
  // A blank query returns the whole store edition, ten topics without the web one.
  expect(ids('  ')).toHaveLength(10);
});

test('the edition of the store says nothing of the one for browsers', () => {
  expect(ids('web')).toEqual([]);
  expect(ids('web', false)).toEqual(['web']);
});
