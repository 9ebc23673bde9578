import type { LineId } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import type { ProductVisualScene } from './types';

type LeafJoin = ProductVisualScene['leafJoin'];

/** The uprights run through and the rails stand between them. */
const SQUARE: LeafJoin = { top: 'butt', bottom: 'butt', verticalsContinuous: true };

/** Mitred above, on a tall bottom rail below. */
const MITRED_TOP: LeafJoin = { top: 'miter45', bottom: 'butt', verticalsContinuous: true };

const MITRED: LeafJoin = { top: 'miter45', bottom: 'miter45', verticalsContinuous: false };

export const EUROPEAN_SERIES: readonly LineId[] = [
  'serie_4600',
  'serie_1400',
  'serie_3500',
  'serie_4000',
  'serie_8500',
];

export const isDoor = ({ producto }: Pick<QuotePiece, 'producto'>): boolean => producto.includes('puerta');

/** How frame and leaves of a piece are joined at their corners. */
export function visualMiterRules(piece: Pick<QuotePiece, 'producto' | 'linea'>): {
  frameMiter45: boolean;
  leafJoin: LeafJoin;
} {
  const european = EUROPEAN_SERIES.includes(piece.linea);
  if (isDoor(piece)) {
    const leafJoin = piece.linea === 'serie_1400' ? MITRED_TOP : european ? MITRED : SQUARE;
    return { frameMiter45: false, leafJoin: { ...leafJoin } };
  }
  const mitred = european || piece.linea === 'serie_80';
  return {
    frameMiter45: mitred || piece.linea === 'linea_nacional',
    leafJoin: mitred ? { ...MITRED } : { ...SQUARE },
  };
}
