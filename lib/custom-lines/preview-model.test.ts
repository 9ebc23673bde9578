/*
 * Checks what the preview model shows while choices are still open, and what it does with a chosen
 * finish that the catalogue lacks. Both tests use one variant with gaps left in it on purpose, so
 * that the fallbacks for role, leaves and finish come into play.
 */
import { expect, test } from 'vitest';
import { DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import { fixtureLine, formulaOf, slotsOf, usageOf } from './line-fixture';
import { buildCustomQuotePreviewModel } from './preview-model';
import type { CustomVariant } from './types';

/**
 * The first leaf and the first usage have no role, and the grid usages list no leaves. The
 * template has one space across the base and three along the height, which means no vertical bars
 * and two horizontal ones.
 */
const [variant] =
  fixtureLine({
    apertureType: 'abatible',
    slidingPattern: null,
    leafSlots: slotsOf('abatible', 'fija').map((slot, index) => (index === 0 ? { ...slot, role: null } : slot)),
    profileUsages: [usageOf('marco', { assemblyRole: null }), usageOf('marco', { id: 'middle', assemblyRole: 'leaf' })],
    gridTemplates: [{ id: 'grid', name: '', baseSpaces: 1, heightSpaces: 3 }],
    gridUsages: (['horizontal', 'vertical'] as const).map((orientation) => ({
      id: orientation,
      templateId: 'grid',
      profileId: 'muntin',
      leafSlotIds: [],
      orientation,
      quantity: 1,
      visualElementCount: 1,
      fabricationMode: null,
      formula: formulaOf('B'),
      cutEnds: null,
    })),
  }).variants ?? [];

const preview = (includeGrid: boolean, profileFinishSelections?: Record<string, string>) =>
  buildCustomQuotePreviewModel({
    line: fixtureLine(),
    variant: variant as CustomVariant,
    widthCm: 150,
    heightCm: 120,
    includeGrid,
    profileFinishSelections,
    finishCatalog: [...DEFAULT_ALUMINUM_FINISHES],
  });

// The leaf without a role takes the aperture type, and the two usages of the same profile merge
// into one finish entry that carries both roles.
test('a piece is drawn before its choices are made: in the first finish, with its grid over every leaf', () => {
  const { leaves, grids, materials, profileFinishes } = preview(true);
  expect(leaves.map(({ role }) => role)).toEqual(['abatible', 'fija']);
  // One column has no bars between columns.
  expect(grids).toMatchObject([{ id: 'horizontal', visualElementCount: 2, leafSlotIds: ['leaf-0', 'leaf-1'] }]);
  expect(materials).toMatchObject([{ kind: 'glass', label: 'claro 6 mm' }]);
  expect(profileFinishes).toMatchObject([{ finishName: 'Natural', assemblyRoles: ['frame', 'leaf'] }]);
});

// Leaving the grid out empties the list of bars but keeps the selected template. The id 'cobre'
// matches nothing in the catalogue, so it doubles as the name and the render colour is the fixed
// fallback.
test('chosen finishes are shown, and one that is gone by its id; without a grid the design stays known', () => {
  const { grids, selectedGridTemplate, profileFinishes } = preview(false, { marco: 'cobre' });
  expect([grids, selectedGridTemplate?.id]).toEqual([[], 'grid']);
  expect(profileFinishes).toMatchObject([{ finishId: 'cobre', finishName: 'cobre', renderHex: '#64748B' }]);
});
