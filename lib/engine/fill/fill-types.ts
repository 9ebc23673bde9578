import type { PanelFillArea, PanelFillChargeMethod, PanelFillType, PlankOrientation } from '../types';

/** The planks of one area. Lengths are centimetres. */
export interface DuelaCut {
  /** Place in the list of areas that was asked about, from 0. */
  areaIndex: number;
  piezaId?: string;
  sectionKey?: string;
  orientation: PlankOrientation;
  sourceWidth: number;
  sourceHeight: number;
  sourceQuantity: number;
  modulesPerArea: number;
  /** Of each plank. */
  length: number;
  /** Planks in all. */
  count: number;
}

export interface DuelaBar {
  used: number;
  /** Negative only for a plank that is longer than its bar. */
  remaining: number;
  /** Plank lengths as they were placed. */
  cuts: number[];
}

/** The planks of a set of areas, and their price by used length and by whole bars. */
export interface PanelFillCost {
  type: PanelFillType;
  /** Finish id. */
  color: string;
  method: PanelFillChargeMethod;
  cuts: DuelaCut[];
  bars: DuelaBar[];
  totalDuelas: number;
  /** Not rounded. */
  totalLinearCm: number;
  /** Metres. */
  totalLinear: number;
  totalBars: number;
  pricePerBar: number;
  usedCost: number;
  barsCost: number;
  /** The one of the two that `method` charges. */
  selectedCost: number;
}

/** The planks of several pieces, grouped by type and finish so that pieces share bars. */
export interface ProjectPanelFill {
  groups: PanelFillCost[];
  usedCost: number;
  barsCost: number;
  selectedCost: number;
  totalBars: number;
  /** Metres. */
  totalLinear: number;
  totalDuelas: number;
}

export interface BathFillPanel {
  leafIndex: number;
  role: 'fijo' | 'corredizo';
  ancho: number;
  alto: number;
}

export interface BathFill {
  type: PanelFillType;
  panels: BathFillPanel[];
  areas: PanelFillArea[];
  totalAreaM2: number;
  /** Of glass; 0 for other fills. */
  unitPriceM2: number;
  plasticCost: number;
  /** Only for planks. */
  panelCost: PanelFillCost | null;
  selectedCost: number;
  totalDuelas: number;
}
