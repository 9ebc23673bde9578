import { roundFillAmount } from '@/lib/records/rounding';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { addCopies, optimizarBarras } from '../bars/bars';
import type { PanelFillArea, PanelFillChargeMethod, PanelFillType } from '../types';
import type { DuelaBar, DuelaCut, PanelFillCost } from './fill-types';

/** Height of one plank in its place, in centimetres. */
export const DUELA_MODULE_HEIGHT_CM = 12.5;

export const DUELA_BAR_LENGTH_CM = STANDARD_BAR;

export type DuelaPrices = Pick<AppSettings, 'preciosDuelaSencilla' | 'preciosDuelaDobleVista'>;

/** Where the bar prices of each kind of plank stand. The other fills have none: they are no planks. */
const DUELA_PRICE_LISTS: Partial<Record<PanelFillType, keyof DuelaPrices>> = {
  duela_sencilla: 'preciosDuelaSencilla',
  duela_doble_vista: 'preciosDuelaDobleVista',
};

export function isDuelaFill(type: PanelFillType | undefined): boolean {
  return type !== undefined && DUELA_PRICE_LISTS[type] !== undefined;
}

/** The planks that fill a set of areas, with their price by the length used ("linear") and by whole bars ("bars"). */
export function calcPanelFillCost(
  areas: readonly PanelFillArea[],
  type: PanelFillType,
  color: string,
  settings: DuelaPrices,
  method: PanelFillChargeMethod,
): PanelFillCost {
  const priceList = DUELA_PRICE_LISTS[type];
  const pricePerBar = priceList ? (settings[priceList][color] ?? 0) : 0;
  const cuts = priceList ? calcDuelaCuts(areas) : [];
  const bars = optimizeDuelaBarras(cuts);

  const totalLinearCm = cuts.reduce((sum, cut) => sum + cut.length * cut.count, 0);
  const usedCost = roundFillAmount((totalLinearCm / DUELA_BAR_LENGTH_CM) * pricePerBar, 2);
  const barsCost = roundFillAmount(bars.length * pricePerBar, 2);
  return {
    type,
    color,
    method,
    cuts,
    bars,
    totalDuelas: cuts.reduce((sum, cut) => sum + cut.count, 0),
    totalLinearCm,
    totalLinear: roundFillAmount(totalLinearCm / 100, 2),
    totalBars: bars.length,
    pricePerBar,
    usedCost,
    barsCost,
    selectedCost: method === 'bars' ? barsCost : usedCost,
  };
}

/** The planks of every area that takes any: they lie across it, or stand in it where it says so. */
export function calcDuelaCuts(areas: readonly PanelFillArea[]): DuelaCut[] {
  return areas.map(toDuelaCut).filter(({ length, count }) => length > 0 && count > 0);
}

function toDuelaCut(area: PanelFillArea, areaIndex: number): DuelaCut {
  const sourceWidth = Math.max(0, area.ancho);
  const sourceHeight = Math.max(0, area.alto);
  const orientation = area.orientacionDuela ?? 'horizontal';
  const [length, stackedOver] =
    orientation === 'horizontal' ? [sourceWidth, sourceHeight] : [sourceHeight, sourceWidth];
  // The last plank is cut to its width, so a part of one takes a whole one.
  const modulesPerArea = Math.ceil(stackedOver / DUELA_MODULE_HEIGHT_CM);
  const sourceQuantity = Math.max(1, Math.floor(area.cantidad ?? 1));
  return {
    areaIndex,
    piezaId: area.piezaId,
    sectionKey: area.sectionKey,
    orientation,
    sourceWidth,
    sourceHeight,
    sourceQuantity,
    modulesPerArea,
    length,
    count: modulesPerArea * sourceQuantity,
  };
}

/**
 * Packs planks into bars as stock and purchases do: head trim and saw take their part. One that is longer than a bar
 * gives gets a bar of its own with a negative rest.
 */
export function optimizeDuelaBarras(
  cuts: readonly Pick<DuelaCut, 'length' | 'count'>[],
  barLength: number = DUELA_BAR_LENGTH_CM,
): DuelaBar[] {
  if (barLength <= 0) return [];
  const planks: number[] = [];
  for (const { length, count } of cuts) addCopies(planks, length, count);
  return optimizarBarras(planks, 0, barLength).barras.map(({ cortes, sobrante }) => ({
    used: cortes.reduce((sum, plank) => sum + plank, 0),
    remaining: sobrante,
    cuts: cortes,
  }));
}

/** Where planks that are stacked over a length meet, in centimetres from its start. */
export function getDuelaJointOffsets(length: number | null | undefined): number[] {
  const planks = Number.isFinite(length) ? Math.ceil((length ?? 0) / DUELA_MODULE_HEIGHT_CM) : 0;
  return Array.from({ length: Math.max(0, planks - 1) }, (_, index) => (index + 1) * DUELA_MODULE_HEIGHT_CM);
}
