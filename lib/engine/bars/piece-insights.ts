import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { clampEqualPieces } from '../equal-pieces';
import { calcPieceAluminum } from '../piece-aluminum';
import type { PieceBasics, PieceOptions } from '../piece-choices';
import type { PieceCalculation } from '../piece-types';
import type { CustomProfileBarGroup, ProfileBarInsights, ProfileBars } from './bar-types';
import { HEAD_TRIM, KERF } from './bars';
import { deriveOptimizerInsights } from './optimizer-insights';

/** Centimetres; shorter remnants are waste. */
const REUSABLE_THRESHOLD = 30;

type PricedPiece = Pick<PieceBasics & PieceOptions, 'producto' | 'linea' | 'pulgadas' | 'cantidad' | 'colorAluminio'>;

/** One row for every profile and finish of the piece: its bars, what is left of them and what they cost. */
export function profileOptimizationInsights(
  calculation: PieceCalculation,
  piece: PricedPiece,
  settings: AppSettings,
): ProfileBarInsights[] {
  const { optimizer, customBundle } = calculation;
  const groups = customBundle?.optimization.groups ?? [];
  return optimizer.porPerfil.map((bars, index) => {
    const group = groups[index];
    const barLengthCm = group?.barLengthCm ?? STANDARD_BAR;
    const pricePerMeter =
      (group ? groupPrice(group) : tablePrice(bars, calculation, piece, settings)) ||
      perMeterUsed(calculation.costoAluminio, calculation, piece);
    return {
      ...bars,
      key: `${bars.perfil}-${index}`,
      barLengthCm,
      reusableThresholdCm: REUSABLE_THRESHOLD,
      insights: deriveOptimizerInsights(
        bars.optimizer,
        barLengthCm,
        group?.headTrimCm ?? HEAD_TRIM,
        REUSABLE_THRESHOLD,
        pricePerMeter,
        group?.kerfCm ?? KERF,
      ),
    };
  });
}

function groupPrice({ purchaseCost, totalBars, barLengthCm }: CustomProfileBarGroup): number {
  return totalBars > 0 && barLengthCm > 0 ? purchaseCost / totalBars / (barLengthCm / 100) : 0;
}

/** Per metre of a whole bar, with the piece's colour surcharge spread over all that it uses; 0 without a price. */
function tablePrice(
  { perfil, color, sourceProfileCategory }: ProfileBars,
  calculation: PieceCalculation,
  piece: PricedPiece,
  settings: AppSettings,
): number {
  const colorAluminio = color ?? piece.colorAluminio;
  const bar = { perfil, medida: STANDARD_BAR, cantidad: 1, colorAluminio, sourceProfileCategory };
  const barPrice = calcPieceAluminum(piece, [bar], piece.colorAluminio, settings);
  return barPrice > 0
    ? barPrice / (STANDARD_BAR / 100) + perMeterUsed(calculation.costoColorExtra, calculation, piece)
    : 0;
}

/** The cost is that of one unit, the bars are those of all. */
function perMeterUsed(cost: number, { optimizer }: PieceCalculation, { cantidad }: PricedPiece): number {
  const meters = optimizer.totalUtilizado / clampEqualPieces(cantidad);
  return meters > 0 ? cost / meters : 0;
}
