import { roundTo } from '@/lib/records/rounding';
import type { CutLine } from '../types';

/** Lengths are cut to the tenth of a millimetre. */
export function cut(perfil: string, length: number, cantidad: number): CutLine {
  return { perfil, medida: roundTo(length, 2), cantidad };
}

/** Both ends at 90 degrees, where the list says so. */
export function squareCut(perfil: string, length: number, cantidad: number): CutLine {
  return { ...cut(perfil, length, cantidad), angulo: '90°' };
}

/** Both ends at 45 degrees. */
export function mitredCut(perfil: string, length: number, cantidad: number): CutLine {
  return { ...cut(perfil, length, cantidad), angulo: '45°' };
}

/** Lines that name the same cut become one, in the place of the first. */
export function joinEqualCuts(cuts: readonly CutLine[]): CutLine[] {
  const lines = new Map<string, CutLine>();
  for (const line of cuts) {
    const key = `${line.perfil}|${line.medida}|${line.presentacion}`;
    lines.set(key, { ...line, cantidad: line.cantidad + (lines.get(key)?.cantidad ?? 0) });
  }
  return [...lines.values()];
}
