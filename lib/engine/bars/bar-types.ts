import type { InternalFrameCategory } from '../types';

/** Bars, cuts and remnants are in centimetres, totals in metres unless their names say otherwise. */

export interface OptimizedBar {
  /** From 1. */
  barraIndex: number;
  /** As they were placed. */
  cortes: number[];
  /** Negative for a cut that is longer than the usable bar. */
  sobrante: number;
}

export interface BarOptimizationResult {
  barras: OptimizedBar[];
  totalBarras: number;
  totalUtilizado: number;
  totalDesperdicio: number;
  costoDesperdicio: number;
}

export interface ProfileBars {
  /** Row of the price table; for a custom line, profile and finish. */
  perfil: string;
  /** Finish id where it is not the piece's. */
  color?: string;
  /** Of the frame of a light that is cut from bars of another line than its door. */
  sourceProfileCategory?: InternalFrameCategory;
  optimizer: BarOptimizationResult;
}

/** The bars of one piece, each profile for itself. */
export interface ProfileOptimization {
  porPerfil: ProfileBars[];
  totalBarras: number;
  totalUtilizado: number;
  totalDesperdicio: number;
}

export interface ProjectBarGroup {
  perfil: string;
  /** Description of the line, as "3 Pulgadas". */
  linea: string;
  /** Finish id; for a custom line, the finish's name. */
  color: string;
  cantidadBarras: number;
  /** What a bar gives; absent for standard ones. */
  usableCm?: number;
  cortes: number[];
  optimizer: BarOptimizationResult;
}

/** Bars that are bought whole for door accessories. */
export interface ManualBarGroup {
  perfil: string;
  linea: string;
  color: string;
  cantidadBarras: number;
  longitudBarraCm: number;
  costoUnitario: number;
  costoTotal: number;
}

/** The bars of a quotation: pieces of the same profile, line and finish share them. */
export interface ProjectBarOptimization {
  grupos: ProjectBarGroup[];
  /** Absent for custom lines, which have no such accessories. */
  manualGroups?: ManualBarGroup[];
  /** Accessory bars included. */
  totalBarras: number;
  totalUtilizado: number;
  totalDesperdicio: number;
}

/** Glazing beads that a quotation buys by whole bars, shared out over its pieces in their order. */
export interface GlazingBeadCost {
  totalBarras: number;
  costoTotal: number;
  costoPorPieza: number[];
  longitudCmPorPieza: number[];
}

export interface CustomOptimizedBar {
  /** From 0. */
  index: number;
  cutsCm: number[];
  /** Head trim, cuts and kerfs. */
  usedCm: number;
  remainderCm: number;
}

/** The bars of one profile of a custom line in one finish. */
export interface CustomProfileBarGroup {
  profileId: string;
  profileName: string;
  finishId: string;
  finishName: string;
  finishSwatchHex: string;
  finishRenderHex: string;
  barLengthCm: number;
  headTrimCm: number;
  kerfCm: number;
  bars: CustomOptimizedBar[];
  totalBars: number;
  totalUsedCm: number;
  totalRemainderCm: number;
  purchaseCost: number;
}

export interface CustomProfileOptimization {
  groups: CustomProfileBarGroup[];
  totalBars: number;
  totalUsedCm: number;
  totalRemainderCm: number;
  totalPurchaseCost: number;
}

export interface BarRemnant {
  /** The bar's `barraIndex`. */
  barIndex: number;
  lengthCm: number;
}

/** What becomes of the bars that were bought. */
export interface OptimizerInsights {
  totalPurchased: number;
  efficiencyPercent: number;
  cutLoss: number;
  headTrimLoss: number;
  remnants: BarRemnant[];
  /** At least as long as the threshold; the others are waste. */
  reusableRemnants: BarRemnant[];
  wasteRemnants: BarRemnant[];
  reusableLength: number;
  realWaste: number;
  reusableValue: number;
  realWasteCost: number;
  totalPurchasedCost: number;
}

/** One profile of a piece in the summary's list of bars. */
export interface ProfileBarInsights extends ProfileBars {
  key: string;
  barLengthCm: number;
  reusableThresholdCm: number;
  insights: OptimizerInsights;
}
