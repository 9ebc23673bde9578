import { expect, test } from 'vitest';
import { isAutomaticGridLayout } from '@/lib/engine/grid/grid-layout';
import { getGridLeafOpeningMetrics } from '@/lib/engine/grid/grid-openings';
import type { GridConfig } from '@/lib/engine/types';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import {
  type GridDesign,
  gridPerSheetOf,
  gridSectionsOf,
  quotedGrid,
  storedGridDesign,
  withCountStep,
  withLeafBars,
  withNextMaterial,
} from './grid-design';
import { gridLeafKind } from './grid-leaf-kind';
import { getDuelaInfo, plankJoints } from './plank-strips';

const WINDOW = { ...createDefaultQuoteState(), ancho: 200, alto: 150 };
const LEAVES = [0, 1].map((leaf) => getGridLeafOpeningMetrics(WINDOW, leaf));
const EMPTY = storedGridDesign(WINDOW, LEAVES);
/** One horizontal and one vertical in both leaves. */
const EVEN = withCountStep(withCountStep(EMPTY, 'H', 1, LEAVES, 1), 'V', 1, LEAVES, 2);

const panesOf = ({ bars, sections }: GridDesign) => gridSectionsOf(WINDOW, gridPerSheetOf(bars, LEAVES), sections);
const quoted = (design: GridDesign) => quotedGrid(gridPerSheetOf(design.bars, LEAVES), panesOf(design));

test('bars of leaves that the piece lost are dropped, and a grid of an older record stands in every leaf', () => {
  const grid: GridConfig = { intermediosH: 1, intermediosV: 0, firstType: 'H' };
  const barred = (held: Partial<typeof WINDOW>) => Object.keys(storedGridDesign({ ...WINDOW, ...held }, LEAVES).bars);
  expect(barred({ gridPerSheet: { 1: grid, 2: grid }, gridConfig: grid })).toEqual(['1']);
  expect(barred({ gridPerSheet: { 0: { ...grid, intermediosH: 0 } } })).toEqual([]);
  expect(barred({ gridConfig: grid })).toEqual(['0', '1']);
});

test('a bar that was only touched leaves the leaf as it is; a moved one makes its panes glass and its grid hand-made', () => {
  const planks = withNextMaterial(withNextMaterial(EVEN, '0-1-1'), '1-0-0');
  const bars = planks.bars[0] ?? [];
  expect(
    withLeafBars(
      planks,
      0,
      bars.map((bar) => ({ ...bar, positionRatio: bar.positionRatio + 1e-9 })),
    ),
  ).toBe(planks);

  const moved = withLeafBars(
    planks,
    0,
    bars.map((bar) => (bar.type === 'H' ? { ...bar, positionRatio: 0.4 } : bar)),
  );
  expect(moved.sections).toEqual({ '1-0-0': { tipo: 'duela', orientacionDuela: 'horizontal' } });
  expect([0, 1].map((leaf) => isAutomaticGridLayout(moved.bars[leaf]))).toEqual([false, true]);
  expect(withCountStep(moved, 'V', -1, LEAVES, 3)).toMatchObject({ sections: {}, counts: { H: 1, V: 0 } });
});

test('a pane goes from glass to lying planks, to standing ones and back', () => {
  const materials = [1, 2, 3].map((taps) => {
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
  const second = withLeafBars(EMPTY, 1, EVEN.bars[1] ?? []);
  const glass = quoted(second);
  expect(Object.keys(glass.gridPerSheet ?? {})).toEqual(['1']);
  expect(glass.gridConfig).toBe(glass.gridPerSheet?.[1]);
  expect(glass.gridSections).toBeNull();
  expect(quoted(withNextMaterial(withNextMaterial(second, '1-0-1'), '1-7-7')).gridSections).toEqual({
    '1-0-0': { tipo: 'vidrio' },
    '1-0-1': { tipo: 'duela', orientacionDuela: 'horizontal' },
    '1-1-0': { tipo: 'vidrio' },
    '1-1-1': { tipo: 'vidrio' },
  });
});

test.each([
  ['lying', 60, 45, 'horizontal', 4, 60, 3],
  ['standing', 60, 45, 'vertical', 5, 45, 4],
  ['one, in a pane as high as a plank', 60, 12.5, undefined, 1, 60, 0],
] as const)('planks in a pane: %s', (_case, ancho, alto, orientacionDuela, cantidad, largoCm, joints) => {
  const pane = { ancho, alto, orientacionDuela };
  expect(getDuelaInfo(pane)).toEqual({ cantidad, largoCm });
  expect(plankJoints(pane)).toHaveLength(joints);
});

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
  expect(Array.from({ length: leaves }, (_, leaf) => gridLeafKind(piece, leaf, leaves) ?? '-').join('')).toBe(kinds);
});
