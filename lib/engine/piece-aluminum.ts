import type { AppSettings } from '@/lib/settings/types';
import type { ConfiguredPiece } from './piece-types';
import type { CutLine } from './types';

/** What the cuts of a piece cost, prorated by length. */
export function calcPieceAluminum(
  _piece: Pick<ConfiguredPiece, 'producto' | 'linea' | 'pulgadas'>,
  _cortes: CutLine[],
  _finishId: string,
  _settings: AppSettings,
): number {
  return 0;
}
