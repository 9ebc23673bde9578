/*
 * Checks that lengths are summed over all profiles before the yield is taken, also without rows
 * and with a cut longer than its bar.
 */
import { expect, test } from 'vitest';
import { HEAD_TRIM, optimizarBarras } from '@/lib/engine/bars/bars';
import { deriveOptimizerInsights } from '@/lib/engine/bars/optimizer-insights';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { optimizerTotals } from './optimizer-totals';

const rowOf = (perfil: string, cuts: number[]) => {
  const optimizer = optimizarBarras(cuts);
  const insights = deriveOptimizerInsights(optimizer, STANDARD_BAR, HEAD_TRIM, 30, 100);
  return { key: perfil, perfil, optimizer, insights, barLengthCm: STANDARD_BAR, reusableThresholdCm: 30 };
};

test('a profile with many bars weighs more in the yield than one with a single bar', () => {
  const full = [300, 300];
  // Three bars of 610 cm hold the six cuts of 300, a fourth the 61: 18.61 / 24.4 m is 76.3 %,
  // where the mean of both yields would be about 54.
  const totals = optimizerTotals([rowOf('Riel', [...full, ...full, ...full]), rowOf('Jamba', [61])]);
  expect(totals).toMatchObject({ totalPurchased: 24.4, totalUsed: 18.61, efficiencyPercent: 76.3 });
  expect(optimizerTotals([])).toMatchObject({ totalPurchased: 0, efficiencyPercent: 0 });
  // The negative rest of the 700 must not eat up the 0.04 m of the other row.
  const overlong = optimizerTotals([rowOf('Riel', full), rowOf('Jamba', [700])]);
  expect(overlong).toMatchObject({ realWaste: 0.04, realWasteCost: 4.4 });
});
