import type { ProductVisualBox } from './geometry-types';

export interface DrawnLine {
  x1: number;
  y1: number;
  x2: number;
  y2: number;
}

/** The box with its edges moved inwards, or outwards by a negative amount; never thinner than 1. */
export function insetBox({ x, y, width, height }: ProductVisualBox, amount: number): ProductVisualBox {
  return {
    x: x + amount,
    y: y + amount,
    width: Math.max(1, width - 2 * amount),
    height: Math.max(1, height - 2 * amount),
  };
}

export const moveBox = (box: ProductVisualBox, right: number, down: number): ProductVisualBox => ({
  ...box,
  x: box.x + right,
  y: box.y + down,
});

export const boxAround = (x: number, y: number, width: number, height: number): ProductVisualBox => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
});

/** A line along a bar at a fraction of its thickness; it ends `gap` before the bar does. */
export function lineAlong(bar: ProductVisualBox, vertical: boolean, fraction: number, gap = 1): DrawnLine {
  if (vertical) {
    const x = bar.x + bar.width * fraction;
    return { x1: x, y1: bar.y + gap, x2: x, y2: bar.y + bar.height - gap };
  }
  const y = bar.y + bar.height * fraction;
  return { x1: bar.x + gap, y1: y, x2: bar.x + bar.width - gap, y2: y };
}
