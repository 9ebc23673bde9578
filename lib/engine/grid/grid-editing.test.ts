/*
 * Follows a grid through the editor: changing the number of bars in a region, offering counters
 * for its parts, telling automatic layouts from edited ones, and reading older records. Most cases
 * share one layout, BANDS, whose nested regions show what happens to bars inside a part when the
 * bars around it change. Ratios are measured against the whole leaf, not against the region that a
 * bar splits.
 */
import { expect, test } from 'vitest';
import { regionalBarsFromLegacyConfig } from './grid-config-bars';
import { buildGridEditorControlModel } from './grid-editor-controls';
import { asDrawnByHand, countRegionalIntermediates, isAutomaticGridLayout } from './grid-layout';
import { distributeProfilePositions, redistributeRegionalBars } from './grid-redistribution';
import type { GridBarType, RegionalBar } from '../types';

/**
 * Each bar is a muntin of its own here, because its logicalId repeats its id.
 */
const bar = (id: string, type: GridBarType, positionRatio: number, order: number, parentRegionId = 'root') => ({
  id,
  logicalId: id,
  type,
  positionRatio,
  order,
  parentRegionId,
});

/** Three bands of 50, 100 and 50, each with a bar of its own. */
const BANDS = [
  bar('a', 'H', 0.25, 1),
  bar('b', 'H', 0.75, 2),
  bar('in 0', 'V', 0.5, 3, 'root/0'),
  bar('in 1', 'V', 0.3, 4, 'root/1'),
  bar('deep in 1', 'H', 0.5, 5, 'root/1/1'),
  bar('in 2', 'V', 0.5, 6, 'root/2'),
];

/**
 * The root is 100 wide and 200 high. The last argument ends up in the ids of new bars, so a fixed
 * word makes them predictable.
 */
function withHorizontals(count: number, bars: RegionalBar[] = BANDS) {
  const root = { id: 'root', bounds: { left: 0, top: 0, right: 100, bottom: 200 } };
  return redistributeRegionalBars(bars, root, 'H', count, 100, 200, 'now');
}

test('one more bar spreads all of them, and what lay in a part moves with it', () => {
  const places = withHorizontals(3).map(({ id, parentRegionId, positionRatio }) => [id, parentRegionId, positionRatio]);
  // The middle band, from 50 to 150, becomes the one from 100 to 150, so its contents move from
  // root/1 to root/2. The deep bar stood halfway down it, at 100, and stays halfway at 125, which
  // is 0.625 of 200. The upright ones keep their ratios, as no width has changed.
  expect(places).toEqual([
    ['a', 'root', 0.25],
    ['b', 'root', 0.5],
    ['in 0', 'root/0', 0.5],
    ['in 1', 'root/2', 0.3],
    ['deep in 1', 'root/2/1', 0.625],
    ['in 2', 'root/3', 0.5],
    ['H-root-now-2', 'root', 0.75],
  ]);
});

test('one bar less clears the parts, and bars across a split region are refused', () => {
  // The bar that is left moves to the middle, and everything that lay inside the bands is gone.
  expect(withHorizontals(1).map(({ id, positionRatio }) => [id, positionRatio])).toEqual([['a', 0.5]]);
  const upright = [bar('v', 'V', 0.5, 1)];
  // toBe asks for the very same array, which is how a refusal can be told from a change.
  expect(withHorizontals(1, upright)).toBe(upright);
});

test('bars leave equal openings, and narrow where they would not fit', () => {
  // Three bars of 4 leave 88 for four openings of 22, so the first centre is at 22 + 2 = 24.
  expect(distributeProfilePositions(0, 100, 3, 4)).toEqual([24, 50, 76]);
  // Two bars of 5 don't fit into 6. Narrowed to 3 each they fill it, with centres at 11.5 and
  // 14.5.
  expect(distributeProfilePositions(10, 16, 2, 5)).toEqual([11.5, 14.5]);
  expect(distributeProfilePositions(0, 100, 0, 4)).toEqual([]);
});

test('the editor counts each split region, and offers to split every other part across', () => {
  const { primaryControls, sectionControls } = buildGridEditorControlModel(BANDS, 100, 200);
  const shown = [...primaryControls, ...sectionControls].map(({ label, type, count }) => `${label} ${type}${count}`);
  // Each part is followed by its own parts before the next one begins. Those with a count of 0
  // aren't split yet and offer the direction across their parent's.
  expect(shown).toEqual([
    'Principales H2',
    'Superior V1',
    'Superior · Izquierda H0',
    'Superior · Derecha H0',
    'Centro V1',
    'Centro · Izquierda H0',
    'Centro · Derecha H1',
    'Centro · Derecha · Superior V0',
    'Centro · Derecha · Inferior V0',
    'Inferior V1',
    'Inferior · Izquierda H0',
    'Inferior · Derecha H0',
  ]);
  expect(buildGridEditorControlModel([]).primaryControls.map(({ label }) => label)).toEqual([
    'Horizontales',
    'Verticales',
  ]);
});

test('an automatic layout that was edited by hand is none any more', () => {
  const automatic = [
    bar('H-auto-1-0-9', 'H', 0.5, 1),
    { ...bar('V-auto-1-0-9-0', 'V', 0.5, 2, 'root/0'), logicalId: '' },
  ];
  expect(isAutomaticGridLayout(automatic)).toBe(true);
  // A single bar without the mark is enough, and an empty grid isn't automatic either.
  expect(isAutomaticGridLayout([...automatic, ...BANDS])).toBe(false);
  expect(isAutomaticGridLayout([])).toBe(false);
  expect(isAutomaticGridLayout(asDrawnByHand(automatic))).toBe(false);
});

test('a grid stored as counts becomes bars', () => {
  const places = (bars: RegionalBar[]) =>
    bars.map(({ type, parentRegionId, positionRatio }) => [type, parentRegionId, positionRatio]);
  // 50 of 200 gives 0.25. The vertical has no stored position, so it stands in the middle of both
  // rows.
  const rows = regionalBarsFromLegacyConfig(
    { intermediosH: 1, intermediosV: 1, posicionesH: [50], firstType: 'H' },
    100,
    200,
  );
  expect(places(rows)).toEqual([
    ['H', 'root', 0.25],
    ['V', 'root/0', 0.5],
    ['V', 'root/1', 0.5],
  ]);
  // Two pieces, one in each row, but a single muntin because they share their logicalId.
  expect(countRegionalIntermediates(rows, 'V')).toBe(1);
  const columns = regionalBarsFromLegacyConfig(
    { intermediosH: 2, intermediosV: 1, posicionesH: [50, 150], firstType: 'V', hPerSection: [1, 2] },
    100,
    200,
  );
  // One position is left for two bars of the second column, which are evenly spread instead.
  expect(places(columns)).toEqual([
    ['V', 'root', 0.5],
    ['H', 'root/0', 0.25],
    ['H', 'root/1', 1 / 3],
    ['H', 'root/1', 2 / 3],
  ]);
});
