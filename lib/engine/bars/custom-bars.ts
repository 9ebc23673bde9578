import type { CustomPieceBundle, CustomProfilePiece, EngineIssue } from '@/lib/custom-lines/piece-types';
import { grouped } from '@/lib/records/grouped';
import { roundTo } from '@/lib/records/rounding';
import type {
  CustomOptimizedBar,
  CustomProfileBarGroup,
  CustomProfileOptimization,
  ProfileOptimization,
  ProjectBarOptimization,
} from './bar-types';
import { addCopies, HEAD_TRIM, KERF } from './bars';
import { createOpenBars, longestFirst } from './first-fit';
import { overlongCutMessage } from './overlong-cut';

/** Centimetres; measures of custom lines come from formulas, so sums miss their round value by less than this. */
const TOLERANCE = 1e-9;

interface CustomBarsResult {
  optimization: CustomProfileOptimization;
  issues: EngineIssue[];
}

/** Packs the profiles of custom lines: each profile and finish has its own bar, trim, kerf and price. */
export function optimizeCustomProfilesV2(pieces: CustomProfilePiece[]): CustomBarsResult {
  const results = [...grouped(pieces, barOf).values()].map(packGroup);
  const groups = results.map(({ group }) => group);
  const sum = (amount: (group: CustomProfileBarGroup) => number, decimals: number) =>
    roundTo(
      groups.reduce((total, group) => total + amount(group), 0),
      decimals,
    );
  return {
    optimization: {
      groups,
      totalBars: sum(({ totalBars }) => totalBars, 0),
      totalUsedCm: sum(({ totalUsedCm }) => totalUsedCm, 4),
      totalRemainderCm: sum(({ totalRemainderCm }) => totalRemainderCm, 4),
      totalPurchaseCost: sum(({ purchaseCost }) => purchaseCost, 2),
    },
    issues: results.flatMap(({ issues }) => issues),
  };
}

/**
 * The bars as the app has them cut. No screen asks what the saw takes from the bars of a workshop's own line, so new
 * profiles hold 0 for it, with which the last cut of a bar would come out too short. A cut that needs the whole bar still
 * gets one.
 */
export function optimizeWithSawLosses(pieces: CustomProfilePiece[]): CustomBarsResult {
  const { optimization, issues } = optimizeCustomProfilesV2(
    pieces.map((piece) => {
      const { headTrimCm, kerfCm, lengthCm, barLengthCm } = piece;
      const usual = headTrimCm === 0 && kerfCm === 0 && HEAD_TRIM + lengthCm + KERF <= barLengthCm;
      return usual ? { ...piece, headTrimCm: HEAD_TRIM, kerfCm: KERF } : piece;
    }),
  );
  return { optimization: { ...optimization, groups: joinByProfile(optimization.groups) }, issues };
}

/** Cuts that need the whole bar are packed apart, but who cuts reads one list for each profile. */
function joinByProfile(groups: CustomProfileBarGroup[]): CustomProfileBarGroup[] {
  const profileOf = ({ profileId, finishId, barLengthCm }: CustomProfileBarGroup) =>
    JSON.stringify([profileId, finishId, barLengthCm]);
  return [...grouped(groups, profileOf).values()].map((ofProfile) => ofProfile.reduce(joinBars));
}

const joinBars = (one: CustomProfileBarGroup, other: CustomProfileBarGroup): CustomProfileBarGroup => ({
  ...one,
  headTrimCm: Math.max(one.headTrimCm, other.headTrimCm),
  kerfCm: Math.max(one.kerfCm, other.kerfCm),
  ...barsWithTotals([...one.bars, ...other.bars].map((bar, index) => ({ ...bar, index }))),
  purchaseCost: roundTo(one.purchaseCost + other.purchaseCost, 2),
});

/** The bars that all units of several pieces share. A bundle alone stands for one unit. */
export function optimizeCustomBundlesProjectV2(
  entries: (CustomPieceBundle | { bundle: CustomPieceBundle; quantity: number })[],
): CustomBarsResult {
  const quantityIssues: EngineIssue[] = [];
  const pieces = entries.flatMap((entry, position) => {
    const { bundle, quantity } = 'bundle' in entry ? entry : { bundle: entry, quantity: 1 };
    if (Number.isInteger(quantity) && quantity > 0) {
      return bundle.profiles.map((piece) => ({ ...piece, quantity: piece.quantity * quantity }));
    }
    quantityIssues.push({
      code: 'QUANTITY_INVALID',
      severity: 'error',
      path: `bundles.${position}.quantity`,
      message: 'La cantidad de piezas para optimizar debe ser un entero positivo.',
    });
    return [];
  });
  const { optimization, issues } = optimizeWithSawLosses(pieces);
  return { optimization, issues: [...quantityIssues, ...issues] };
}

/** The same bars in the form of a standard piece, in metres. */
export function customOptimizationToFullResult(optimization: CustomProfileOptimization): ProfileOptimization {
  return {
    porPerfil: optimization.groups.map((group) => ({
      perfil: `${group.profileName} · ${group.finishName}`,
      optimizer: {
        barras: group.bars.map(({ index, cutsCm, remainderCm }) => ({
          barraIndex: index + 1,
          cortes: cutsCm,
          sobrante: remainderCm,
        })),
        totalBarras: group.totalBars,
        totalUtilizado: group.totalUsedCm / 100,
        totalDesperdicio: group.totalRemainderCm / 100,
        costoDesperdicio: 0,
      },
    })),
    totalBarras: optimization.totalBars,
    totalUtilizado: optimization.totalUsedCm / 100,
    totalDesperdicio: optimization.totalRemainderCm / 100,
  };
}

/** The same bars in the form of a quotation's, in metres. */
export function customOptimizationToProjectSummary(optimization: CustomProfileOptimization): ProjectBarOptimization {
  const { porPerfil, ...totals } = customOptimizationToFullResult(optimization);
  return {
    grupos: porPerfil.flatMap(({ optimizer }, index) => {
      const group = optimization.groups[index];
      if (!group) return [];
      return {
        perfil: group.profileName,
        linea: 'Línea Personalizada V2',
        color: group.finishName,
        cantidadBarras: group.totalBars,
        usableCm: group.barLengthCm - group.headTrimCm,
        cortes: group.bars.flatMap(({ cutsCm }) => cutsCm),
        optimizer,
      };
    }),
    ...totals,
  };
}

/** Pieces that are cut from the same bars, in the order of their first piece. */
const barOf = ({
  profileId,
  finishId,
  barLengthCm,
  headTrimCm,
  kerfCm,
  priceMode,
  price,
}: CustomProfilePiece): string =>
  JSON.stringify([profileId, finishId, barLengthCm, headTrimCm, kerfCm, priceMode, price]);

function packGroup(pieces: [CustomProfilePiece, ...CustomProfilePiece[]]) {
  const { profileId, profileName, finishId, finishName, finishSwatchHex, finishRenderHex } = pieces[0];
  const { barLengthCm, headTrimCm, kerfCm, priceMode, price } = pieces[0];
  const usable = barLengthCm - headTrimCm;
  const cuts: number[] = [];
  for (const { lengthCm, quantity } of pieces) addCopies(cuts, lengthCm, Math.round(quantity));
  const fits = (cut: number) => cut + kerfCm <= usable + TOLERANCE;

  const bars = packBars(cuts.filter(fits), { usable, headTrimCm, kerfCm });
  const group: CustomProfileBarGroup = {
    profileId,
    profileName,
    finishId,
    finishName,
    finishSwatchHex,
    finishRenderHex,
    barLengthCm,
    headTrimCm,
    kerfCm,
    ...barsWithTotals(bars),
    purchaseCost: roundTo((priceMode === 'per_bar' ? bars.length : metres(cuts)) * price, 2),
  };
  const issues = cuts
    .filter((cut) => !fits(cut))
    .sort((one, other) => other - one)
    .map((cut): EngineIssue => ({
      code: 'OPTIMIZATION_IMPOSSIBLE',
      severity: 'error',
      path: `profiles.${profileId}.barLengthCm`,
      message: overlongCutMessage(profileName, cut, usable),
    }));
  return { group, issues };
}

function barsWithTotals(bars: CustomOptimizedBar[]) {
  const sum = (field: 'usedCm' | 'remainderCm') =>
    roundTo(
      bars.reduce((total, bar) => total + bar[field], 0),
      4,
    );
  return { bars, totalBars: bars.length, totalUsedCm: sum('usedCm'), totalRemainderCm: sum('remainderCm') };
}

/** Of every cut, also of those that fit no bar. */
const metres = (cuts: readonly number[]) => cuts.reduce((sum, cut) => sum + cut, 0) / 100;

function packBars(
  cuts: number[],
  { usable, headTrimCm, kerfCm }: { usable: number; headTrimCm: number; kerfCm: number },
): CustomOptimizedBar[] {
  const bars: CustomOptimizedBar[] = [];
  const openBars = createOpenBars(cuts.length);
  for (const cut of longestFirst(cuts)) {
    const needed = cut + kerfCm;
    const place = openBars.firstWithRoom(needed - TOLERANCE);
    const bar = bars[place];
    if (bar) {
      bar.cutsCm.push(cut);
      bar.usedCm += needed;
      bar.remainderCm -= needed;
      openBars.setRoom(place, bar.remainderCm);
    } else {
      bars.push({
        index: bars.length,
        cutsCm: [cut],
        usedCm: headTrimCm + needed,
        remainderCm: usable - needed,
      });
      openBars.open(usable - needed);
    }
  }
  return bars.map(({ index, cutsCm, usedCm, remainderCm }) => ({
    index,
    cutsCm: cutsCm.map((cut) => roundTo(cut, 4)),
    usedCm: roundTo(usedCm, 4),
    remainderCm: roundTo(remainderCm, 4),
  }));
}
