import { barLengthsOf } from '@/lib/custom-lines/bar-parameters';
import type { CustomPieceBundle, CustomProfilePiece } from '@/lib/custom-lines/piece-types';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { CuttingOrderBars } from '@/lib/documents/types';
import type { ProjectBarOptimization } from '@/lib/engine/bars/bar-types';
import { customOptimizationToProjectSummary, optimizeCustomBundlesProjectV2 } from '@/lib/engine/bars/custom-bars';
import { optimizarBarrasProyecto } from '@/lib/engine/bars/project-bars';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { CutLine } from '@/lib/engine/types';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { QuotePiece } from '@/lib/quote/types';
import { grouped } from '@/lib/records/grouped';
import { roundTo } from '@/lib/records/rounding';

type CustomLines = readonly CustomLineDefinitionV2[];

/** The bars of a whole quotation, custom lines last. `cortes` are those of one unit. */
export function barsOfCuttingOrder(
  pieces: { pieza: QuotePiece; cortes: CutLine[] }[],
  quotationFinish: string,
  offeredLines: CustomLines,
): CuttingOrderBars {
  const standard = optimizarBarrasProyecto(
    pieces
      .filter(({ pieza }) => !pieza.customLineBundle)
      .map(({ pieza, cortes }) => ({
        cortes,
        linea: pieza.linea,
        pulgadas: pieza.pulgadas,
        producto: pieza.producto,
        customLineId: pieza.customLineId,
        color: resolvePieceAluminumColor(pieza, quotationFinish),
        cantidad: clampEqualPieces(pieza.cantidad),
        doorAccessories: pieza.doorAccessories,
      })),
  );
  const own = barsOfOwnLines(
    pieces.map(({ pieza }) => pieza),
    offeredLines,
  );
  const sum = (field: 'totalBarras' | 'totalUtilizado' | 'totalDesperdicio') =>
    own.reduce((total, line) => total + line[field], standard[field]);
  return {
    grupos: [...standard.grupos, ...own.flatMap(({ grupos }) => grupos)],
    manualGroups: standard.manualGroups ?? [],
    totalBarras: sum('totalBarras'),
    totalUtilizadoCm: roundTo(sum('totalUtilizado') * 100, 2),
    totalDesperdicioCm: roundTo(sum('totalDesperdicio') * 100, 2),
  };
}

interface MadePiece {
  bundle: CustomPieceBundle;
  quantity: number;
}

/** Each line that the builder made for itself: profiles of two lines can share a name, but no bar. */
function barsOfOwnLines(pieces: QuotePiece[], offeredLines: CustomLines): ProjectBarOptimization[] {
  const made = pieces.flatMap(({ customLineBundle: bundle, cantidad }) =>
    bundle ? { bundle, quantity: clampEqualPieces(cantidad) } : [],
  );
  return [...grouped(made, ({ bundle }) => bundle.lineId).values()].map((ofLine) => {
    const { optimization } = optimizeCustomBundlesProjectV2(onSameBars(ofLine, offeredLines));
    const bars = customOptimizationToProjectSummary(optimization);
    return { ...bars, grupos: bars.grupos.map((group) => ({ ...group, linea: ofLine[0].bundle.lineName })) };
  });
}

/**
 * Bars of another price or length are packed apart, for what they cost. Who cuts takes the same ones for all pieces of a
 * line, as the stock does: those that it is offered with, else those of the piece that was quoted with its latest version.
 * Only a cut that is too long for them keeps its own.
 */
function onSameBars(ofLine: [MadePiece, ...MadePiece[]], offeredLines: CustomLines): MadePiece[] {
  const { definition } = ofLine
    .map(({ bundle }) => bundle.snapshot)
    .reduce((latest, other) => (other.sourceRevision > latest.sourceRevision ? other : latest));
  const offered = offeredLines.find(({ id }) => id === ofLine[0].bundle.lineId);
  const lengths = barLengthsOf(offered ?? definition);
  const onLatestBar = (cut: CustomProfilePiece): CustomProfilePiece => {
    const barLengthCm = lengths.get(cut.profileId) ?? cut.barLengthCm;
    const fits = cut.headTrimCm + cut.lengthCm + cut.kerfCm <= barLengthCm;
    return { ...cut, price: 0, ...(fits && { barLengthCm }) };
  };
  return ofLine.map(({ bundle, quantity }) => ({
    bundle: { ...bundle, profiles: bundle.profiles.map(onLatestBar) },
    quantity,
  }));
}
