/*
 * Follows a grid from the quotation into the step and back, mostly on a window of two leaves.
 * storedGridDesign reads it, counters, drawing or taps change it, gridPerSheetOf and
 * gridSectionsOf measure its panes, and quotedGrid writes it. Pane keys read leaf-row-column from
 * 0, so a bar that adds or removes a line can shift them, and many tests ask whether planks
 * follow. A change gives a new design or the very same object, so the designs below can be shared
 * and toBe shows that nothing happened. The last tests cover plank counts and kinds of leaves.
 */
import { expect, test } from 'vitest';
import { fixtureBar } from '@/lib/engine/grid/grid-fixture';
import { isAutomaticGridLayout } from '@/lib/engine/grid/grid-layout';
import { getGridLeafOpeningMetrics } from '@/lib/engine/grid/grid-openings';
import type { GridConfig, GridSections, RegionalBar } from '@/lib/engine/types';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { QuoteState } from '@/lib/quote/types';
import { distributeAutomaticGrid } from './automatic-grid';
import {
  cutsPanesApart,
  type GridDesign,
  gridPerSheetOf,
  gridSectionsOf,
  quotedGrid,
  storedGridDesign,
  withCountStep,
  withLeafBars,
  withNextMaterial,
  withSharedGrid,
} from './grid-design';
import { gridLeafKind } from './grid-leaf-kind';
import { getDuelaInfo, plankJoints } from './plank-strips';

const WINDOW = { ...createDefaultQuoteState(), ancho: 200, alto: 150 };
/**
 * Openings depend on the piece, so a test that changes measures, product or number of leaves has
 * to measure again instead of taking LEAVES.
 */
const leavesOf = (piece: typeof WINDOW) =>
  Array.from({ length: piece.hojas }, (_, leaf) => getGridLeafOpeningMetrics(piece, leaf));
const LEAVES = leavesOf(WINDOW);
const EMPTY = storedGridDesign(WINDOW, LEAVES);
/** One horizontal and one vertical in both leaves. */
const EVEN = withCountStep(withCountStep(EMPTY, 'H', 1, LEAVES, 1), 'V', 1, LEAVES, 2);

const MONUMENTAL = {
  producto: 'puerta_monumental_1400',
  linea: 'serie_1400',
  hojas: 1,
  ancho: 120,
  alto: 260,
  gridSystem1400: 'pilastra_monumental',
} as const;

/**
 * Bound to WINDOW and LEAVES: tests with another piece call gridPerSheetOf and gridSectionsOf
 * themselves.
 */
const panesOf = ({ bars, sections }: GridDesign) => gridSectionsOf(WINDOW, gridPerSheetOf(bars, LEAVES), sections);
const quoted = (design: GridDesign) =>
  quotedGrid(gridPerSheetOf(design.bars, LEAVES), panesOf(design), design.sections);

test('bars of leaves that the piece lost are dropped, and a grid of an older record stands in every leaf', () => {
  const grid: GridConfig = { intermediosH: 1, intermediosV: 0, firstType: 'H' };
  const barred = (held: Partial<typeof WINDOW>) => Object.keys(storedGridDesign({ ...WINDOW, ...held }, LEAVES).bars);
  // Once gridPerSheet is there, gridConfig no longer fills the gaps: leaf 0 stays without bars.
  // Key 2 is past the last leaf, which is 1.
  expect(barred({ gridPerSheet: { 1: grid, 2: grid }, gridConfig: grid })).toEqual(['1']);
  // Counts of 0 in both directions leave no entry for the leaf, not even an empty list.
  expect(barred({ gridPerSheet: { 0: { ...grid, intermediosH: 0 } } })).toEqual([]);
  expect(barred({ gridConfig: grid })).toEqual(['0', '1']);
});

test.each<[string, Partial<QuoteState>, Partial<QuoteState>]>([
  ['a window made lower', {}, { alto: 110 }],
  ['a sash window', { dosHojasConfig: 'guillotina' }, { ancho: 90 }],
  ['a door made lower', MONUMENTAL, { alto: 210 }],
  ['pilasters in place of muntins', { ...MONUMENTAL, gridSystem1400: 'barrotillo_recercado' }, MONUMENTAL],
])('all panes of an even grid stay equal, and keep their planks: %s', (_case, piece, change) => {
  const drawnFor = { ...WINDOW, ...piece };
  // Laid out for the piece before the change; the planks are in the second row, first column of
  // leaf 0.
  const gridPerSheet = gridPerSheetOf(distributeAutomaticGrid(3, 2, leavesOf(drawnFor), 1), leavesOf(drawnFor));
  const gridSections: GridSections = { '0-1-0': { tipo: 'duela', orientacionDuela: 'vertical' } };

  const now = { ...drawnFor, ...change };
  // The old bars meet the new openings here: storedGridDesign lays even grids anew, while the keys
  // of the sections stay as they are.
  const { bars, sections } = storedGridDesign({ ...now, gridPerSheet, gridSections }, leavesOf(now));
  const panes = gridSectionsOf(now, gridPerSheetOf(bars, leavesOf(now)), sections);
  const [first, ...others] = panes.filter(({ hojaIndex }) => hojaIndex === 0);
  // Three horizontals and two verticals make 4 rows of 3 panes, so 12 in the leaf: the first and
  // 11 others.
  expect(others).toHaveLength(11);
  for (const pane of others) {
    // One decimal allows a difference below 0.05 cm, room for the rounding of stored measures.
    expect(pane.ancho).toBeCloseTo(first?.ancho ?? 0, 1);
    expect(pane.alto).toBeCloseTo(first?.alto ?? 0, 1);
  }
  expect(panes.filter(({ material }) => material === 'duela').map(({ sectionKey }) => sectionKey)).toEqual(['0-1-0']);
});

// With other ids a piece counts as changed.
test('bars that stand right already stay the very same', () => {
  const gridPerSheet = gridPerSheetOf(EVEN.bars, LEAVES);
  expect(storedGridDesign({ ...WINDOW, gridPerSheet }, LEAVES).bars).toEqual(EVEN.bars);
});

test('the counters show the grid that the leaves share, which new leaves get too', () => {
  const four = leavesOf({ ...WINDOW, hojas: 4 });
  const stored = storedGridDesign({ ...WINDOW, gridPerSheet: gridPerSheetOf(EVEN.bars, LEAVES) }, four);
  // The record knew two leaves, so leaves 2 and 3 have no bars until withSharedGrid hands them the
  // common grid.
  expect(Object.keys(stored.bars)).toEqual(['0', '1']);
  const shared = withSharedGrid(stored, four, 3);
  expect(shared.counts).toEqual({ H: 1, V: 1 });
  // Counts of 1 and 1 give three bars, as the muntin of one direction is parted by the other and
  // stored as two.
  expect(Object.values(shared.bars).map((bars) => bars.length)).toEqual([3, 3, 3, 3]);

  const drawn = withLeafBars(stored, 1, [fixtureBar('H', 0.3, 1)], four);
  // Leaf 0 has one bar each way and leaf 1 a single horizontal, so nothing is shared: the counts
  // stay 0 and the empty leaves get no grid.
  expect(withSharedGrid(drawn, four, 3)).toEqual(drawn);
  // The counters show 0 for it, and one less must not clear it.
  expect(withCountStep(drawn, 'H', -1, four, 4)).toBe(drawn);
});

test('a bar that was only touched leaves the leaf as it is; a moved one makes its grid hand-made', () => {
  // One pane of planks in each leaf, to see that a change in leaf 0 leaves the choices of leaf 1
  // alone.
  const planks = withNextMaterial(withNextMaterial(EVEN, '0-1-1'), '1-0-0');
  const changed = (place: (bar: RegionalBar) => number) =>
    withLeafBars(
      planks,
      0,
      (planks.bars[0] ?? []).map((held) => ({ ...held, positionRatio: place(held) })),
      LEAVES,
    );
  // A shift of 1e-9 is within what standAlike takes for equal, so the same object comes back and
  // the grid stays automatic.
  expect(changed(({ positionRatio }) => positionRatio + 1e-9)).toBe(planks);

  const moved = changed(({ type, positionRatio }) => (type === 'H' ? 0.4 : positionRatio));
  // The horizontal moves to 0.4 but still bounds the same panes, so no key changes.
  expect(moved.sections).toEqual(planks.sections);
  expect([0, 1].map((leaf) => isAutomaticGridLayout(moved.bars[leaf]))).toEqual([false, true]);
  // Drawing leaves the counts at 1 and 1, so the counter goes on from there. It lays out both
  // leaves again, which drops the hand-made bars and all planks.
  expect(withCountStep(moved, 'V', -1, LEAVES, 3)).toMatchObject({ sections: {}, counts: { H: 1, V: 0 } });
});

test('planks stay between the same bars, wherever these stand', () => {
  /** Two columns, each with a horizontal of its own; the planks are below the right one. */
  const columns = (right: number) => [
    fixtureBar('V', 0.5, 1),
    fixtureBar('H', 0.5, 2, 'root/0'),
    fixtureBar('H', right, 3, 'root/1'),
  ];
  // The horizontals at 0.5 and 0.7 make two row lines across the leaf, though each spans one
  // column. Below 0.7 is therefore row 2, and right of the vertical is column 1.
  const planks = withNextMaterial(withLeafBars(EMPTY, 0, columns(0.7), LEAVES), '0-2-1');
  const plankPanes = (bars: RegionalBar[]) => Object.keys(withLeafBars(planks, 0, bars, LEAVES).sections);
  expect(plankPanes(columns(0.8))).toEqual(['0-2-1']);
  // Past the horizontal of the other column.
  expect(plankPanes(columns(0.3))).toEqual(['0-1-1']);
  // The new vertical at 0.2 stands in the upper left pane, far from the planks, yet it adds a
  // column line before theirs: column 1 becomes 2.
  expect(plankPanes([...columns(0.7), fixtureBar('V', 0.2, 4, 'root/0/0')])).toEqual(['0-2-2']);
  // One more among the bars around them.
  expect(plankPanes([...columns(0.7), fixtureBar('V', 0.8, 4, 'root/1/1')])).toEqual([]);
  // Without its horizontal the right column is a single pane, which isn't the one that the planks
  // were chosen for.
  expect(plankPanes(columns(0.7).slice(0, 2))).toEqual([]);
});

// Planks are kept by row and column: muntins a hair apart are two columns in one measure, and one in another.
test('muntins that look in line make one column in every measure', () => {
  const rows = (horizontal: number) => [
    fixtureBar('H', horizontal, 1),
    fixtureBar('V', 0.5, 2, 'root/0'),
    fixtureBar('V', 0.5002, 3, 'root/1'),
  ];
  // The verticals are 0.0002 apart, less than IN_LINE (0.0005), so the second takes the place of
  // the first.
  const drawn = withLeafBars(EMPTY, 0, rows(0.5), LEAVES);
  // The sections passed are empty, so the key comes from the bars alone. Index 3 is the last of
  // four panes.
  const lowerRight = gridSectionsOf(WINDOW, gridPerSheetOf(drawn.bars, LEAVES), {})[3];
  expect(lowerRight?.sectionKey).toBe('0-1-1');

  // Those of a saved piece stand apart until one of them is moved, and its planks are found where they were.
  const saved: GridDesign = { ...EMPTY, bars: { 0: rows(0.5) }, sections: { '0-1-2': { tipo: 'duela' } } };
  // Moving the horizontal to 0.4 also brings the verticals in line. The two column lines become
  // one, and the planks go from column 2 to 1.
  expect(Object.keys(withLeafBars(saved, 0, rows(0.4), LEAVES).sections)).toEqual(['0-1-1']);
});

test('a pane goes from glass to lying planks, to standing ones and back', () => {
  const materials = [1, 2, 3].map((taps) => {
    // Starts from EVEN and applies withNextMaterial once per tap; the items of the array are of no
    // use.
    const design = Array.from({ length: taps }).reduce<GridDesign>((held) => withNextMaterial(held, '0-1-0'), EVEN);
    const pane = panesOf(design).find(({ sectionKey }) => sectionKey === '0-1-0');
    return [pane?.material, pane?.orientacionDuela];
  });
  expect(materials).toEqual([
    ['duela', 'horizontal'],
    ['duela', 'vertical'],
    ['vidrio', undefined],
  ]);
});

test('the quotation gets the barred leaves, and the material of every pane once one is of planks', () => {
  expect(quoted(EMPTY)).toEqual({ gridPerSheet: null, gridConfig: null, gridSections: null });
  const second = withLeafBars(EMPTY, 1, EVEN.bars[1] ?? [], LEAVES);
  const glass = quoted(second);
  expect(Object.keys(glass.gridPerSheet ?? {})).toEqual(['1']);
  // The very same object as the entry of leaf 1, the first with bars, not a copy of it.
  expect(glass.gridConfig).toBe(glass.gridPerSheet?.[1]);
  expect(glass.gridSections).toBeNull();
  // Pane 1-7-7 doesn't exist in a grid of two by two. Its planks are stored all the same, as leaf
  // 1 has bars, whereas glass is written just for panes that were measured.
  expect(quoted(withNextMaterial(withNextMaterial(second, '1-0-1'), '1-7-7')).gridSections).toEqual({
    '1-0-0': { tipo: 'vidrio' },
    '1-0-1': { tipo: 'duela', orientacionDuela: 'horizontal' },
    '1-1-0': { tipo: 'vidrio' },
    '1-1-1': { tipo: 'vidrio' },
    '1-7-7': { tipo: 'duela', orientacionDuela: 'horizontal' },
  });
});

test('planks are there again once the digit is added that was left out of the width', () => {
  const withWidth = (ancho: number, held: Partial<QuoteState>) => {
    const piece = { ...WINDOW, ...held, ancho };
    const { bars, sections } = storedGridDesign(piece, leavesOf(piece));
    const gridPerSheet = gridPerSheetOf(bars, leavesOf(piece));
    return quotedGrid(gridPerSheet, gridSectionsOf(piece, gridPerSheet, sections), sections);
  };
  const planks = quoted(withNextMaterial(EVEN, '0-1-1'));
  // The inner call saves the piece at 15 cm, the outer one reads that record at 200. Planks are
  // taken from the choices and not from the measured panes, so a pane that has no room meanwhile
  // can't lose them.
  expect(withWidth(200, withWidth(15, planks)).gridSections).toEqual(planks.gridSections);
});

// Where they aren't, the cutting order has one pane for the leaf, and the editor lists none.
test.each<[string, Partial<QuoteState>, boolean]>([
  ['a national window', {}, true],
  ['series 4600', { linea: 'serie_4600' }, false],
  ['series 3500', { linea: 'serie_3500', producto: 'corrediza_3500' }, false],
  ['series 1400', MONUMENTAL, true],
])('between the muntins of %s panes are cut one by one, or once planks stand there', (_case, product, areCut) => {
  const piece = { ...WINDOW, ...product };
  const grid = gridPerSheetOf(distributeAutomaticGrid(1, 1, leavesOf(piece), 1), leavesOf(piece));
  const panes = (sections: GridSections) => gridSectionsOf(piece, grid, sections);
  expect(cutsPanesApart(piece, panes({}))).toBe(areCut);
  // One pane of planks is enough to have the panes of the whole piece cut apart.
  expect(cutsPanesApart(piece, panes({ '0-1-0': { tipo: 'duela' } }))).toBe(true);
});

// Planks are counted across their length and rounded up: with 12.5 cm each, a height of 45 takes
// 3.6, so 4, and a width of 60 takes 4.8, so 5. Without an orientation they lie.
test.each([
  ['lying', 60, 45, 'horizontal', 4, 60, 3],
  ['standing', 60, 45, 'vertical', 5, 45, 4],
  ['one, in a pane as high as a plank', 60, 12.5, undefined, 1, 60, 0],
] as const)('planks in a pane: %s', (_case, ancho, alto, orientacionDuela, cantidad, largoCm, joints) => {
  const pane = { ancho, alto, orientacionDuela };
  expect(getDuelaInfo(pane)).toEqual({ cantidad, largoCm });
  // Joints are between planks, so there is one less than planks, and none for a single one.
  expect(plankJoints(pane)).toHaveLength(joints);
});

// One character per leaf, from leaf 0 on, with "-" where gridLeafKind gives nothing. The same
// number of leaves can differ by line: two are FC in linea_nacional and CC in serie_4600.
test.each([
  ['linea_nacional', 'ventana_corrediza', 2, 'FC'],
  ['linea_nacional', 'ventana_corrediza', 3, 'CFC'],
  ['linea_nacional', 'ventana_corrediza', 4, 'FCCF'],
  ['linea_nacional', 'ventana_corrediza', 6, '------'],
  ['linea_nacional', 'puerta_abatible', 2, '--'],
  ['serie_4600', 'ventana_corrediza', 2, 'CC'],
  ['serie_3500', 'corrediza_3500', 3, 'CFC'],
  ['serie_3500', 'corrediza_3500', 2, 'CC'],
  ['serie_3500', 'fijo_tubular_3500', 1, 'F'],
  ['serie_1400', 'ventana_2hojas_1400', 2, '--'],
] as const)('%s %s of %i leaves: %s', (linea, producto, leaves, kinds) => {
  const piece = { ...WINDOW, linea, producto };
  // The number of leaves goes in as an argument; hojas of the piece stays that of WINDOW.
  expect(Array.from({ length: leaves }, (_, leaf) => gridLeafKind(piece, leaf, leaves) ?? '-').join('')).toBe(kinds);
});
