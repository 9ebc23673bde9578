/*
 * Pins how bars and internal frames are held within a pane of 100 × 200 units.
 */
import { expect, test } from 'vitest';
import { placeAccessoryBar, placeInternalFrame } from './door-accessory-boxes';

const pane = { x: 0, y: 0, width: 100, height: 200 };
const bar = { id: 'a', leafIndex: 0, orientation: 'horizontal' as const, lengthRatio: 1, xRatio: 0.5, yRatio: 0.5 };

// A bar never leaves the glass along its own direction, however it is turned.
test.each([
  [{}, 100, 0],
  [{ xRatio: 0.25 }, 50, 0],
  [{ xRatio: -0.2 }, 4, 0],
  [{ orientation: 'vertical' as const }, 200, 90],
  [{ rotationDeg: 45, lengthRatio: 0.1 }, 21.21, 45],
  [{ rotationDeg: 45 }, 141.42, 45],
])('%o is %f long', (change, length, degrees) => {
  // At 45° a full bar asks for 212.13 units, but the side edges 50 units from its centre leave 50
  // × 2 / 0.7071 = 141.42.
  const placed = placeAccessoryBar({ ...bar, ...change }, pane);
  expect(placed.length).toBeCloseTo(length, 2);
  expect(placed.degrees).toBe(degrees);
});

test('an internal frame stays inside the glass, at most 96 % of it', () => {
  const frame = {
    id: 'f',
    leafIndex: 0,
    widthCm: 500,
    heightCm: 50,
    xRatio: 1,
    yRatio: 0,
    rotationDeg: 0,
    profile: 'intermedio' as const,
    finishId: 'natural',
    glassType: 'claro' as const,
  };
  // The width asked for, 100 × 500 / 90 = 556, is cut to 96. Half of that keeps the middle at most
  // at x = 52, so the box starts at 4.
  const { box } = placeInternalFrame(frame, pane, { widthCm: 90, heightCm: 200 });
  expect(box).toEqual({ x: 4, y: 0, width: 96, height: 50 });
});
