/*
 * Draws the pull of one sliding leaf as SVG. A plate is first sized and placed from the leaf's box
 * and profile, then the recess and the red mark are laid out as fractions of that plate, so both
 * follow it. Later shapes cover earlier ones, so the plate has to come first.
 */
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html } from '../html';
import { bottom, centreX, inked, rectAt, right } from './shapes';

/** The pull of a sliding leaf: a dark plate with its recess and the red mark of the lock. */
export function slidingHandle(
  {
    box,
    verticalProfileSize,
    handleSide,
  }: Pick<ProductVisualGeometryLeaf, 'box' | 'verticalProfileSize' | 'handleSide'>,
  marker: Html,
): Html | null {
  if (!handleSide) return null;
  const plate = handlePlate(box, verticalProfileSize, handleSide);
  const { x, y, width, height } = plate;
  const smaller = Math.min(width, height);
  const recess = { x: x + 0.23 * width, y: y + 0.2 * height, width: 0.54 * width, height: 0.57 * height };
  // The mark starts at 0.76 of the plate's height, just above the recess's lower end at 0.77. On a
  // plate 7 high, 0.075 × 7 is 0.525, so the minimum of 1 applies.
  const lockMark = {
    x: x + 0.28 * width,
    y: y + 0.76 * height,
    width: 0.44 * width,
    height: Math.max(1, 0.075 * height),
  };
  return html`<g ${marker} data-handle-side="${handleSide}"
    >${[
      html`<rect ${rectAt(plate)} rx="${0.48 * smaller}" fill="#15191E" ${inked('#68717C', 0.55)} />`,
      html`<rect ${rectAt(recess)} rx="${0.24 * smaller}" fill="#07090C" ${inked('#2D333B', 0.4)} />`,
      html`<rect ${rectAt(lockMark)} rx="0.5" fill="#B91C1C" opacity="0.84" />`,
    ]}</g
  >`;
}

function handlePlate(box: ProductVisualBox, profile: number, side: 'left' | 'right' | 'bottom'): ProductVisualBox {
  if (side === 'bottom') {
    const width = clamp(0.25 * box.width, 14, 32);
    const height = clamp(0.62 * profile, 3.2, 7);
    return { x: centreX(box) - width / 2, y: bottom(box) - 0.58 * profile - height / 2, width, height };
  }
  const width = clamp(0.58 * profile, 3, 7);
  const height = clamp(0.18 * box.height, 12, 27);
  // This is the plate's centre line, not its left edge. With a profile of 10 on the left, it lies
  // 5.4 inside the box and the 5.8 wide plate runs from 2.5 to 8.3.
  const x = side === 'right' ? right(box) - 0.54 * profile : box.x + 0.54 * profile;
  return { x: x - width / 2, y: box.y + 0.48 * box.height - height / 2, width, height };
}
