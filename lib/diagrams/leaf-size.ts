import { openingPart } from '@/lib/engine/cuts/fixed-panels';
import type { QuotePiece } from '@/lib/quote/types';

export interface LeafSize {
  widthCm: number;
  heightCm: number;
}

/**
 * How large drawings take each leaf to be: its share of what the fixed panels leave. The stored positions of older grids
 * count from its edges, also in sash windows, whose leaves stand on each other.
 */
export function drawnLeafSize(
  piece: Pick<QuotePiece, 'producto' | 'ancho' | 'alto' | 'hojas' | 'compositeConfig'>,
): LeafSize {
  const { width, height } = openingPart(piece);
  return { widthCm: width / Math.max(1, piece.hojas), heightCm: height };
}
