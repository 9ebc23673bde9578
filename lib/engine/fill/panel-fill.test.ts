/*
 * Checks plank cutting, pricing, bar packing and joint positions, from areas in centimetres to
 * whole bars. The areas first become groups of equal planks, which are then packed and charged, so
 * the expected costs rest on the counts tested before them.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcDuelaCuts, calcPanelFillCost, getDuelaJointOffsets, optimizeDuelaBarras } from './panel-fill';

test('planks lie across an area or stand in it, and a part of one takes a whole one', () => {
  const area = { ancho: 100, alto: 50, cantidad: 2 };
  // The area without width is dropped only after numbering, so the indexes start at 1. A height of
  // 50 takes 50 / 12.5 = 4 planks, 51 takes 5, and a missing quantity counts as one.
  expect(
    calcDuelaCuts([{ ...area, ancho: 0 }, area, { ...area, orientacionDuela: 'vertical' }, { ancho: 100, alto: 51 }]),
  ).toMatchObject([
    { areaIndex: 1, length: 100, modulesPerArea: 4, count: 8 },
    { areaIndex: 2, length: 50, modulesPerArea: 8, count: 16 },
    { areaIndex: 3, length: 100, modulesPerArea: 5, count: 5 },
  ]);
});

test.each([
  ['linear', 786.89],
  ['bars', 1200],
] as const)('eight planks of 100 cm charged by "%s" cost %d', (method, selectedCost) => {
  const areas = [{ ancho: 100, alto: 50, cantidad: 2 }];
  const fill = calcPanelFillCost(areas, 'duela_sencilla', 'blanco', DEFAULT_SETTINGS, method);
  expect(fill).toMatchObject({ totalDuelas: 8, totalLinearCm: 800, totalLinear: 8, totalBars: 2, selectedCost });
  // Each cut also uses up 0.3 cm: of 605 usable, six planks leave 605 - 6 × 100.3 = 3.2 and two
  // leave 404.4.
  expect(fill.bars.map(({ remaining }) => remaining)).toEqual([3.2, 404.4]);
});

test('a finish without a price costs nothing, but its planks still count', () => {
  const fill = calcPanelFillCost([{ ancho: 100, alto: 50 }], 'duela_sencilla', 'oro', DEFAULT_SETTINGS, 'bars');
  expect(fill).toMatchObject({ totalDuelas: 4, totalBars: 1, selectedCost: 0 });
});

test('shorter planks go back to the first bar with room; overlong ones share with nobody', () => {
  const bars = optimizeDuelaBarras([
    { length: 100, count: 2 },
    { length: 650, count: 2 },
    { length: 400, count: 2 },
    { length: 110, count: 1 },
  ]);
  // After 400 and 110 the first shared bar has 94.4 cm left, too little for 100, so both planks of
  // 100 go to the next one.
  expect(bars.map(({ cuts }) => cuts)).toEqual([[650], [650], [400, 110], [400, 100, 100]]);
  expect(bars[0]?.remaining).toBe(-45.3);
});

// Joints lie only between planks: 50 cm takes four and has three joints, while 50.1 needs a fifth
// and adds one at 50.
test.each([
  [50, [12.5, 25, 37.5]],
  [50.1, [12.5, 25, 37.5, 50]],
  [12.5, []],
  [-20, []],
  [undefined, []],
])('planks over %s cm meet at %j', (length, joints) => {
  expect(getDuelaJointOffsets(length)).toEqual(joints);
});
