import { calcDuelaCuts, getDuelaJointOffsets } from '@/lib/engine/fill/panel-fill';
import type { PanelFillArea } from '@/lib/engine/types';
import { roundTo } from '@/lib/records/rounding';

/** How many planks fill a pane, and how long each is cut, in centimetres. */
export function getDuelaInfo(pane: PanelFillArea): { cantidad: number; largoCm: number } {
  const [cut] = calcDuelaCuts([pane]);
  return { cantidad: cut?.count ?? 0, largoCm: roundTo(cut?.length ?? 0, 2) };
}

/** Where the planks of a pane meet, as fractions of the side that they are stacked over. */
export function plankJoints({ ancho, alto, orientacionDuela }: PanelFillArea): number[] {
  const side = orientacionDuela === 'vertical' ? ancho : alto;
  return getDuelaJointOffsets(side).map((offset) => offset / Math.max(1, side));
}
