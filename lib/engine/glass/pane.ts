import { roundTo } from '@/lib/records/rounding';
import type { GlassCutDetail } from '../types';

/** Equal panes, cut to the tenth of a millimetre. */
export function pane(label: string, width: number, height: number, cantidad: number): GlassCutDetail {
  return { label, ancho: roundTo(width, 2), alto: roundTo(height, 2), cantidad };
}
