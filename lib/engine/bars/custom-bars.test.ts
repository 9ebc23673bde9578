/*
 * Checks the packing of custom lines, where every profile brings its own bar length, trim, kerf
 * and price. The tests go from `optimizeCustomProfilesV2`, which takes these values as they are,
 * to `optimizeCustomBundlesProjectV2`, which multiplies by quantity and fills in saw losses first,
 * and on to the two conversions into the forms of standard pieces.
 */
import { expect, test } from 'vitest';
import type { CustomPieceBundle, CustomProfilePiece } from '@/lib/custom-lines/piece-types';
import {
  customOptimizationToFullResult,
  customOptimizationToProjectSummary,
  optimizeCustomBundlesProjectV2,
  optimizeCustomProfilesV2,
} from './custom-bars';

/**
 * By default 598 of the 600 cm are usable, and a cut takes 0.4 more than its length.
 */
const profile = (lengthCm: number, quantity: number, more?: Partial<CustomProfilePiece>): CustomProfilePiece => ({
  id: 'v:u',
  source: 'profile',
  sourceUsageId: 'u',
  profileId: 'marco',
  profileName: 'Marco',
  finishId: 'natural',
  finishName: 'Natural',
  finishSwatchHex: '#BFC2C3',
  finishRenderHex: '#BFC2C3',
  functionName: 'Marco',
  orientation: 'horizontal',
  assemblyRole: 'frame',
  lengthCm,
  quantity,
  cutEnds: null,
  barLengthCm: 600,
  headTrimCm: 2,
  kerfCm: 0.4,
  priceMode: 'per_bar',
  price: 250,
  proportionalCost: 0,
  leafSlotIds: [],
  ...more,
});

test('cuts that fit no bar are named and left out; the rest is packed with the bar of its own profile', () => {
  // Two cuts of 300 need 600.8, so each gets a bar. The 598 fails only by its kerf: 598.4 against
  // 598.
  const { optimization, issues } = optimizeCustomProfilesV2([
    profile(300, 2),
    profile(598, 1),
    profile(100, 3, { finishId: 'nogal', finishName: 'Nogal' }),
  ]);
  expect(issues).toEqual([
    {
      code: 'OPTIMIZATION_IMPOSSIBLE',
      severity: 'error',
      path: 'profiles.marco.barLengthCm',
      message: 'Marco: el corte de 598.00 cm excede la barra útil de 598.00 cm.',
    },
  ]);
  // `usedCm` includes trim and kerfs: 2 + 300.4 = 302.4, and 2 + 3 × 100.4 = 303.2 for the other
  // finish.
  expect(optimization.groups.map(({ bars }) => bars)).toEqual([
    [
      { index: 0, cutsCm: [300], usedCm: 302.4, remainderCm: 297.6 },
      { index: 1, cutsCm: [300], usedCm: 302.4, remainderCm: 297.6 },
    ],
    [{ index: 0, cutsCm: [100, 100, 100], usedCm: 303.2, remainderCm: 296.8 }],
  ]);
  expect(optimization).toMatchObject({ totalBars: 3, totalUsedCm: 908, totalRemainderCm: 892, totalPurchaseCost: 750 });
});

test('a stored profile that is priced by the metre pays every cut, also the one that fits no bar', () => {
  const pieces = [profile(300, 2), profile(598, 1)].map((piece) => ({ ...piece, priceMode: 'per_meter', price: 10 }));
  // 2 × 300 + 598 = 1198 cm, so 11.98 m at 10.
  expect(optimizeCustomProfilesV2(pieces).optimization.totalPurchaseCost).toBe(119.8);
});

test('a profile without losses of its own leaves the saw its part, but a cut as long as the bar still has one', () => {
  const noLosses = { barLengthCm: 610, headTrimCm: 0, kerfCm: 0 };
  const jambs = { profiles: [profile(101.6, 6, noLosses), profile(608, 1, noLosses)] } as CustomPieceBundle;
  const { optimization, issues } = optimizeCustomBundlesProjectV2([jambs]);
  expect(issues).toEqual([]);
  // With the usual losses put in for the zeros, six cuts need 6 × 101.9 = 611.4 of 605, so the
  // sixth opens a bar. The 608 would not fit with them, keeps its zeros and is packed apart; the
  // two groups are then joined into one list.
  expect(optimization.groups.map(({ bars }) => bars.map(({ cutsCm }) => cutsCm))).toEqual([
    [Array(5).fill(101.6), [101.6], [608]],
  ]);
  expect(optimization.groups[0]).toMatchObject({ totalBars: 3, headTrimCm: 5, purchaseCost: 750 });
  // One loss above 0 is enough for both values to be kept. Six cuts then fill 610 - 0.4 = 609.6 to
  // the end.
  const ownTrim = { profiles: [profile(101.6, 6, { ...noLosses, headTrimCm: 0.4 })] } as CustomPieceBundle;
  expect(optimizeCustomBundlesProjectV2([ownTrim]).optimization.totalBars).toBe(1);
});

test('a quotation multiplies each bundle by its quantity and speaks in metres', () => {
  const bundle = { profiles: [profile(100, 2, { kerfCm: 0.5 })] } as CustomPieceBundle;
  const { optimization, issues } = optimizeCustomBundlesProjectV2([
    { bundle, quantity: 3 },
    { bundle, quantity: 1.5 },
    bundle,
  ]);
  // The path counts entries from 0. The refused entry adds no cuts, while the others still give 3
  // × 2 + 2 = 8.
  expect(issues).toMatchObject([{ code: 'QUANTITY_INVALID', path: 'bundles.1.quantity' }]);
  const result = customOptimizationToFullResult(optimization);
  // Five cuts of 100.5 fit in 598 and a sixth doesn't, so there are two bars. The metres used
  // include trim and kerfs, 8 × 100.5 + 2 × 2 = 808 cm, whereas `optimizarBarras` counts the cuts
  // alone.
  expect(result).toMatchObject({ totalBarras: 2, totalUtilizado: 8.08, porPerfil: [{ perfil: 'Marco · Natural' }] });
  expect(customOptimizationToProjectSummary(optimization)).toMatchObject({
    totalUtilizado: 8.08,
    grupos: [
      { perfil: 'Marco', linea: 'Línea Personalizada V2', color: 'Natural', usableCm: 598, cortes: Array(8).fill(100) },
    ],
  });
});
