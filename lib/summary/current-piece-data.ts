import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { PieceCalculation } from '@/lib/engine/piece-types';
import type { HardwareLine } from '@/lib/engine/types';
import { getNextSavedPieceId } from '@/lib/quote/pieces';
import { isPieceChoice } from '@/lib/quote/quotation-fields';
import type { QuotePiece, QuoteState, SavedPieceData } from '@/lib/quote/types';

/** An edited piece keeps its id, a new one takes the next. */
export const currentPieceId = ({ activePieceId, savedPieces }: QuoteState): string =>
  activePieceId ?? getNextSavedPieceId(savedPieces);

/** The piece that is being configured as it will be saved, calculated for ONE unit. */
export function buildCurrentPieceData(
  state: QuoteState,
  calculation: PieceCalculation,
  pieceHardware: HardwareLine[],
): SavedPieceData {
  const { customBundle, panelFillAreas } = calculation;
  return {
    pieza: {
      ...choicesOf(state),
      id: currentPieceId(state),
      cantidad: clampEqualPieces(state.cantidad),
      panelFillAreas,
      ...(customBundle && { customLineSnapshot: customBundle.snapshot, customLineBundle: customBundle }),
    },
    cortes: calculation.cortes,
    // The builder's lines bring their own hardware.
    herrajes: customBundle ? calculation.customHardware : pieceHardware,
    costoAluminio: calculation.costoAluminio,
    costoVidrio: calculation.costoVidrioPlastico,
    costoPanelRelleno: calculation.costoPanelRelleno,
    ...plankCosts(calculation),
    panelFillAreas: calculation.panelFillAreas,
    costoHerrajes: calculation.costoHerr,
    ...(!calculation.customBundle && { costoAccesoriosPuerta: calculation.costoAccesoriosPuerta }),
    costoColorExtra: calculation.costoColorExtra,
    costoMosquitero: calculation.costoMosquitero,
    costoTotal: calculation.costoTotal,
    precioRecomendado: calculation.precioRecomendado,
    precioMinimo: calculation.precioMinimo,
    precioConIva: calculation.precioConIva,
  };
}

function plankCosts({ customBundle, costoPanelRelleno, panelFill }: PieceCalculation) {
  const fill = customBundle ? customBundle.panelFill : panelFill;
  return { panelFillUsedCost: fill?.usedCost ?? costoPanelRelleno, panelFillBarsCost: fill?.barsCost ?? 0 };
}

/** The choices that were made. "None" is left out, as in every stored piece. */
function choicesOf(state: QuoteState): Omit<QuotePiece, 'id'> {
  const isChoice = ([field, value]: [string, unknown]) =>
    isPieceChoice(field) && value !== null && !(field === 'mosquiteroCantidad' && value === 0);
  return Object.fromEntries(Object.entries(state).filter(isChoice)) as unknown as Omit<QuotePiece, 'id'>;
}
