import { clamp } from '@/lib/records/clamp';

export const DIAGRAM_WIDTH = 320;
const FULL_HEIGHT = 280;

/**
 * Height of a diagram's viewport; a compact one is as high as its piece needs. What is laid over a diagram takes the
 * same, or it lies beside the leaves.
 */
export function diagramHeight(widthCm: number, heightCm: number, compact: boolean): number {
  if (!compact) return FULL_HEIGHT;
  const aspect = widthCm > 0 && heightCm > 0 ? widthCm / heightCm : 1;
  return Math.round(clamp(140 + 110 / Math.max(0.35, aspect), 168, 360));
}
