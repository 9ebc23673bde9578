import { roundTo } from './rounding';
import type { CutLine } from './types';

/** Lengths are cut to the tenth of a millimetre. */
export function cut(perfil: string, length: number, cantidad: number): CutLine {
  return { perfil, medida: roundTo(length, 2), cantidad };
}

/** Both ends at 45 degrees. */
export function mitredCut(perfil: string, length: number, cantidad: number): CutLine {
  return { ...cut(perfil, length, cantidad), angulo: '45°' };
}
