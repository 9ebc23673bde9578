import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { CutLine } from '@/lib/engine/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece, StoredCalculationSnapshot } from '@/lib/quote/types';
import { clamp } from '@/lib/records/clamp';
import { isRecord } from '@/lib/records/is-record';

/** More than any piece has of them; sides in centimetres, as planks are drawn one by one. */
const MOST_OF_PIECE = new Map([
  ['ancho', 10_000],
  ['alto', 10_000],
  ['altoFijo', 10_000],
  ['altoFijoInferior', 10_000],
  ['anchoFijo', 10_000],
  ['anchoFijoDer', 10_000],
  ['hojas', 20],
  ['intermediosH', 100],
  ['intermediosV', 100],
  ['hPerSection', 100],
]);

/** Equal cuts or panes of ONE unit. */
const MOST_IN_UNIT = 1000;

/** A side, or a count of leaves or muntins, out of a file. Each drawing of the piece would take minutes over a damaged one. */
export function possibleCount(field: string, value: unknown): unknown {
  const most = MOST_OF_PIECE.get(field);
  // A panel of less than nothing would make the leaves beside it as large.
  return typeof value === 'number' && most !== undefined ? clamp(value, -most, most) : value;
}

/** The same for cuts and panes, which the cutting order lays out one by one. */
export function withPossibleQuantities(quotation: Quotation): Quotation {
  const { piezas, cortesPorPieza, panelFillAreas, calculationSnapshot } = quotation;
  const mostUnits = Math.max(1, ...piezas.map(({ cantidad }) => clampEqualPieces(cantidad)));
  return {
    ...quotation,
    piezas: piezas.map(limitPiece),
    cortesPorPieza: cortesPorPieza.map((cuts) => countedCuts(cuts, 1)),
    ...(panelFillAreas && { panelFillAreas: limit(panelFillAreas, mostUnits) }),
    ...(calculationSnapshot && { calculationSnapshot: calculationSnapshot.map(limitSnapshot) }),
  };
}

/** Older calculations count all units together. */
function limitSnapshot(snapshot: StoredCalculationSnapshot): StoredCalculationSnapshot {
  const units = snapshot.unitSnapshotVersion ? 1 : clampEqualPieces(snapshot.pieza.cantidad);
  return {
    ...limitAreas(snapshot, units),
    pieza: limitPiece(snapshot.pieza),
    cortes: countedCuts(snapshot.cortes, units),
  };
}

/** The bars of a custom line are planned from the cuts that its piece holds. */
function limitPiece(piece: QuotePiece): QuotePiece {
  const limited = limitAreas(piece, 1);
  const bundle = limited.customLineBundle;
  if (!Array.isArray(bundle?.profiles)) return limited;
  const profiles = bundle.profiles
    .filter(isRecord)
    .map((cut) => ({ ...cut, quantity: Math.min(cut.quantity, MOST_IN_UNIT) }));
  return { ...limited, customLineBundle: { ...bundle, profiles } };
}

const limitAreas = <Holder extends Pick<Quotation, 'panelFillAreas'>>(holder: Holder, units: number): Holder =>
  Array.isArray(holder.panelFillAreas) ? { ...holder, panelFillAreas: limit(holder.panelFillAreas, units) } : holder;

/** A cut that doesn't say how often it comes is there once in every unit. */
const countedCuts = (cuts: CutLine[], units: number): CutLine[] =>
  limit(cuts, units).map((cut) => (Number.isFinite(cut.cantidad) ? cut : { ...cut, cantidad: units }));

/** What is no line at all would stop everybody who reads the list. */
const limit = <Line extends { cantidad?: number }>(lines: Line[], units: number): Line[] =>
  lines
    .filter(isRecord)
    .map((line) => (Number(line.cantidad) > MOST_IN_UNIT * units ? { ...line, cantidad: MOST_IN_UNIT * units } : line));
