import { cut } from './cut-line';
import type { CutLine, PlankOrientation } from '../types';

/** The planks that fill one leaf, seen from both sides. Leaves count from 0, on the list from 1. */
export function calcCortesDuela(
  width: number,
  height: number,
  orientation: PlankOrientation,
  leafIndex: number,
): CutLine[] {
  const [length, stacked] = orientation === 'horizontal' ? [width, height] : [height, width];
  return [cut(`Duela Doble Vista (hoja ${leafIndex + 1})`, length, calcCantidadDuelas(stacked))];
}

/** Planks side by side over a length: each covers 12.5 cm, and 2 cm more go into the frame. */
export function calcCantidadDuelas(length: number): number {
  return Math.ceil((length + 2) / 12.5);
}
