/*
 * Checks the count of openings left to quote: of a to d, the history has a and b and `taken` has
 * c, so one remains; null and undefined entries match no opening.
 */
import { expect, test } from 'vitest';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { countPendingOpenings } from './quoted-openings';
import type { Project } from './types';

test('openings that this quotation or the history has are not left to quote', () => {
  const openings = ['a', 'b', 'c', 'd'].map((id) => ({ id }));
  const project = { survey: { openings } } as unknown as Project;
  const history = [sampleQuotation({ openingId: 'a', openingIds: ['a', 'b'] })];
  expect(countPendingOpenings(project, ['c', null, undefined], history)).toBe(1);
  expect(countPendingOpenings(undefined, [], history)).toBe(0);
});
