import { roundMoney } from '@/lib/records/rounding';
import { doorAccessoriesLineCost } from './door-accessories-line';
import { unitsOfSavedPiece } from './free-form-piece';
import { sumOfLines, timesUnits } from './piece-lines';
import type { Quotation } from './quotation';
import { quotationTaxPercent } from './tax-percent';
import { calculateQuoteTotals, readNumber, shareOutMoney } from './totals';
import type { PieceLineData, SavedPieceData } from './types';
import { createUnitCalculationSnapshot, storedUnitPieces, UNIT_MONEY_FIELDS } from './unit-snapshot';

/** The quotation with these pieces, its sums and totals made anew. Client, terms and status stay. */
export function quotationWithPieces(quotation: Quotation, units: SavedPieceData[]): Quotation {
  const lines = units.map(storedUnitPieces(quotation) ? wholeDoorLine : wholeLine);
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
    calculationSnapshot: units.map(createUnitCalculationSnapshot),
    costoAluminio: sumOfLines(lines, 'costoAluminio'),
    costoVidrio: sumOfLines(lines, 'costoVidrio'),
    costoPanelRelleno: sumOfLines(lines, 'costoPanelRelleno'),
    panelFillUsedCost: sumOfLines(lines, 'panelFillUsedCost'),
    panelFillBarsCost: sumOfLines(lines, 'panelFillBarsCost'),
    panelFillAreas: lines.flatMap(({ panelFillAreas }) => panelFillAreas ?? []),
    costoHerrajes: sumOfLines(lines, 'costoHerrajes'),
    costoAccesoriosPuerta: sumOfLines(lines, 'costoAccesoriosPuerta'),
    costoTotal: sumOfLines(lines, 'costoTotal'),
    precioBase,
    // As they are printed: a client who adds them up comes to the subtotal.
    preciosPorPieza: shareOutMoney(
      precioBase,
      lines.map(({ precioRecomendado }) => precioRecomendado),
    ),
    precioMinimo: sumOfLines(lines, 'precioMinimo'),
    precioRecomendado: totals.netSubtotal,
    precioConIva: totals.total,
    conceptosAdicionales: totals.additionalConcepts,
    descuentoMonto: totals.discountAmount,
  };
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
