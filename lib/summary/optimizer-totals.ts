import type { OptimizerInsights, ProfileBarInsights } from '@/lib/engine/bars/bar-types';
import { roundTo } from '@/lib/records/rounding';

/** The bars of several profiles together; lengths in metres. */
export function optimizerTotals(rows: readonly Pick<ProfileBarInsights, 'optimizer' | 'insights'>[]) {
  // A cut that is longer than its bar leaves less than nothing: that is no waste that others could make up for.
  const sum = (
    field: Exclude<keyof OptimizerInsights, 'efficiencyPercent' | 'remnants' | 'reusableRemnants' | 'wasteRemnants'>,
  ) => rows.reduce((total, { insights }) => total + Math.max(0, insights[field]), 0);
  const totalPurchased = sum('totalPurchased');
  const totalUsed = rows.reduce((total, { optimizer }) => total + optimizer.totalUtilizado, 0);
  return {
    totalPurchased,
    totalUsed,
    reusableLength: sum('reusableLength'),
    realWaste: sum('realWaste'),
    reusableValue: sum('reusableValue'),
    realWasteCost: sum('realWasteCost'),
    totalPurchasedCost: sum('totalPurchasedCost'),
    cutLoss: sum('cutLoss'),
    headTrimLoss: sum('headTrimLoss'),
    /** Of the whole purchase: long bars count more than short ones. */
    efficiencyPercent: totalPurchased > 0 ? roundTo((totalUsed / totalPurchased) * 100, 1) : 0,
  };
}
