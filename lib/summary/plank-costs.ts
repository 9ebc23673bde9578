import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { PanelFillCost, ProjectPanelFill } from '@/lib/engine/fill/fill-types';
import { isDuelaFill, type DuelaPrices } from '@/lib/engine/fill/panel-fill';
import { calcProjectPanelFillByPieceMethod } from '@/lib/engine/fill/project-panel-fill';
import type { PanelFillArea, PanelFillChargeMethod } from '@/lib/engine/types';
import { roundTo } from '@/lib/records/rounding';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { timesUnits } from '@/lib/quote/piece-lines';
import type { QuotePiece, SavedPieceData } from '@/lib/quote/types';

/** Pieces that are charged by whole bars pay for the bars of their group by what each of them uses. */
type PlankGroup = Pick<PanelFillCost, 'type' | 'color' | 'method'>;

/** The planks of all pieces as they are charged. The pieces are calculated for one unit. */
export const planksOfPieces = (pieces: SavedPieceData[], prices: DuelaPrices): ProjectPanelFill =>
  calcProjectPanelFillByPieceMethod(
    pieces.map(({ pieza, panelFillAreas }) =>
      fillOfLine({ pieza, panelFillAreas: timesUnits(panelFillAreas, clampEqualPieces(pieza.cantidad)) }),
    ),
    prices,
  );

/** What all planks would cost by either way to charge one of the pieces. The others keep theirs. */
export function plankCostByMethod(
  pieces: SavedPieceData[],
  pieceId: string,
  prices: DuelaPrices,
): Record<PanelFillChargeMethod, number> {
  const costWith = (panelFillChargeMethod: PanelFillChargeMethod) => {
    const charged = pieces.map((unit) =>
      unit.pieza.id === pieceId ? { ...unit, pieza: { ...unit.pieza, panelFillChargeMethod } } : unit,
    );
    return planksOfPieces(charged, prices).selectedCost;
  };
  return { linear: costWith('linear'), bars: costWith('bars') };
}

/** What the planks of each piece cost for all its units, with the other fills of a custom line. */
export function plankCostPerPiece(pieces: SavedPieceData[], groups: PanelFillCost[]): number[] {
  return pieces.map((unit) => {
    const { customLineBundle: bundle } = unit.pieza;
    const fills = bundle ? ownFillCost(unit, bundle) : 0;
    const own = groupOf(unit);
    if (own.type === 'vidrio' || (bundle && !bundle.panelFill)) return roundTo(fills, 2);
    const used = usedPlankCost(unit);
    const bars = own.method === 'bars' && groups.find((group) => isSameGroup(group, own));
    if (!bars) return roundTo(fills + used, 2);
    const usedByGroup = pieces
      .filter((other) => isSameGroup(groupOf(other), own))
      .reduce((sum, other) => sum + usedPlankCost(other), 0);
    return roundTo(fills + (usedByGroup > 0 ? (bars.selectedCost * used) / usedByGroup : used), 2);
  });
}

/**
 * The fills that a custom line defines and prices itself, as fabric; its planks are bought with everyone's. Older
 * calculations hold the piece's part of shared bars as its cost, so what stands beside the planks comes from the line.
 */
function ownFillCost({ pieza, costoPanelRelleno = 0 }: SavedPieceData, bundle: CustomPieceBundle): number {
  const { panelFill, costs, units } = bundle;
  const ofOneUnit = panelFill ? (costs.fills - panelFill.selectedCost) / Math.max(1, units) : costoPanelRelleno;
  return ofOneUnit * clampEqualPieces(pieza.cantidad);
}

/** The planks of all units by the length used. */
export const usedPlankCost = ({ pieza, panelFillUsedCost = 0 }: SavedPieceData): number =>
  panelFillUsedCost * clampEqualPieces(pieza.cantidad);

/** Whether a piece has planks and pays for them by whole bars. */
export const hasPlanksByBars = (unit: SavedPieceData): boolean =>
  unit.pieza.panelFillChargeMethod === 'bars' && isDuelaFill(unit.pieza.panelFillType) && usedPlankCost(unit) > 0;

const groupOf = (unit: SavedPieceData): PlankGroup => {
  const { panelFillType, panelFillColor, panelFillChargeMethod } = fillOfLine(unit);
  return { type: panelFillType, color: panelFillColor, method: panelFillChargeMethod };
};

const isSameGroup = (a: PlankGroup, b: PlankGroup): boolean =>
  a.type === b.type && a.color === b.color && a.method === b.method;

export interface FilledLine {
  pieza: QuotePiece;
  /** For all units. */
  panelFillAreas?: PanelFillArea[];
}

/** The planks of a piece as the engine packs them. */
export const fillOfLine = ({ pieza, panelFillAreas = [] }: FilledLine) => ({
  piezaId: pieza.id,
  panelFillType: pieza.panelFillType ?? 'vidrio',
  panelFillColor: pieza.panelFillColor ?? 'blanco',
  panelFillChargeMethod: pieza.panelFillChargeMethod ?? 'linear',
  panelFillAreas,
});
