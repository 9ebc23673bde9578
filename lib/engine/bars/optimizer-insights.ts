/*
 * Turns the outcome of a bar optimisation into metres bought, losses, remnants and money. Remnants
 * are summed in centimetres and rounded once, when the result is built. The metres bought are the
 * exception: they are rounded first, and both the efficiency and the purchase cost start from that
 * rounded figure.
 */
import { roundTo } from '@/lib/records/rounding';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { BarOptimizationResult, BarRemnant, OptimizerInsights } from './bar-types';
import { HEAD_TRIM, KERF } from './bars';

/** What becomes of the bars that were bought, and what the remnants are worth. Lengths in, metres out. */
export function deriveOptimizerInsights(
  { barras, totalBarras, totalUtilizado }: BarOptimizationResult,
  barLength = STANDARD_BAR,
  headTrim = HEAD_TRIM,
  reusableThreshold = 30,
  pricePerMeter = 0,
  kerf = KERF,
): OptimizerInsights {
  // A negative price counts as 0, so no cost or value turns negative through it.
  const price = Math.max(0, pricePerMeter);
  const cutCount = barras.reduce((count, { cortes }) => count + cortes.length, 0);
  const totalPurchased = roundTo((totalBarras * barLength) / 100, 2);
  const remnants = barras.map(({ barraIndex, sobrante }) => ({ barIndex: barraIndex, lengthCm: sobrante }));
  const reusableRemnants = remnants.filter(({ lengthCm }) => lengthCm >= reusableThreshold);
  // The negated test, unlike a plain "less than", also catches a length that is NaN, so each
  // remnant lands in exactly one of the two lists.
  const wasteRemnants = remnants.filter(({ lengthCm }) => !(lengthCm >= reusableThreshold));
  const reusableCm = totalLength(reusableRemnants);
  const wasteCm = totalLength(wasteRemnants);
  return {
    totalPurchased,
    efficiencyPercent: totalPurchased > 0 ? roundTo((totalUtilizado / totalPurchased) * 100, 1) : 0,
    cutLoss: roundTo((cutCount * Math.max(0, kerf)) / 100, 3),
    headTrimLoss: roundTo((totalBarras * headTrim) / 100, 2),
    remnants,
    reusableRemnants,
    wasteRemnants,
    reusableLength: roundTo(reusableCm / 100, 2),
    realWaste: roundTo(wasteCm / 100, 2),
    reusableValue: roundTo((reusableCm * price) / 100, 2),
    realWasteCost: roundTo((wasteCm * price) / 100, 2),
    totalPurchasedCost: roundTo(totalPurchased * price, 2),
  };
}

const totalLength = (remnants: BarRemnant[]) => remnants.reduce((sum, { lengthCm }) => sum + lengthCm, 0);
