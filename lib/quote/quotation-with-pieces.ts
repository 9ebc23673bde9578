import { isDuelaFill } from '@/lib/engine/fill/panel-fill';
import { calcPieceAluminum } from '@/lib/engine/piece-aluminum';
import type { Quotation } from '@/lib/history/types';
import type { AppSettings } from '@/lib/settings/types';
import { atPricesOfPieces, plankCostPerPiece, usedPlankCost } from '@/lib/summary/plank-costs';
import { shareBars } from '@/lib/summary/shared-bars';
import { doorAccessoriesLineCost } from './door-accessories-line';
import { unitsOfSavedPiece } from './free-form-piece';
import { resolvePieceAluminumColor } from './piece-finish';
import { sumOfLines, timesUnits } from './piece-lines';
import { quotationTaxPercent } from './tax-percent';
import { calculateQuoteTotals, readNumber, roundMoney, shareOutMoney } from './totals';
import type { PieceLineData, SavedPieceData } from './types';
import { createUnitCalculationSnapshot, storedUnitPieces, UNIT_MONEY_FIELDS } from './unit-snapshot';

/** The quotation with these pieces, its sums and totals made anew. Client, terms and status stay. */
export function quotationWithPieces(quotation: Quotation, pieces: SavedPieceData[], settings: AppSettings): Quotation {
  const lines = storedUnitPieces(quotation) ? linesSharingBars(quotation, pieces, settings) : pieces.map(wholeLine);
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
    calculationSnapshot: pieces.map(createUnitCalculationSnapshot),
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

/**
 * A unit's calculation has bars of its own. Planks and glazing beads come from bars that all pieces share, and a door's
 * accessory bars are needed once for its line.
 */
function linesSharingBars(
  { colorAluminio = 'natural' }: Quotation,
  pieces: SavedPieceData[],
  settings: AppSettings,
): PieceLineData[] {
  const { projectPanelFill, beadCosts } = shareBars(pieces, colorAluminio, settings);
  const plankCosts = plankCostPerPiece(pieces, atPricesOfPieces(projectPanelFill.groups, pieces));
  return pieces.map((unit, index) => {
    const line = wholeLine(unit);
    const units = unitsOfSavedPiece(unit.pieza);
    const { costoPanelRelleno = 0 } = line;
    const { panelFillType, panelFillChargeMethod } = unit.pieza;
    const sharesPlanks = isDuelaFill(panelFillType) && panelFillChargeMethod === 'bars' && usedPlankCost(unit) > 0;
    const beads = unit.cortes.filter(({ costoSoloBarrasCompletas }) => costoSoloBarrasCompletas);
    const finish = resolvePieceAluminumColor(unit.pieza, colorAluminio);
    const beadsByLength = calcPieceAluminum(unit.pieza, beads, finish, settings);
    return withCosts(line, {
      costoAluminio: line.costoAluminio - beadsByLength * units + (beadCosts[index] ?? 0),
      costoPanelRelleno: sharesPlanks ? (plankCosts[index] ?? costoPanelRelleno) : costoPanelRelleno,
      costoAccesoriosPuerta: doorAccessoriesLineCost(unit, units),
    });
  });
}

type SharedCosts = Pick<Required<SavedPieceData>, 'costoAluminio' | 'costoPanelRelleno' | 'costoAccesoriosPuerta'>;

/** The line with other costs, sold at the same margins. */
function withCosts(line: PieceLineData, costs: SharedCosts): PieceLineData {
  const sumOf = ({ costoAluminio, costoPanelRelleno = 0, costoAccesoriosPuerta = 0 }: Partial<SharedCosts>) =>
    (costoAluminio ?? 0) + costoPanelRelleno + costoAccesoriosPuerta;
  const costoTotal = line.costoTotal - sumOf(line) + sumOf(costs);
  const ratio = line.costoTotal > 0 ? costoTotal / line.costoTotal : 1;
  return {
    ...line,
    ...costs,
    costoTotal,
    precioRecomendado: line.precioRecomendado * ratio,
    precioMinimo: line.precioMinimo * ratio,
  };
}
