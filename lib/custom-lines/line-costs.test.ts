/*
 * Checks that costs are merged into a line by id: prices come from the costs, the rest from the
 * line, and the builder's status follows from the result.
 */
import { expect, test } from 'vitest';
import { setCustomHardwareUnitPrice, setCustomProfileFinishPrice } from './commercial-state';
import { withCustomLineCosts } from './line-costs';
import { fixtureLine, usageOf } from './line-fixture';

const line = fixtureLine({ profileUsages: [usageOf('marco')] });

test('costs typed in one copy join what the other copy stored meanwhile', () => {
  const priced = setCustomHardwareUnitPrice(
    setCustomProfileFinishPrice(line, 'hoja', 'natural', 650),
    'carretilla',
    14,
  );
  const added = line.profiles.slice(0, 1).map((profile) => ({ ...profile, id: 'nuevo' }));
  const variants = fixtureLine({ profileUsages: [usageOf('marco', { quantity: 4 })] }).variants;
  // The line brings the newer variants and profiles, `priced` only the prices. It doesn't know
  // "nuevo", which so keeps the 900 copied from "marco".
  const joined = withCustomLineCosts({ ...line, variants, profiles: [...added, ...line.profiles] }, priced);
  expect(joined.variants).toEqual(variants);
  expect(joined.profiles.map(({ id, finishPrices }) => [id, finishPrices?.[0]?.pricePerBar])).toEqual([
    ['nuevo', 900],
    ['marco', 900],
    ['hoja', 650],
    ['muntin', 300],
  ]);
  expect(joined.hardware.map(({ unitPrice }) => unitPrice)).toEqual([14]);
});

test('a line that loses the price of a profile in use is no longer ready', () => {
  // An empty list still counts as given and replaces the stored prices.
  const costs = { profiles: [{ id: 'marco', finishPrices: [] }], hardware: [] };
  expect(withCustomLineCosts(line, costs).builder?.status).toBe('draft');
});
