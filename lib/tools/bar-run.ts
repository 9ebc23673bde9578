import type { BarOptimizationResult, OptimizedBar, OptimizerInsights } from '@/lib/engine/bars/bar-types';
import { addCopies, HEAD_TRIM, optimizarBarras } from '@/lib/engine/bars/bars';
import { overlongCutMessage } from '@/lib/engine/bars/overlong-cut';
import { deriveOptimizerInsights } from '@/lib/engine/bars/optimizer-insights';
import { readNumber } from '@/lib/records/read-number';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { optimizerTotals } from '@/lib/summary/optimizer-totals';
import { countedCopies, MOST_COPIES } from './rows';

export interface OptimizerCut {
  id: string;
  /** Centimetres as text; empty without a length. */
  medida: string;
  cantidad: string;
}

export interface OptimizerProfile {
  id: string;
  nombre: string;
  finish: string;
  cortes: OptimizerCut[];
  precioPorMetro: string;
}

/** One profile of a run. Later edits of the profile leave it as it was. */
export interface OptimizerProfileResult {
  nombre: string;
  finish: string;
  pricePerMeter: number;
  result: BarOptimizationResult;
}

export type BarRun =
  | { results: OptimizerProfileResult[] }
  | { problem: 'noCuts' | 'tooManyCopies' }
  | { problem: 'longerThanBar'; profile: string };

/** Counts where the price field is empty or 0. */
const USUAL_PRICE_PER_METER = 80;

/** Packs the cuts of each profile into bars of its own. */
export function runBarOptimizer(profiles: readonly OptimizerProfile[], barLengthCm: number): BarRun {
  const typed = profiles
    .map((profile) => ({ profile, cuts: typedCuts(profile) }))
    .filter(({ cuts }) => cuts.length > 0);
  const overlong = typed.find(({ cuts }) => cuts.some(({ lengthCm }) => lengthCm > barLengthCm));
  if (overlong) return { problem: 'longerThanBar', profile: overlong.profile.nombre };
  if (typed.length === 0) return { problem: 'noCuts' };
  const copies = typed.flatMap(({ cuts }) => cuts).reduce((sum, cut) => sum + cut.copies, 0);
  if (copies > MOST_COPIES) return { problem: 'tooManyCopies' };
  return { results: typed.map(({ profile, cuts }) => packProfile(profile, cuts, barLengthCm)) };
}

interface TypedCut {
  lengthCm: number;
  copies: number;
}

const typedCuts = ({ cortes }: OptimizerProfile): TypedCut[] =>
  cortes
    .map(({ medida, cantidad }) => ({ lengthCm: readNumber(medida), copies: countedCopies(cantidad) }))
    .filter(({ lengthCm, copies }) => lengthCm > 0 && copies > 0);

function packProfile(
  profile: OptimizerProfile,
  cuts: readonly TypedCut[],
  barLengthCm: number,
): OptimizerProfileResult {
  const pricePerMeter = readNumber(profile.precioPorMetro) || USUAL_PRICE_PER_METER;
  const lengths: number[] = [];
  for (const { lengthCm, copies } of cuts) addCopies(lengths, lengthCm, copies);
  return {
    nombre: profile.nombre,
    finish: profile.finish.trim() || 'Sin acabado',
    pricePerMeter,
    result: optimizarBarras(lengths, pricePerMeter, barLengthCm),
  };
}

/** A run as screen and report show it: read anew whenever the threshold of reusable remnants changes. */
export interface BarPlan {
  barLengthCm: number;
  thresholdCm: number;
  profiles: BarPlanProfile[];
  totals: ReturnType<typeof optimizerTotals>;
  totalBars: number;
}

export interface BarPlanProfile extends OptimizerProfileResult {
  totals: ReturnType<typeof optimizerTotals>;
}

export function readBarPlan(
  results: readonly OptimizerProfileResult[],
  barLengthCm: number,
  thresholdCm: number,
): BarPlan {
  const rows = results.map(({ result, pricePerMeter }) => ({
    optimizer: result,
    insights: insightsOf(result, barLengthCm, thresholdCm, pricePerMeter),
  }));
  return {
    barLengthCm,
    thresholdCm,
    profiles: results.map((result, index) => ({ ...result, totals: optimizerTotals(rows.slice(index, index + 1)) })),
    totals: optimizerTotals(rows),
    totalBars: results.reduce((sum, { result }) => sum + result.totalBarras, 0),
  };
}

const insightsOf = (
  result: BarOptimizationResult,
  barLengthCm: number,
  thresholdCm: number,
  pricePerMeter: number,
): OptimizerInsights => deriveOptimizerInsights(result, barLengthCm, HEAD_TRIM, thresholdCm, pricePerMeter);

/** What is left of a bar and what becomes of it; or that its cut is longer than the bar without its head trim. */
export function remnantText(
  { cortes, sobrante }: OptimizedBar,
  profile: string,
  { barLengthCm, thresholdCm }: Pick<BarPlan, 'barLengthCm' | 'thresholdCm'>,
  measure: (centimeters: number) => string,
): string {
  if (sobrante < 0) return overlongCutMessage(profile, Math.max(...cortes), barLengthCm - HEAD_TRIM, measure);
  return `${sobrante >= thresholdCm ? 'Reutilizable' : 'Desperdicio'}: ${measure(sobrante)}`;
}

/** What the bar length field stands for: a commercial bar where it says nothing. */
export const barLengthOf = (text: string): number => readNumber(text) || STANDARD_BAR;
