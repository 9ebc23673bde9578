/*
 * Checks what a custom line's variant offers as grids and what becomes of the one that a quotation
 * holds. The tests share one line with two templates and change single fields of the held choice.
 */
import { expect, test } from 'vitest';
import { fixtureLine, formulaOf, usageOf } from '@/lib/custom-lines/line-fixture';
import type { CustomGridUsage } from '@/lib/custom-lines/types';
import { customGridChoice } from './custom-grid-choice';

/**
 * A horizontal rule of the template 'large' unless the changes, spread last, say otherwise.
 */
const usage = (id: string, changes: Partial<CustomGridUsage>): CustomGridUsage => ({
  ...usageOf('muntin'),
  id,
  templateId: 'large',
  leafSlotIds: [],
  orientation: 'horizontal',
  visualElementCount: 1,
  fabricationMode: null,
  formula: formulaOf('B'),
  ...changes,
});

/**
 * No usage belongs to 'bare', so it has nothing to cut and isn't offered. The profile 'gone' is
 * missing from the line, which leaves its rule without a profile name.
 */
const line = fixtureLine({
  gridTemplates: [
    { id: 'bare', name: '', baseSpaces: 2, heightSpaces: 2 },
    { id: 'large', name: '', baseSpaces: 4, heightSpaces: 3 },
  ],
  gridUsages: [usage('across', {}), usage('down', { orientation: 'vertical', profileId: 'gone' })],
});
const held = { customVariantId: 'window', customGridEnabled: true, customGridTemplateId: 'large' };

test('the chosen design says which bars it puts into a leaf', () => {
  const grid = customGridChoice(line, held);
  expect(grid?.offered.map(({ template, ruleCount }) => [template.id, ruleCount])).toEqual([['large', 2]]);
  expect(grid?.isGone).toBe(false);
  // Bars are one fewer than the spaces they divide: 3 spaces in height take 2 horizontal bars, 4
  // along the base take 3 vertical ones.
  expect(grid?.rules).toEqual([
    { id: 'across', profileName: 'Perfil muntin', orientation: 'horizontal', barsPerLeaf: 2 },
    { id: 'down', profileName: null, orientation: 'vertical', barsPerLeaf: 3 },
  ]);
});

test('no grid is chosen while it is off or has no bars at all, and no variant offers none', () => {
  expect(customGridChoice(line, { ...held, customGridEnabled: false })).toMatchObject({ chosen: null, rules: [] });
  expect(customGridChoice(fixtureLine(), held)).toMatchObject({ chosen: null, offered: [] });
  expect(customGridChoice(line, { ...held, customVariantId: 'other' })).toBeNull();
});

// With null the first template is meant, here 'bare', which has no bars; 'large' must not step in
// for it.
test.each(['deleted', 'bare', null])('a piece whose design is gone gets no other one by itself: %s', (templateId) => {
  const grid = customGridChoice(line, { ...held, customGridTemplateId: templateId });
  expect(grid).toMatchObject({ chosen: null, isGone: true });
});
