import type { CuttingOrderPlanks, PlankCharge } from '@/lib/documents/types';
import { isDuelaFill, type DuelaPrices } from '@/lib/engine/fill/panel-fill';
import { calcProjectPanelFill, type FilledPiece } from '@/lib/engine/fill/project-panel-fill';
import type { PanelFillChargeMethod } from '@/lib/engine/types';
import { fillOfLine, type FilledLine } from './plank-costs';

/**
 * The planks of a whole quotation on the bars that stock and purchases count: pieces share them, however each is charged.
 * Older pieces don't say how they are, only their quotation does.
 */
export function planksOfCuttingOrder(
  pieces: FilledLine[],
  quotationMethod: PanelFillChargeMethod,
  prices: DuelaPrices,
): CuttingOrderPlanks {
  const fills = pieces
    .map((line) => ({
      ...fillOfLine(line),
      panelFillChargeMethod: line.pieza.panelFillChargeMethod ?? quotationMethod,
    }))
    .filter(hasPlanks);
  const { groups, ...totals } = calcProjectPanelFill(fills, prices, quotationMethod);
  return {
    ...totals,
    ...chargeOf(fills),
    groups: groups.map((group) => ({
      ...group,
      ...chargeOf(fills.filter((fill) => fill.panelFillType === group.type && fill.panelFillColor === group.color)),
    })),
  };
}

/** A grid that is all glass has none, whatever was chosen before. */
const hasPlanks = ({ panelFillType, panelFillAreas = [] }: FilledPiece): boolean =>
  isDuelaFill(panelFillType) && panelFillAreas.some(({ material }) => material !== 'vidrio');

function chargeOf(fills: FilledPiece[]): PlankCharge {
  const [method, ...others] = new Set(fills.map(({ panelFillChargeMethod }) => panelFillChargeMethod));
  return { method, mixedMethods: others.length > 0 };
}
