/*
 * Checks how a variant's sliding pattern, leaf roles and grid designs are put in order when they
 * are read. The cases start from a fixture variant with a few fields changed and pass it through
 * normalizeCustomVariantDesign, either directly or by way of the two lookups that call it. The
 * last test covers the ids that new grid designs get.
 */
import { expect, test } from 'vitest';
import { createCustomGridTemplate } from './grid-templates';
import { fixtureLine, formulaOf, slotsOf } from './line-fixture';
import type { CustomGridTemplate, CustomGridUsage, CustomVariant } from './types';
import { gridTemplateById, gridUsagesForTemplate, normalizeCustomVariantDesign } from './variant-design';

const variantWith = (changes: Partial<CustomVariant>): CustomVariant => {
  const [variant] = fixtureLine(changes).variants ?? [];
  // The lookup can yield undefined by type, so this guard narrows it and makes a broken fixture
  // fail here and not in an unrelated assertion.
  if (!variant) throw new Error('the line lacks its variant');
  return variant;
};

const template = (id: string, baseSpaces: number, heightSpaces: number, name = ''): CustomGridTemplate => ({
  id: `window:grid-template:${id}`,
  name,
  baseSpaces,
  heightSpaces,
});

const bars = (orientation: CustomGridUsage['orientation'], visualElementCount: number): CustomGridUsage => ({
  id: `${orientation} bars`,
  templateId: null,
  profileId: 'muntin',
  leafSlotIds: ['leaf-0'],
  orientation,
  quantity: 1,
  visualElementCount,
  fabricationMode: null,
  formula: formulaOf('B'),
  cutEnds: null,
});

test.each<[string, Partial<CustomVariant>, string | null, (string | null)[]]>([
  [
    'a pattern that none lists',
    { slidingPattern: null, leafSlots: slotsOf('corrediza', 'fija') },
    'OX',
    ['fija', 'corrediza'],
  ],
  [
    'the pattern that the leaves form',
    { slidingPattern: null, leafSlots: slotsOf('corrediza', 'corrediza') },
    'XX',
    ['corrediza', 'corrediza'],
  ],
  ['one leaf', { leafCount: 1, leafSlots: slotsOf('corrediza') }, null, ['corrediza']],
  ['no sliding window', { apertureType: 'fija', leafSlots: slotsOf('fija', 'fija') }, null, ['fija', 'fija']],
])('the sliding pattern and the roles agree: %s', (_, changes, pattern, roles) => {
  // The roles are compared along with the pattern because a pattern that is found rewrites them:
  // fija on the right becomes OX with fija on the left. With a null pattern the roles stay as
  // given.
  const { slidingPattern, leafSlots } = normalizeCustomVariantDesign(variantWith(changes));
  expect(slidingPattern).toBe(pattern);
  expect(leafSlots.map(({ role }) => role)).toEqual(roles);
});

test.each<[string, CustomGridTemplate, string]>([
  ['stored the wrong way round', template('3x2', 3, 2, '3 x 2'), '2 × 3 "2 × 3"'],
  ['stored so under a name of its own', template('3x2', 3.5, 2, 'Colonial'), '2 × 3 "Colonial"'],
  ['stored right', template('4x3', 4, 3), '4 × 3 "4 × 3"'],
  ['out of bounds', template('own', 0, 15), '1 × 12 "1 × 12"'],
])('a grid design is read once and for all: %s', (_, stored, read) => {
  const once = normalizeCustomVariantDesign(variantWith({ gridTemplates: [stored] }));
  const [design] = once.gridTemplates ?? [];
  expect(`${design?.baseSpaces} × ${design?.heightSpaces} "${design?.name}"`).toBe(read);
  // A second reading must leave the design alone. If it turned the sides again, 2 × 3 would go
  // back to 3 × 2.
  expect(normalizeCustomVariantDesign(once)).toEqual(once);
});

test('bars from before there were designs form one, which is also found by an id that is gone', () => {
  // Bars divide a leaf into one space more than their number, so 3 vertical and 1 horizontal give
  // 4 × 2.
  const variant = variantWith({ gridUsages: [bars('vertical', 3), bars('horizontal', 1)] });
  const design = gridTemplateById(variant, 'gone');
  expect(design).toEqual({
    id: 'window:grid-template:legacy',
    name: 'Cuadrícula configurada · 4 × 2',
    baseSpaces: 4,
    heightSpaces: 2,
  });
  // Both usages have a null templateId, which normalizing replaces with the id of the first
  // design.
  expect(gridUsagesForTemplate(variant)).toHaveLength(2);
  // Unlike gridTemplateById, this lookup doesn't fall back for an unknown id: it finds no cuts.
  expect(gridUsagesForTemplate(variant, 'gone')).toEqual([]);
});

test('a new design gets an id that is free', () => {
  const gridTemplates = [template('2x2', 2, 2), template('2x2:2', 2, 2)];
  // 2.9 counts as 2 spaces, and with 2x2 and 2x2:2 taken the next free suffix is 3.
  expect(createCustomGridTemplate({ id: 'window', gridTemplates }, 2.9, 2).id).toBe('window:grid-template:2x2:3');
});
