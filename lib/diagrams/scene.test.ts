/*
 * Checks the scene of a piece through its public builder: leaves, layout, mitres, finish, filling
 * and caption. Each case changes a few fields of one base window, which `sceneOf` merges and
 * builds, so a case shows just what matters to it. `leavesOf` shortens the leaves to one line of
 * text, which lets a table of pieces be compared at a glance.
 */
import { expect, test } from 'vitest';
import type { CompositeKind } from '@/lib/engine/composite';
import type { PanelFillArea } from '@/lib/engine/types';
import { createAluminumFinish } from '@/lib/settings/finishes';
import { fillLabel } from './piece-caption';
import { buildProductVisualScene, type VisiblePiece } from './scene';

/**
 * The base of the cases: two sliding leaves with clear glass. It also carries the bath
 * configuration, which must not show in a window. Changing a value here shifts the expectation of
 * each case that does not set it.
 */
const window: VisiblePiece = {
  producto: 'ventana_corrediza',
  linea: 'linea_nacional',
  pulgadas: '2_pulgadas',
  hojas: 2,
  banoConfig: 'fijo_corredizo',
  dosHojasConfig: 'dos_corredizas',
  tipoVidrio: 'claro',
  espesorVidrio: 6,
  esmerilado: false,
  laminado: false,
};

/**
 * Fields of the case win over those of the base. No catalogue is given, so the finish comes from
 * the system's own.
 */
const sceneOf = (piece: Partial<VisiblePiece>) => buildProductVisualScene({ ...window, ...piece }, 'natural');

/** A leaf in short: "F" fixed, else its travel or opening angle; then its rail, and the side of its handle. */
const leavesOf = (piece: Partial<VisiblePiece>) =>
  sceneOf(piece)
    .leaves.map(({ role, motion, track, handleSide = '' }) => {
      // The role is looked at first, so a fixed leaf prints "F" whatever its motion says. Of the
      // others, only sliding ones print their travel; the rest print an angle.
      const move = motion.kind === 'sliding' ? motion.travelRatio : `${motion.openAngleDeg}°`;
      // "-0.62/1 right" is a leaf on rail 1 that slides to the left by 0.62 of its width and has
      // its handle on the right. Without a handle nothing follows the rail.
      return `${role === 'fixed' ? 'F' : move}/${track}${handleSide && ` ${handleSide}`}`;
    })
    .join(', ');

// Several cases hold a fallback: a fixed window has one leaf although `hojas` is 2, a guillotine
// in 3 inches becomes two sliding leaves, and a count of NaN gives one leaf. On three rails the
// travel adds up: the rearmost leaf stays, the next moves 0.62 and the front one 1.24.
test.each<[string, Partial<VisiblePiece>, string]>([
  ['fixed window', { producto: 'ventana_fija', hojas: 2 }, 'F/0'],
  ['two sliding', {}, '0.62/0 left, -0.62/1 right'],
  ['fixed and sliding', { dosHojasConfig: 'fija_corrediza' }, 'F/0, -0.62/1 right'],
  ['guillotine', { dosHojasConfig: 'guillotina' }, 'F/0, 0.78/1 bottom'],
  ['guillotine in 3 inches', { dosHojasConfig: 'guillotina', pulgadas: '3_pulgadas' }, '0.62/0 left, -0.62/1 right'],
  ['national with 4', { hojas: 4 }, 'F/0, -0.62/1 right, 0.62/1, F/0'],
  ['national with 5', { hojas: 5 }, '0.62/0 left, 0.62/0 left, 0.62/0 left, -0.62/0 right, -0.62/0 right'],
  ['series on three rails', { linea: 'serie_4600', hojas: 3 }, '0/0 left, -0.62/1, -1.24/2 right'],
  ['bath, one fixed', { producto: 'cancel_bano' }, 'F/0, -0.62/1 right'],
  [
    'bath, both sliding, in a quotation whose windows have a fixed leaf',
    { producto: 'cancel_bano', banoConfig: 'corredizo_corredizo', dosHojasConfig: 'fija_corrediza' },
    '0.62/0 left, -0.62/1 right',
  ],
  ['door', { producto: 'puerta_abatible' }, '-68°/0, 68°/0'],
  ['projecting', { producto: 'proyectante_1400', linea: 'serie_1400' }, '28°/0'],
  ['tilting window', { producto: 'ventana_1hoja_4000', hojas: 1, windowOpening: 'basista' }, '-28°/0'],
  ['leaf count that is no number', { hojas: Number.NaN }, '0.62/0 left'],
])('%s has the leaves that the workshop builds', (_, piece, leaves) => {
  // The text keeps the order of the leaves, so a swapped pair fails as well.
  expect(leavesOf(piece)).toBe(leaves);
});

// The count is the highest rail plus one: rails 0 and 1 give 2, and a single fixed leaf on rail 0
// gives 1.
test('leaves on several rails lie one over the other where they meet', () => {
  expect(sceneOf({}).visualStyle).toMatchObject({ trackCount: 2, overlapSlidingMeetings: true });
  expect(sceneOf({ producto: 'ventana_fija' }).visualStyle).toMatchObject({
    trackCount: 1,
    overlapSlidingMeetings: false,
  });
});

// A known composite type decides the layout before product and leaf count do. "toString" is a name
// that plain objects inherit, so a lookup that does not check for own keys would find a function
// instead of falling back to the leaves. A sliding window with one leaf is laid out as a fixed
// one.
test.each<[Partial<VisiblePiece>, string]>([
  [{ compositeConfig: { tipo: 'fijo_ambos', anchoTotal: 100, altoTotal: 100 } }, 'fijo_ambos_ventana'],
  [{ compositeConfig: { tipo: 'toString' as CompositeKind, anchoTotal: 1, altoTotal: 1 } }, 'ventana_2hojas'],
  [{ producto: 'puerta_1hoja_1400', hojas: 1 }, 'puerta_1hoja'],
  [{ hojas: 1 }, 'ventana_fija'],
  [{ hojas: 3 }, 'ventana_3hojas'],
])('%j is laid out as %s', (piece, layout) => {
  expect(sceneOf(piece).layout).toBe(layout);
});

// One mitred end is enough for `miter45`, but `leafMiter45` needs both, hence true and false here.
test('a door of series 1400 is mitred above and stands on a tall, square bottom rail', () => {
  const scene = sceneOf({ producto: 'puerta_1hoja_1400', linea: 'serie_1400', hojas: 1 });
  expect(scene).toMatchObject({ frameType: 'portal', frameMiter45: false, miter45: true, leafMiter45: false });
  expect(scene.leafJoin).toEqual({ top: 'miter45', bottom: 'butt', verticalsContinuous: true });
  expect(scene.profiles).toMatchObject({ leafFaceCm: 5, leafBottomFaceCm: 10.5, gridFaceCm: 2.8 });
});

// "constructor" is inherited by plain objects, so an unchecked lookup would return a function, not
// undefined.
test('a grid system that the app does not know is drawn as the usual one', () => {
  const imported = { linea: 'serie_1400', gridSystem1400: 'constructor' } as unknown as Partial<VisiblePiece>;
  expect(sceneOf(imported).profiles.gridFaceCm).toBe(2.8);
});

// The ids cover each step in turn: two from the catalogue, one whose colour is not "#" with six
// digits and still needs an edge, one found only among the system's finishes, and one found
// nowhere.
test('a finish is looked for in the catalogue, among the own finishes of the system, then taken as natural', () => {
  const white = createAluminumFinish('Perla', '#FFFFFF', []);
  const black = createAluminumFinish('Tinta', '#000000', []);
  const catalog = [white, black, { ...white, id: 'roto', renderHex: 'abc' }];
  const finishOf = (id: string) => buildProductVisualScene(window, id, catalog).finish;
  expect(finishOf(white.id)).toMatchObject({ name: 'Perla', fill: '#FFFFFF', edge: '#59636D' });
  expect(finishOf(black.id).edge).toBe('#101418');
  expect(finishOf('roto').edge).toBe('#27313A');
  expect(finishOf('nogal')).toMatchObject({ fill: '#67422F', material: 'wood' });
  expect(finishOf('deleted')).toMatchObject({ id: 'natural', fill: '#BFC2C3' });
});

// Only the named fields are compared. Frosted and laminated together keep the frosted fill but
// take the laminated texture.
test.each<[Partial<VisiblePiece>, object]>([
  [{}, { label: 'Claro 6 mm', fill: '#D9F2F7', texture: 'clear' }],
  [{ esmerilado: true }, { fill: '#D9E1E2', opacity: 0.9, texture: 'frosted' }],
  [{ tipoVidrio: 'pavia' }, { fill: '#E2E5E2', opacity: 0.82, texture: 'frosted' }],
  [
    { esmerilado: true, laminado: true },
    { fill: '#D9E1E2', texture: 'laminated' },
  ],
  [{ panelFillType: 'plastico' }, { label: 'Plástico', texture: 'acrylic' }],
  [
    { panelFillType: 'duela_doble_vista', panelFillColor: 'nogal' },
    { label: 'Duela doble vista', fill: '#67422F', stroke: '#3E291F', panelOrientation: 'horizontal' },
  ],
])('the panes of %j look like it', (piece, look) => {
  expect(sceneOf(piece).glass).toMatchObject(look);
});

// The section without a layout yields no region. The last one has no key of its own and gets
// "1-1", which fits leaf 1 and place 1 among the sections that remain. The plank type of the piece
// does not reach `glass`, which stays clear.
test('sections of a grid have looks of their own, and the panes around them are glass', () => {
  const section = { ancho: 40, alto: 60, hojaIndex: 1, layout: { left: 0, top: 0, width: 0.5, height: 0.5 } };
  const panelFillAreas: PanelFillArea[] = [
    { ...section, material: 'duela', orientacionDuela: 'vertical', sectionKey: '1-0-0' },
    { ...section, material: 'vidrio', layout: undefined },
    { ...section, material: 'vidrio' },
  ];
  const { glass, regionFills } = sceneOf({ panelFillType: 'duela_sencilla', panelFillAreas });
  expect(glass.texture).toBe('clear');
  expect(regionFills.map(({ key, appearance }) => [key, appearance.texture, appearance.panelOrientation])).toEqual([
    ['1-0-0', 'duela_single', 'vertical'],
    ['1-1', 'clear', undefined],
  ]);
});

test('the caption names what fills the leaves', () => {
  const leaf = { ancho: 70, alto: 180, layout: { left: 0, top: 0, width: 1, height: 1 } };
  // Makes one leaf for each material, filled from edge to edge, with the place in the list as its
  // index.
  const captionOf = (...materials: PanelFillArea['material'][]) =>
    fillLabel(sceneOf({ panelFillAreas: materials.map((material, hojaIndex) => ({ ...leaf, hojaIndex, material })) }));
  expect(captionOf('plastico', 'plastico')).toBe('Plástico');
  expect(captionOf('vidrio', 'duela')).toBe('Relleno mixto · Claro 6 mm');
  expect(captionOf('vidrio', 'vidrio')).toBe('Claro 6 mm');
});
