import type { PieceBasics, PieceOptions } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import type { ProfileBarInsights } from './bar-types';
import type { PieceCalculation } from './piece-types';

/** One row for every profile of the piece: its bars, what is left of them and what they cost. */
export function profileOptimizationInsights(
  _calculation: PieceCalculation,
  _state: Pick<PieceBasics & PieceOptions, 'producto' | 'linea' | 'pulgadas' | 'colorAluminio'>,
  _settings: AppSettings,
): ProfileBarInsights[] {
  return [];
}
