/*
 * Checks how a piece changes to one finish and how profiles without a finish get one. The tests
 * share a line with two grid designs, whose muntins are of different profiles, and a piece that
 * has the small design.
 */
import { expect, test } from 'vitest';
import { fixtureLine, formulaOf, usageOf } from './line-fixture';
import { selectionsInFinish, withMissingFinishes } from './piece-finishes';

const muntins = (templateId: string, profileId: string) => ({
  ...usageOf(profileId),
  id: `of-${templateId}`,
  templateId,
  leafSlotIds: [],
  visualElementCount: 1,
  fabricationMode: null,
  formula: formulaOf('B'),
});

/** Its frame, its leaves and the muntins of its small design are made in white too, those of the large one are not. */
const line = fixtureLine({
  gridTemplates: [
    { id: 'small', name: '', baseSpaces: 2, heightSpaces: 2 },
    { id: 'large', name: '', baseSpaces: 3, heightSpaces: 3 },
  ],
  gridUsages: [muntins('small', 'muntin'), muntins('large', 'wide')],
});
const natural = { finishId: 'natural', pricePerBar: 500 };
line.profiles = line.profiles.map((profile) => ({
  ...profile,
  finishPrices: [natural, { finishId: 'blanco', pricePerBar: 600 }],
}));
const [frame] = line.profiles;
// "wide" is a copy of the frame profile priced in natural only, which is what rules out white for
// the large design.
if (frame) line.profiles.push({ ...frame, id: 'wide', finishPrices: [natural] });

/**
 * "hoja" has no finish here, which is the gap that withMissingFinishes has to fill.
 */
const piece = {
  customVariantId: 'window',
  customGridEnabled: true,
  customGridTemplateId: 'small',
  customFinishId: 'natural',
  customProfileFinishSelections: { marco: 'natural', muntin: 'natural', wide: 'natural' },
};

test('a piece is made in every finish that the muntins of its own design have', () => {
  // "wide" drops out: the small design doesn't use it, and the finish it holds isn't the one asked
  // for.
  expect(selectionsInFinish(line, piece, 'blanco')).toEqual({ marco: 'blanco', hoja: 'blanco', muntin: 'blanco' });
  expect(selectionsInFinish(line, { ...piece, customGridTemplateId: 'large' }, 'blanco')).toBeNull();
});

test('a profile that the line got since takes the finish of the piece, and no other loses its own', () => {
  const all = { marco: 'natural', hoja: 'natural', muntin: 'natural', wide: 'natural' };
  expect(withMissingFinishes(line, piece)).toEqual(all);
  // Here "wide" stays, as it already holds natural.
  expect(selectionsInFinish(line, piece, 'natural')).toEqual(all);
});
