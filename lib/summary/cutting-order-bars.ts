import type { CuttingOrderBars } from '@/lib/documents/types';
import { customOptimizationToProjectSummary, optimizeCustomBundlesProjectV2 } from '@/lib/engine/bars/custom-bars';
import { optimizarBarrasProyecto } from '@/lib/engine/bars/project-bars';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { CutLine } from '@/lib/engine/types';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { QuotePiece } from '@/lib/quote/types';
import { roundTo } from '@/lib/records/rounding';

/** The bars of a whole quotation, custom lines last. `cortes` are those of one unit. */
export function barsOfCuttingOrder(
  pieces: { pieza: QuotePiece; cortes: CutLine[] }[],
  quotationFinish: string,
): CuttingOrderBars {
  const standard = optimizarBarrasProyecto(
    pieces
      .filter(({ pieza }) => !pieza.customLineBundle)
      .map(({ pieza, cortes }) => ({
        cortes,
        linea: pieza.linea,
        pulgadas: pieza.pulgadas,
        producto: pieza.producto,
        color: resolvePieceAluminumColor(pieza, quotationFinish),
        cantidad: clampEqualPieces(pieza.cantidad),
        doorAccessories: pieza.doorAccessories,
      })),
  );
  const { optimization } = optimizeCustomBundlesProjectV2(
    pieces.flatMap(({ pieza }) =>
      pieza.customLineBundle ? { bundle: pieza.customLineBundle, quantity: clampEqualPieces(pieza.cantidad) } : [],
    ),
  );
  const custom = customOptimizationToProjectSummary(optimization);
  return {
    grupos: [...standard.grupos, ...custom.grupos],
    manualGroups: standard.manualGroups ?? [],
    totalBarras: standard.totalBarras + custom.totalBarras,
    totalUtilizadoCm: roundTo((standard.totalUtilizado + custom.totalUtilizado) * 100, 2),
    totalDesperdicioCm: roundTo((standard.totalDesperdicio + custom.totalDesperdicio) * 100, 2),
  };
}
