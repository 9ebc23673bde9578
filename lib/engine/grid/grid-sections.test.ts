/*
 * Checks the opening that each kind of piece leaves for a grid, and the panes that
 * calcGridSectionAreas makes of it. The cases start from two base pieces, a national window and a
 * casement of series 1400, and change only what matters to them. Expected sizes are worked out in
 * centimetres, so a change to a deduction or a bar width shows up here as a number.
 */
import { afterEach, expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { resetActiveProfessionalSettings, setActiveProfessionalSettings } from '@/lib/settings/professional';
import { fixtureBar } from './grid-fixture';
import { getGridLeafOpeningMetrics } from './grid-openings';
import { calcGridSectionAreas } from './grid-sections';
import type { GridPieceInput } from './grid-types';
import type { GridConfig } from '../types';

// The professional settings are shared by the whole module; without the reset, the change in the
// last test would reach any test that runs after it.
afterEach(resetActiveProfessionalSettings);

const grid = (intermediosH: number, intermediosV: number, more?: Partial<GridConfig>): GridConfig => ({
  intermediosH,
  intermediosV,
  firstType: 'H',
  ...more,
});

/**
 * The empty gridSections is needed: calcGridSectionAreas returns nothing for this line when it is
 * null, even if a leaf has a grid.
 */
const WINDOW: GridPieceInput = {
  ...createDefaultQuoteState(),
  pulgadas: '3_pulgadas',
  horizontalProfiles: { inferior: 'Zoclo 1 vena', superior: 'Zoclo 1 vena' },
  ancho: 200,
  alto: 150,
  gridSections: {},
};
/**
 * Here gridSections may be null, because a series 1400 grid system is enough to get sections.
 */
const CASEMENT: GridPieceInput = {
  ...WINDOW,
  producto: 'ventana_2hojas_1400',
  linea: 'serie_1400',
  gridSections: null,
  gridSystem1400: 'barrotillo_recercado',
};

// Only the listed fields are compared. The exterior follows from the piece: the sash window gives
// 150 / 2 = 75 in height, and the door under a fixed panel 200 - 100 = 100 by 210 - 40 = 170.
test.each<[string, GridPieceInput, Partial<ReturnType<typeof getGridLeafOpeningMetrics>>]>([
  ['a national window', WINDOW, { ancho: 91, alto: 135, anchoExterior: 100, altoExterior: 150, glassIncrease: 2 }],
  [
    'a sash window, whose leaves lie one above the other',
    { ...WINDOW, pulgadas: '2_pulgadas', dosHojasConfig: 'guillotina', ancho: 100 },
    { ancho: 85.89, alto: 67.25, anchoExterior: 100, altoExterior: 75, glassIncrease: 1.5 },
  ],
  [
    'a light door under a fixed panel',
    {
      ...WINDOW,
      producto: 'puerta_abatible',
      hojas: 1,
      alto: 210,
      compositeConfig: { tipo: 'fijo_ambos_puerta', anchoTotal: 200, altoTotal: 210, altoFijo: 40, anchoFijo: 100 },
    },
    { ancho: 85.4, alto: 155.2, anchoExterior: 100, altoExterior: 170, separatorWidth: 3.6 },
  ],
  [
    'a door with pilastras',
    { ...CASEMENT, producto: 'puerta_1hoja_1400', hojas: 1, ancho: 90, alto: 210, gridSystem1400: 'pilastra_puerta' },
    { ancho: 72, alto: 189.15, separatorHeight: 3.6, glassIncrease: -0.8 },
  ],
  ['a frame set into the leaf', CASEMENT, { ancho: 83.4, alto: 132, separatorWidth: 3, glassIncrease: 1.5 }],
  [
    'another line, whatever system the piece before it had',
    { ...WINDOW, linea: 'serie_4600', gridSystem1400: 'barrotillo_recercado' },
    { ancho: 87.25, alto: 130.75, separatorWidth: 2, glassIncrease: 0 },
  ],
])('the opening of %s', (_case, piece, expected) =>
  expect(getGridLeafOpeningMetrics(piece, 0)).toMatchObject(expected),
);

const sections = (piece: GridPieceInput) =>
  calcGridSectionAreas(piece).map(({ label, ancho, alto }) => [label, ancho, alto]);

test('a grid stored as counts is a matrix, at its positions where they are known', () => {
  const even = sections({ ...WINDOW, gridPerSheet: { 0: grid(1, 2) } });
  expect(even).toHaveLength(6);
  // The opening is 91 × 135 and a bar 3.6 wide: (91 - 2 × 3.6) / 3 + 2 = 29.93 and (135 - 3.6) / 2
  // + 2 = 67.7, where 2 is the glass increase.
  expect(even[5]).toEqual(['Vidrio hoja 1, sección 2-3', 29.93, 67.7]);
  // The stored 37.5 counts from the exterior height of 150, hence the layout share of 0.25.
  const [upper, lower] = calcGridSectionAreas({ ...WINDOW, gridPerSheet: { 1: grid(1, 0, { posicionesH: [37.5] }) } });
  expect(upper).toMatchObject({ sectionKey: '1-0-0', alto: 31.9, layout: { left: 0, top: 0, width: 1, height: 0.25 } });
  expect(lower).toMatchObject({ sectionKey: '1-1-0', alto: 102.5, layout: { top: 0.25, height: 0.75 } });
});

// The upright splits the lower half only, so there are three panes and not four. Keys count from 0
// and labels from 1: the choice under 0-1-1 is for section 2-2 of leaf 1.
test('bars that lie freely give each pane the row and column of its corner, and the material chosen for it', () => {
  const regionalBars = [fixtureBar('H', 0.5, 1), fixtureBar('V', 0.5, 2, 'root/1')];
  const piece = {
    ...WINDOW,
    gridPerSheet: { 0: grid(1, 1, { regionalBars }) },
    gridSections: { '0-1-1': { tipo: 'duela' as const } },
  };
  expect(sections(piece)).toEqual([
    ['Vidrio hoja 1, sección 1-1', 93, 67.7],
    ['Vidrio hoja 1, sección 2-1', 45.7, 67.7],
    ['Duela hoja 1, sección 2-2', 45.7, 67.7],
  ]);
  // The choice names no direction for the planks, so they lie horizontally.
  expect(calcGridSectionAreas(piece)[2]).toMatchObject({ material: 'duela', orientacionDuela: 'horizontal' });
  expect(calcGridSectionAreas({ ...piece, gridSections: null })).toEqual([]);
});

test('beside a gridded leaf of series 1400 a bare one has its whole pane, and both follow the workshop', () => {
  const window: GridPieceInput = { ...CASEMENT, ancho: 160, alto: 120, gridPerSheet: { 0: grid(1, 0) } };
  // The gridded panes are 63.4 + 1.5 = 64.9 wide; the bare leaf takes its size from
  // standard1400LeafGlass and has no section in its label.
  expect(sections(window)).toEqual([
    ['Vidrio hoja 1, sección 1-1', 64.9, 51],
    ['Vidrio hoja 1, sección 2-1', 64.9, 51],
    ['Vidrio hoja 2', 69.2, 107.8],
  ]);
  const door: GridPieceInput = {
    ...window,
    producto: 'puerta_2hojas_1400',
    alto: 210,
    gridSystem1400: 'pilastra_puerta',
  };
  expect(sections(door)).toEqual([
    ['Vidrio hoja 1, sección 1-1', 64.2, 91.98],
    ['Vidrio hoja 1, sección 2-1', 64.2, 91.98],
    ['Vidrio hoja 2', 64.2, 187.7],
  ]);
  setActiveProfessionalSettings({ 's1400.v2_hoja_h': 9.6 });
  // The setting narrows gridded and bare panes alike by 2, which shows that both calculations read
  // it.
  expect(sections(window).map(([, width]) => width)).toEqual([62.9, 62.9, 67.2]);
});
