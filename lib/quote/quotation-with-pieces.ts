import { readNumber } from '@/lib/records/read-number';
import { recordOf } from '@/lib/records/record-of';
import { roundMoney } from '@/lib/records/rounding';
import { doorAccessoriesLineCost } from './door-accessories-line';
import { unitsOfSavedPiece } from './free-form-piece';
import { sumOfLines, timesUnits } from './piece-lines';
import type { Quotation } from './quotation';
import { savedLinePrices } from './saved-prices';
import { quotationTaxPercent } from './tax-percent';
import { calculateQuoteTotals, shareOutMoney } from './totals';
import type { PieceLineData, SavedPieceData } from './types';
import { unitPieces } from './unit-pieces';
import { createUnitCalculationSnapshot, hasUnitCalculations, UNIT_MONEY_FIELDS } from './unit-snapshot';

/** The quotation with these pieces, its sums and totals made anew. Client, terms and status stay. */
export function quotationWithPieces(quotation: Quotation, units: SavedPieceData[]): Quotation {
  const hasCalculations = hasUnitCalculations(quotation);
  const keepsPrices = savedLinePrices(quotation) !== null;
  const lines = keepsPrices
    ? units.map(wholeDoorLine).map(inWholeCents)
    : units.map(hasCalculations ? wholeDoorLine : wholeLine);
  const precioBase = roundMoney(sumOfLines(lines, 'precioRecomendado'));
  const totals = calculateQuoteTotals({
    baseAmount: precioBase,
    additionalConcepts: quotation.conceptosAdicionales,
    otherExpenses: quotation.costosAdicionales,
    discountType: quotation.descuentoTipo,
    discountValue: quotation.descuentoValor ?? 0,
    taxActive: quotation.ivaActivo,
    taxPercent: quotationTaxPercent(quotation),
  });
  return {
    ...quotation,
    piezas: lines.map(({ pieza }) => pieza),
    cortesPorPieza: lines.map(({ cortes }) => cortes),
    herrajesPorPieza: lines.map(({ herrajes }) => herrajes),
    // Equal shares of the costs must not be taken for calculations.
    calculationSnapshot: hasCalculations ? units.map(createUnitCalculationSnapshot) : undefined,
    panelFillAreas: lines.flatMap(({ panelFillAreas }) => panelFillAreas ?? []),
    ...(keepsPrices ? movedCosts(quotation, lines) : costsOf(lines)),
    precioBase,
    // As they are printed: a client who adds them up comes to the subtotal.
    preciosPorPieza: shareOutMoney(
      precioBase,
      lines.map(({ precioRecomendado }) => precioRecomendado),
    ),
    precioRecomendado: totals.netSubtotal,
    precioConIva: totals.total,
    conceptosAdicionales: totals.additionalConcepts,
    descuentoMonto: totals.discountAmount,
  };
}

/**
 * The pieces of a saved quotation at the prices that it was saved with. Where they share whole bars, their own calculations
 * give others.
 */
export function piecesAsSold(quotation: Quotation): SavedPieceData[] {
  const units = unitPieces(quotation);
  const prices = savedLinePrices(quotation);
  if (!prices) return units;
  return units.map((unit, index) => {
    const price = prices[index] ?? 0;
    const { precioRecomendado: calculated } = wholeDoorLine(unit);
    // What rounding took off isn't lost: after one unit less and one more the price is the same.
    if (price === roundMoney(calculated)) return unit;
    const ofOneUnit =
      calculated > 0 ? (unit.precioRecomendado * price) / calculated : price / unitsOfSavedPiece(unit.pieza);
    return { ...unit, precioRecomendado: ofOneUnit };
  });
}

const inWholeCents = (line: PieceLineData): PieceLineData => ({
  ...line,
  precioRecomendado: roundMoney(line.precioRecomendado),
});

/** Together they are all that a piece costs, but for the finish and the insect screens, which a quotation has no sum of. */
const COST_PARTS = [
  'costoAluminio',
  'costoVidrio',
  'costoPanelRelleno',
  'costoHerrajes',
  'costoAccesoriosPuerta',
] as const;

const COSTS = [...COST_PARTS, 'panelFillUsedCost', 'panelFillBarsCost', 'costoTotal', 'precioMinimo'] as const;

type CostSums = Record<(typeof COSTS)[number], number>;

const costsOf = (lines: PieceLineData[]): CostSums => recordOf(COSTS, (field) => sumOfLines(lines, field));

/** Pieces that share whole bars cost less than their own calculations add up to. Each sum stays in that proportion. */
function movedCosts(quotation: Quotation, lines: PieceLineData[]): CostSums {
  const before = costsOf(unitPieces(quotation).map(wholeDoorLine));
  const now = costsOf(lines);
  const costs = recordOf(COSTS, (field) =>
    before[field] > 0 ? ((quotation[field] ?? before[field]) * now[field]) / before[field] : now[field],
  );
  const others = sumOfLines(lines, 'costoColorExtra') + sumOfLines(lines, 'costoMosquitero');
  const costoTotal = COST_PARTS.reduce((sum, field) => sum + costs[field], others);
  return { ...costs, costoTotal, precioMinimo: (quotation.precioMinimo * costoTotal) / (quotation.costoTotal || 1) };
}

function wholeLine(unit: SavedPieceData): PieceLineData {
  const units = unitsOfSavedPiece(unit.pieza);
  const line: PieceLineData = {
    ...unit,
    allUnits: true,
    herrajes: timesUnits(unit.herrajes, units),
    panelFillAreas: timesUnits(unit.panelFillAreas, units),
  };
  for (const field of UNIT_MONEY_FIELDS) line[field] = readNumber(unit[field]) * units;
  return line;
}

/** A door's accessory bars are in every unit's calculation, though the line needs them once. */
function wholeDoorLine(unit: SavedPieceData): PieceLineData {
  const line = wholeLine(unit);
  const costoAccesoriosPuerta = doorAccessoriesLineCost(unit, unitsOfSavedPiece(unit.pieza));
  const costoTotal = line.costoTotal - (line.costoAccesoriosPuerta ?? 0) + costoAccesoriosPuerta;
  const ratio = line.costoTotal > 0 ? costoTotal / line.costoTotal : 1;
  return {
    ...line,
    costoAccesoriosPuerta,
    costoTotal,
    precioRecomendado: line.precioRecomendado * ratio,
    precioMinimo: line.precioMinimo * ratio,
  };
}
