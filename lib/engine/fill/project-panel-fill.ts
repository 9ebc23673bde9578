import { roundFillAmount } from '@/lib/records/rounding';
import type { PanelFillArea, PanelFillChargeMethod, PanelFillType } from '../types';
import type { PanelFillCost, ProjectPanelFill } from './fill-types';
import { calcPanelFillCost, isDuelaFill, type DuelaPrices } from './panel-fill';

/** What the planks of a quotation need to know of one of its pieces. */
export interface FilledPiece {
  piezaId: string;
  panelFillType?: PanelFillType;
  panelFillColor?: string;
  panelFillChargeMethod?: PanelFillChargeMethod;
  /** Of all units of the piece. */
  panelFillAreas?: readonly PanelFillArea[];
}

/** The planks of a quotation: pieces with the same planks in the same finish share bars. */
export function calcProjectPanelFill(
  pieces: readonly FilledPiece[],
  settings: DuelaPrices,
  method: PanelFillChargeMethod,
): ProjectPanelFill {
  return totalsOf(fillGroups(pieces, settings, method));
}

/** The same with every piece charged in its own way; pieces share bars only with those that are charged alike. */
export function calcProjectPanelFillByPieceMethod(
  pieces: readonly FilledPiece[],
  settings: DuelaPrices,
): ProjectPanelFill {
  const methods: PanelFillChargeMethod[] = ['linear', 'bars'];
  const groups = methods.flatMap((method) => {
    const chargedAlike = pieces.filter((piece) => (piece.panelFillChargeMethod ?? 'linear') === method);
    return fillGroups(chargedAlike, settings, method);
  });
  return totalsOf(groups);
}

function fillGroups(
  pieces: readonly FilledPiece[],
  settings: DuelaPrices,
  method: PanelFillChargeMethod,
): PanelFillCost[] {
  const groups = new Map<string, { type: PanelFillType; color: string; areas: PanelFillArea[] }>();
  for (const { piezaId, panelFillType: type, panelFillColor: color = 'blanco', panelFillAreas = [] } of pieces) {
    if (!type || !isDuelaFill(type)) continue;
    const key = `${type}:${color}`;
    const group = groups.get(key) ?? { type, color, areas: [] };
    groups.set(key, group);
    const planks = panelFillAreas.filter(({ material }) => material !== 'vidrio');
    group.areas.push(...planks.map((area) => ({ ...area, piezaId: area.piezaId ?? piezaId })));
  }
  return [...groups.values()].map(({ type, color, areas }) => calcPanelFillCost(areas, type, color, settings, method));
}

function totalsOf(groups: PanelFillCost[]): ProjectPanelFill {
  const sum = (valueOf: (group: PanelFillCost) => number) => groups.reduce((total, group) => total + valueOf(group), 0);
  return {
    groups,
    usedCost: roundFillAmount(
      sum(({ usedCost }) => usedCost),
      2,
    ),
    barsCost: roundFillAmount(
      sum(({ barsCost }) => barsCost),
      2,
    ),
    selectedCost: roundFillAmount(
      sum(({ selectedCost }) => selectedCost),
      2,
    ),
    totalBars: sum(({ totalBars }) => totalBars),
    totalLinear: roundFillAmount(
      sum(({ totalLinear }) => totalLinear),
      2,
    ),
    totalDuelas: sum(({ totalDuelas }) => totalDuelas),
  };
}
