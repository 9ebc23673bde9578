import { clamp } from '@/lib/records/clamp';
import { boxAround, type DrawnLine } from './boxes';
import type { CustomHardwareSlot } from './custom-layout-types';
import type { ProductVisualBox } from './geometry-types';

/** Drawn sizes that keep a handle visible; a page shows pieces smaller than the screen. */
export interface HandleLimits {
  thinnest: number;
  /** Of a handle on a side. */
  shortest: number;
  longest: number;
}

interface HingedHandle {
  plate: ProductVisualBox;
  lever: DrawnLine;
  leverWidth: number;
  cornerRadius: number;
}

/** The handle of a hinged leaf, in the middle of its profile; none on other leaves. */
export function customHingedHandle(
  { x, y, width, height, sash, hingedHandlePlacement: placement }: CustomHardwareSlot,
  { thinnest, shortest, longest }: HandleLimits,
): HingedHandle | null {
  if (!placement) return null;
  const centred = placement === 'top_center' || placement === 'bottom_center';
  const plateWidth = centred ? clamp(0.24 * width, 14, 28) : clamp(0.58 * sash, thinnest, 7.4);
  const plateHeight = centred ? clamp(0.62 * sash, thinnest, 7) : clamp(0.16 * height, shortest, longest);
  const [centreX, centreY] = {
    right: [x + width - 0.54 * sash, y + 0.49 * height] as const,
    left: [x + 0.54 * sash, y + 0.49 * height] as const,
    top_center: [x + width / 2, y + 0.62 * sash] as const,
    bottom_center: [x + width / 2, y + height - 0.62 * sash] as const,
  }[placement];
  const [reachX, reachY] = centred ? [0.28 * plateWidth, 0.16 * plateHeight] : [0.16 * plateWidth, 0.28 * plateHeight];
  const smaller = Math.min(plateWidth, plateHeight);
  return {
    plate: boxAround(centreX, centreY, plateWidth, plateHeight),
    lever: { x1: centreX - reachX, y1: centreY - reachY, x2: centreX + reachX, y2: centreY + reachY },
    leverWidth: Math.max(1, 0.28 * smaller),
    cornerRadius: 0.45 * smaller,
  };
}
