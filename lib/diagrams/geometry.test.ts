/*
 * Runs pieces through scene and geometry together, then checks the frame, fixed panels and leaves
 * that come out. The expected numbers belong to the default viewport of 320 × 280, which leaves
 * 299 × 255 units inside the margins. Mitre cuts and profile shapes are tested apart from that, on
 * a leaf written by hand, so they don't depend on how a scene is laid out.
 */
import { expect, test } from 'vitest';
import type { CompositeConfig } from '@/lib/engine/composite';
import { buildProductVisualGeometryForPiece } from './geometry';
import { buildProductVisualMiterCuts, buildProductVisualProfileShapes } from './profile-shapes';
import { buildProductVisualScene, type VisiblePiece } from './scene';

const window: VisiblePiece & { ancho: number; alto: number } = {
  producto: 'ventana_corrediza',
  linea: 'linea_nacional',
  pulgadas: '2_pulgadas',
  hojas: 2,
  banoConfig: 'fijo_corredizo',
  dosHojasConfig: 'dos_corredizas',
  tipoVidrio: 'claro',
  esmerilado: false,
  laminado: false,
  ancho: 100,
  alto: 100,
};

/**
 * Scene and geometry are built from the same changed piece, since the scene decides the layout and
 * the geometry reads the measures.
 */
function geometryOf(change: Partial<typeof window>) {
  const piece = { ...window, ...change };
  return buildProductVisualGeometryForPiece(piece, buildProductVisualScene(piece, 'natural'));
}

/**
 * A piece of 100 × 200 cm, so a panel's width in centimetres is also its percentage, and its
 * height is twice that.
 */
const fixedPanels = (config: Omit<CompositeConfig, 'anchoTotal' | 'altoTotal'>): Partial<typeof window> => ({
  ancho: 100,
  alto: 200,
  compositeConfig: { anchoTotal: 100, altoTotal: 200, ...config },
});

test('the outline keeps the proportions of the piece, in the middle of the viewport', () => {
  const square = geometryOf({});
  // The height is the tighter limit: 255 units for 100 cm give 2.55 per cm, and the 44 units of
  // width left over are split, so x = 1 + 22.
  expect(square.frame).toEqual({ x: 23, y: 1, width: 255, height: 255 });
  expect(square.pixelsPerCm).toBe(2.55);
  expect(square.frameInset).toBeCloseTo(6.375);
  expect(square.dimensions.width).toEqual({ x1: 23, x2: 278, y: 266, labelX: 150.5, labelY: 277 });
  // Here the width is the limit: 299 / 8 = 37.375 units high, with half of the remaining height
  // above it.
  expect(geometryOf({ ancho: 400, alto: 50 }).frame).toEqual({ x: 1, y: 109.8125, width: 299, height: 37.375 });
  // Zero and NaN both count as 1 cm, so the outline falls back to a square.
  expect(geometryOf({ ancho: 0, alto: Number.NaN }).frame.width).toBe(255);
});

test.each([
  ['as measured', 60, 0.3],
  ['unmeasured', undefined, 0.2],
  ['too low to be seen', 5, 0.1],
  ['higher than the leaves', 120, 0.45],
])('an upper panel %s takes its share of the opening', (_, altoFijo, share) => {
  const { frame, frameInset, fixedRegions, dividers, activeArea } = geometryOf(
    fixedPanels({ tipo: 'travesano_superior', altoFijo }),
  );
  const opening = frame.height - 2 * frameInset;
  const [panel] = fixedRegions;
  const [divider] = dividers;
  // The bar lies half on either side of the panel's edge, so the visible panel is half a bar
  // shorter than its share.
  expect(panel?.box.height).toBeCloseTo(opening * share - (divider?.height ?? 0) / 2);
  expect(activeArea.y + activeArea.height).toBeCloseTo(frame.y + frame.height - frameInset);
});

test('fixed panels of one size look equal, those beside the leaves stand under the upper one', () => {
  const { fixedRegions, activeArea, dividers } = geometryOf(
    fixedPanels({ tipo: 'fijo_2laterales_antepecho_puerta', altoFijo: 40, anchoFijo: 24, anchoFijoDer: 24 }),
  );
  const [top, left, right] = fixedRegions.map(({ box }) => box);
  expect(fixedRegions.map(({ id }) => id)).toEqual(['top', 'left', 'right']);
  if (!top || !left || !right) throw new Error('a panel is missing');
  // All bars of a piece have one thickness, so the height of the lying one also serves as the
  // width of the standing ones.
  const bar = dividers[0]?.height ?? 0;
  expect(left.y).toBeCloseTo(top.y + top.height + bar);
  // The share is taken of the whole opening, whose width the upper panel still has. Taken of what
  // the left panel leaves, the right one would come out narrower.
  expect(left.width + bar / 2).toBeCloseTo(top.width * 0.24);
  expect(right.width).toBeCloseTo(left.width);
  expect(left.width + activeArea.width + right.width + 2 * bar).toBeCloseTo(top.width);
  expect(activeArea.x).toBeCloseTo(left.x + left.width + bar);
});

test('leaves on two rails overlap at their meeting by an upright, leaves on one rail keep apart', () => {
  const [first, second] = geometryOf({}).leaves;
  if (!first || !second) throw new Error('a leaf is missing');
  // Each of the two leaves reaches half an upright over the meeting, which adds up to one whole
  // upright.
  expect(first.box.x + first.box.width - second.box.x).toBeCloseTo(first.verticalProfileSize);
  expect(first.glassBox.x).toBeCloseTo(first.box.x + first.verticalProfileSize);

  const [left, right] = geometryOf({ producto: 'puerta_abatible' }).leaves;
  // Each leaf keeps a gap of 1.8 units, the upper bound, on its own side.
  expect((right?.box.x ?? 0) - (left?.box.x ?? 0) - (left?.box.width ?? 0)).toBeCloseTo(3.6);
});

test('the leaves of a guillotine window stand one above the other', () => {
  const { leaves, activeArea } = geometryOf({ dosHojasConfig: 'guillotina' });
  const [upper, lower] = leaves;
  expect(leaves.map(({ box }) => box.width)).toEqual([activeArea.width, activeArea.width]);
  // In a stack the leaves overlap by the top rail's size instead of the upright's.
  expect((upper?.box.y ?? 0) + (upper?.box.height ?? 0) - (lower?.box.y ?? 0)).toBeCloseTo(upper?.topProfileSize ?? 0);
});

/**
 * The bottom rail is higher than the top one, so a mix-up of the two shows in the numbers.
 */
const leaf = {
  box: { x: 10, y: 10, width: 100, height: 200 },
  verticalProfileSize: 8,
  topProfileSize: 8,
  bottomProfileSize: 20,
};

test('a leaf that is mitred above only has slanting upper ends and a square bottom rail', () => {
  const joins = { topMiter45: true, bottomMiter45: false, verticalsContinuous: true };
  expect(buildProductVisualMiterCuts({ ...leaf, ...joins })).toEqual([
    { corner: 'top-left', x1: 10, y1: 10, x2: 18, y2: 18 },
    { corner: 'top-right', x1: 110, y1: 10, x2: 102, y2: 18 },
  ]);
  const { top, bottom, left } = buildProductVisualProfileShapes({ ...leaf, ...joins });
  expect(top.box).toEqual({ x: 10, y: 10, width: 100, height: 8 });
  // The square rail fits between the uprights: 100 - 2 × 8 = 84 wide, starting at 210 - 20 = 190.
  expect(bottom).toEqual({ side: 'bottom', box: { x: 18, y: 190, width: 84, height: 20 } });
  expect(left.clipPoints).toEqual([
    { x: 10, y: 10 },
    { x: 18, y: 18 },
    { x: 18, y: 210 },
    { x: 10, y: 210 },
  ]);
});

// Whichever bars run through keep the leaf's full length. The others lose the profiles they meet,
// so shorter uprights are 200 - 8 - 20 = 172 high.
test.each([
  [true, { rail: { x: 18, width: 84 }, upright: { y: 10, height: 200 } }],
  [false, { rail: { x: 10, width: 100 }, upright: { y: 18, height: 172 } }],
])('square corners with uprights running through: %s', (verticalsContinuous, { rail, upright }) => {
  const square = { ...leaf, topMiter45: false, bottomMiter45: false, verticalsContinuous };
  expect(buildProductVisualMiterCuts(square)).toEqual([]);
  const { top, right } = buildProductVisualProfileShapes(square);
  expect(top).toEqual({ side: 'top', box: { ...rail, y: 10, height: 8 } });
  expect(right).toEqual({ side: 'right', box: { ...upright, x: 102, width: 8 } });
});
