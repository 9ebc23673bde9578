/*
 * Checks which swatches need white text and which finishes a custom line offers. The second test
 * builds one line with a price table per profile. It then asks customFinishOptions for that line
 * with the grid off, with the grid on and for an unknown variant.
 */
import { expect, test } from 'vitest';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { createAluminumFinish, DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import { customFinishOptions, isDarkSwatch } from './finish-options';

// The two greys sit on either side of the threshold: 87 weighs 135, which no longer counts as
// dark, and 86 weighs 134.
test.each([
  ['#878787', false],
  ['#868686', true],
  ['#D99C52', false],
  ['#8B6914', true],
])('on %s a white text is right: %s', (hex, white) => expect(isDarkSwatch(hex)).toBe(white));

test('a line of the workshop offers the finishes that every profile of the piece has a price for', () => {
  const rust = createAluminumFinish('Óxido', '#AA5533', DEFAULT_ALUMINUM_FINISHES);
  // Priced in both profiles, so that being inactive is what keeps it out.
  const retired = { ...createAluminumFinish('Retirado', '#123456', DEFAULT_ALUMINUM_FINISHES), active: false };
  const prices = (table: Record<string, number>) =>
    Object.entries(table).map(([finishId, pricePerBar]) => ({ finishId, pricePerBar }));
  // A price of 0, as blanco has in the leaf, counts as none.
  const line = {
    profiles: [
      { id: 'frame', finishPrices: prices({ [rust.id]: 9, [retired.id]: 9, pino: 9, natural: 9, blanco: 9 }) },
      { id: 'leaf', finishPrices: prices({ [rust.id]: 5, [retired.id]: 5, pino: 5, natural: 5, blanco: 0 }) },
      { id: 'muntin', finishPrices: prices({ natural: 2 }) },
    ],
    variants: [
      {
        id: 'v',
        profileUsages: [{ profileId: 'frame' }, { profileId: 'leaf' }],
        gridUsages: [{ profileId: 'muntin' }],
      },
    ],
  } as unknown as CustomLineDefinitionV2;
  const offered = (customVariantId: string, customGridEnabled: boolean) => {
    const grid = { customVariantId, customGridEnabled, customGridTemplateId: null };
    return customFinishOptions(line, grid, [retired, rust]).map(({ key }) => key);
  };

  // The built-in natural and pino come along though the list passed holds neither.
  expect(offered('v', false)).toEqual(['natural', 'pino', rust.id]);
  // With the grid on the muntin counts too, and it has a price for natural alone.
  expect(offered('v', true)).toEqual(['natural']);
  expect(offered('gone', false)).toEqual([]);
});
