import { mitredCut, squareCut } from './cut-line';
import { calcHojaSerie80 } from './series-leaf-sizes';
import type { CutLine } from '../types';

/** A sliding window of series 80. */
export function calcCortesSerie80(width: number, height: number, leaves: number): CutLine[] {
  const leaf = calcHojaSerie80(width, height, leaves);
  const frame = (profile: string) => [mitredCut(profile, width, 2), mitredCut(profile, height, 2)];
  return [
    ...frame('Marco 3 Vías'),
    ...(leaves === 4 ? frame('Pista Adicional') : []),
    mitredCut('Hoja Perimetral', leaf.width, 2 * leaves),
    mitredCut('Hoja Perimetral', leaf.height, 2 * leaves),
    squareCut('Traslape', leaf.height, OVERLAPS[leaves] ?? 2),
    // With two leaves the third track carries the insect screen.
    ...(leaves === 2 ? [squareCut('Mosquitero', leaf.width, 2), squareCut('Mosquitero', leaf.height, 2)] : []),
  ];
}

/** Overlap profiles by number of leaves. */
const OVERLAPS: Partial<Record<number, number>> = { 3: 4, 4: 6 };
