/*
 * Checks what a grid does to a whole piece: its panes, cuts, beads, plank fill and glass cost.
 * Most tests run calculateCurrentPiece through one helper with default settings, and the pane
 * sizes come straight from calcPieceAreas. The pieces are variations of a national sliding window
 * and a one-leaf door of series 1400, so that a difference in the result comes from the grid or
 * the fill.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calculateCurrentPiece } from '../current-piece';
import { calcPieceAreas } from '../fill/piece-areas';
import type { CurrentPieceInput } from '../piece-types';
import type { GridConfig } from '../types';

type Piece = CurrentPieceInput['state'];

const national: Piece = {
  ...createDefaultQuoteState(),
  linea: 'linea_nacional',
  producto: 'ventana_corrediza',
  pulgadas: '3_pulgadas',
  horizontalProfiles: { inferior: 'Zoclo 1 vena', superior: 'Zoclo 1 vena' },
  ancho: 200,
  alto: 150,
};
const door1400: Piece = {
  ...national,
  linea: 'serie_1400',
  producto: 'puerta_1hoja_1400',
  hojas: 1,
  ancho: 90,
  alto: 210,
};

const grid = (intermediosH: number, intermediosV: number): GridConfig => ({
  intermediosH,
  intermediosV,
  firstType: 'H',
});

/** One upright at a quarter of the leaf, as the grid editor stores it. */
const drawn: GridConfig = {
  ...grid(0, 1),
  firstType: 'V',
  posicionesV: [25],
  regionalBars: [{ id: 'a', type: 'V', positionRatio: 0.25, order: 1 }],
};

/**
 * Settings, id and time are fixed and there is no custom line or hardware, so a result depends on
 * the given state alone.
 */
const calculate = (state: Piece) =>
  calculateCurrentPiece({
    state,
    settings: DEFAULT_SETTINGS,
    customLine: null,
    earlierLine: null,
    hardware: [],
    pieceId: '1',
    capturedAt: '2026-01-01T00:00:00.000Z',
  });

test.each<[string, Piece, [number, number, number][]]>([
  [
    'an even grid',
    { ...national, gridPerSheet: { 0: grid(1, 2) } },
    [
      [29.93, 67.7, 6],
      [93, 134, 1],
    ],
  ],
  [
    'a grid drawn by hand',
    { ...national, gridPerSheet: { 0: drawn } },
    [
      [22.95, 137, 1],
      [68.45, 137, 1],
      [93, 134, 1],
    ],
  ],
  [
    'a window whose muntins lie on the pane',
    { ...national, linea: 'serie_4600', gridPerSheet: { 0: grid(1, 2) } },
    [[89.3, 132.3, 2]],
  ],
  [
    'a sliding window of a series',
    { ...national, linea: 'serie_3500', producto: 'corrediza_3500', ancho: 180, alto: 120 },
    [[81.55, 105.7, 2]],
  ],
])('panes of %s', (_name, piece, expected) => {
  expect(calcPieceAreas(piece).map(({ ancho, alto, cantidad }) => [ancho, alto, cantidad])).toEqual(expected);
});

test('the muntins of a door are cut for the leaf between its side panels', () => {
  // The leaf is 200 - 50 - 50 = 100 wide, and its muntin is 85.4 long. Measured on the total
  // width, the cut would be far too long.
  const compositeConfig = {
    tipo: 'fijo_2laterales_puerta',
    anchoTotal: 200,
    altoTotal: 210,
    anchoFijo: 50,
    anchoFijoDer: 50,
  } as const;
  const { cortes } = calculate({
    ...national,
    producto: 'puerta_abatible',
    hojas: 1,
    alto: 210,
    compositeConfig,
    gridConfig: grid(1, 0),
    gridPerSheet: { 0: grid(1, 0) },
  });
  expect(cortes.filter(({ perfil }) => perfil.startsWith('Intermedio'))).toEqual([
    { perfil: 'Intermedio horizontal', medida: 85.4, cantidad: 1 },
  ]);
});

test('muntins of one length are one line, whichever leaf they are for', () => {
  const regionalBars = [{ id: 'H-auto-1', type: 'H', positionRatio: 0.5, order: 1 } as const];
  // The stored bar stands beside a count of one, yet each leaf must yield one muntin and not two:
  // a quantity of 2 is for both leaves together.
  const even = { ...grid(1, 0), regionalBars };
  const { cortes } = calculate({ ...national, gridPerSheet: { 0: even, 1: even } });
  expect(cortes.filter(({ perfil }) => perfil.startsWith('Intermedio'))).toEqual([
    { perfil: 'Intermedio horizontal', medida: 91, cantidad: 2 },
  ]);
});

test('a grid of pilasters replaces the glazing beads, and all its lines have its finish', () => {
  const { cortes } = calculate({
    ...door1400,
    gridPerSheet: { 0: grid(2, 1) },
    gridSystem1400: 'pilastra_puerta',
    gridProfileColor: 'nogal',
  });
  const gridCuts = cortes.filter(({ perfil }) => perfil.includes('(hoja 1)'));
  // This must come before the check of the finish, because every() is also true for an empty list.
  expect(gridCuts.length).toBeGreaterThan(4);
  expect(gridCuts.every(({ colorAluminio }) => colorAluminio === 'nogal')).toBe(true);
  // The beads of the door itself must be gone; those round the grid's panes carry other names.
  expect(cortes.some(({ perfil }) => perfil === 'Junquillo horizontal')).toBe(false);
});

// Stock and purchases count the same cuts: beads that are in none are neither taken nor bought.
test.each<[string, Partial<Piece>, number, number]>([
  ['a door', { gridPerSheet: { 0: grid(1, 0) } }, 666.3, 2],
  [
    'a door with two leaves',
    { producto: 'puerta_2hojas_1400', hojas: 2, ancho: 160, gridPerSheet: { 0: grid(1, 0), 1: grid(1, 0) } },
    1276.6,
    3,
  ],
  [
    'the same with a bare leaf, which keeps the beads of the door',
    { producto: 'puerta_2hojas_1400', hojas: 2, ancho: 160, gridPerSheet: { 1: grid(1, 0) } },
    638.3 + 580,
    3,
  ],
])('the beads of %s go round every pane between its pilasters', (_name, door, length, bars) => {
  const { cortes, optimizer } = calculate({ ...door1400, gridSystem1400: 'pilastra_puerta', ...door });
  // The prefix takes in the beads of the door as well as those of the grid, so beads counted twice
  // would show in the sum.
  const beads = cortes.filter(({ perfil }) => perfil.startsWith('Junquillo'));
  // For the single door, the sum equals 4 × 72 + 2 × 189.15 = 666.3, from a clear opening of 72 ×
  // 189.15 with one lying bar. A gridded leaf of the double door has 638.3, half of 1276.6, and
  // its bare leaf 580.
  expect(beads.reduce((sum, { medida, cantidad }) => sum + medida * cantidad, 0)).toBeCloseTo(length, 1);
  // The optimizer joins the beads under one profile name, whatever their cuts are called, so that
  // offcuts are shared between them.
  expect(optimizer.porPerfil.find(({ perfil }) => perfil === 'Junquillo')?.optimizer.totalBarras).toBe(bars);
});

test('one plank section leaves the other panes glass, the bare leaf included', () => {
  const { panelFillAreas, costoVidrioPlastico, panelFill } = calculate({
    ...national,
    panelFillType: 'duela_sencilla',
    gridPerSheet: { 0: grid(1, 0) },
    gridSections: { '0-0-0': { tipo: 'duela' } },
  });
  // The lying bar makes two panes of 67.7 in leaf 1, the upper one of planks. The third area is
  // the whole pane of leaf 2, which calcGridSectionAreas doesn't give for a national window.
  expect(panelFillAreas.map(({ material, alto }) => [material, alto])).toEqual([
    ['duela', 67.7],
    ['vidrio', 67.7],
    ['vidrio', 134],
  ]);
  expect(panelFill.cuts).toHaveLength(1);
  // Only the two glass panes are charged: 93 × 67.7 + 93 × 134 = 18758.1 square centimetres,
  // divided by 10,000 to get square metres.
  expect(costoVidrioPlastico).toBeCloseTo(((93 * 67.7 + 93 * 134) / 10_000) * DEFAULT_SETTINGS.precioClaro, 1);
});

test('planks fill the whole piece once the grid is gone that had them in one section', () => {
  const planks: Piece = { ...national, panelFillType: 'duela_sencilla' };
  // The choice for 0-0-0 stays in the state although no leaf has a grid any more, and must not
  // limit the planks to one section.
  const left = calculate({ ...planks, gridSections: { '0-0-0': { tipo: 'duela' } } });
  // Without this, the comparison below would also pass if neither piece had any fill.
  expect(left.costoPanelRelleno).toBeGreaterThan(0);
  expect(left.panelFillAreas).toEqual(calculate(planks).panelFillAreas);
});

test('planks fill every section of a Serie 1400 grid without choices of its own', () => {
  const { panelFillAreas, costoVidrioPlastico } = calculate({
    ...door1400,
    panelFillType: 'duela_sencilla',
    gridPerSheet: { 0: grid(1, 0) },
    gridSystem1400: 'pilastra_puerta',
  });
  // Both panes follow the fill type of the piece. sectionsOfLeaf alone would call them glass, as
  // no choice is stored for them.
  expect(panelFillAreas.map(({ material }) => material)).toEqual(['duela', 'duela']);
  expect(costoVidrioPlastico).toBe(0);
});
