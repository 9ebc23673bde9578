import { calcCostoTotal, calcPrecioConIva } from '@/lib/engine/final-price';
import { calcCostoJunquilloProyecto } from '@/lib/engine/bars/glazing-bead-cost';
import type { ProjectPanelFill } from '@/lib/engine/fill/fill-types';
import { calcPieceAluminum } from '@/lib/engine/piece-aluminum';
import { roundTo } from '@/lib/records/rounding';
import { doorAccessoriesLineCost } from '@/lib/quote/door-accessories-line';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { timesUnits } from '@/lib/quote/piece-lines';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import { soldFormOf } from '@/lib/quote/sold-form';
import type { PieceLineData, SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { hasPlanksByBars, plankCostPerPiece, planksOfPieces, usedPlankCost } from './plank-costs';

export interface RollUp {
  /** `precioRecomendado` is what a line was sold for, as long as it keeps that. */
  rolledUpPieces: PieceLineData[];
  projectPanelFill: ProjectPanelFill;
}

/**
 * Prices the pieces of a quotation together: planks and glazing beads that are bought by whole bars are shared by all of
 * them. `pieces` are calculated for one unit; those without a finish take the quotation's. Pieces of a reopened quotation
 * keep the price that it was saved with, but for what others change in the bars that they share.
 */
export function rollUpPieces(pieces: SavedPieceData[], quotationFinish: string, settings: AppSettings): RollUp {
  const { lines, projectPanelFill } = linesOfToday(pieces, quotationFinish, settings);
  const sold = pieces
    .flatMap((unit) => soldFormOf(unit) ?? [])
    .filter((unit) => !unit.isNewCopy || !needsWholeBars(unit));
  const isAsSold = pieces.every((unit) => sold.includes(unit));
  const linesAsSold = isAsSold ? lines : linesOfToday(sold, quotationFinish, settings).lines;
  return {
    projectPanelFill,
    rolledUpPieces: [...lines].map(([unit, line]) => {
      const precioRecomendado = askedPrice(unit, line, settings, linesAsSold.get(unit.soldAs ?? unit));
      const precioConIva = calcPrecioConIva(precioRecomendado, settings.porcentajeIva);
      return { ...line, precioRecomendado, precioConIva };
    }),
  };
}

/** The line of each piece as if they were all quoted now. */
function linesOfToday(pieces: SavedPieceData[], quotationFinish: string, settings: AppSettings) {
  const projectPanelFill = planksOfPieces(pieces, settings);
  const plankCosts = plankCostPerPiece(pieces, projectPanelFill.groups);
  const beads = calcCostoJunquilloProyecto(
    pieces.map(({ pieza, cortes }) => ({
      cortes,
      linea: pieza.linea,
      pulgadas: pieza.pulgadas,
      producto: pieza.producto,
      color: resolvePieceAluminumColor(pieza, quotationFinish),
      cantidad: clampEqualPieces(pieza.cantidad),
    })),
    settings,
  );
  const lineOf = (unit: SavedPieceData, index: number) => {
    const aluminum = aluminumOfLine(unit, quotationFinish, settings) + (beads.costoPorPieza[index] ?? 0);
    return priceLine(unit, roundTo(aluminum, 2), plankCosts[index] ?? 0, settings);
  };
  return { projectPanelFill, lines: new Map(pieces.map((unit, index) => [unit, lineOf(unit, index)])) };
}

/** From the cuts, not from the unit's rounded cost. Lines that are bought by whole bars come with the beads. */
function aluminumOfLine(
  { pieza, cortes, costoAluminio }: SavedPieceData,
  quotationFinish: string,
  settings: AppSettings,
): number {
  const units = clampEqualPieces(pieza.cantidad);
  if (pieza.customLineBundle) return costoAluminio * units;
  const cutsByLength = cortes.filter(({ costoSoloBarrasCompletas }) => !costoSoloBarrasCompletas);
  return calcPieceAluminum(pieza, cutsByLength, resolvePieceAluminumColor(pieza, quotationFinish), settings) * units;
}

function priceLine(unit: SavedPieceData, aluminum: number, plankCost: number, settings: AppSettings): PieceLineData {
  const { pieza } = unit;
  const units = clampEqualPieces(pieza.cantidad);
  const ofLine = (amount = 0) => roundTo(amount * units, 2);

  const costoColorExtra = ofLine(unit.costoColorExtra);
  const costoVidrio = ofLine(unit.costoVidrio);
  const costoMosquitero = ofLine(unit.costoMosquitero);
  const costoHerrajes = ofLine(unit.costoHerrajes);
  const costoAccesoriosPuerta = roundTo(doorAccessoriesLineCost(unit, units), 2);
  const prices = calcCostoTotal(
    aluminum + costoColorExtra,
    costoVidrio + plankCost + costoMosquitero,
    costoHerrajes + costoAccesoriosPuerta,
    settings.porcentajeUtilidad,
    settings.porcentajeMinimo,
  );
  return {
    allUnits: true,
    pieza,
    cortes: unit.cortes,
    herrajes: timesUnits(unit.herrajes, units),
    costoAluminio: aluminum,
    costoVidrio,
    costoPanelRelleno: plankCost,
    panelFillUsedCost: pieza.customLineBundle && !pieza.customLineBundle.panelFill ? plankCost : usedPlankCost(unit),
    panelFillBarsCost: barsCostOfLine(unit, plankCost),
    panelFillAreas: timesUnits(unit.panelFillAreas, units),
    panelFillChargeMethod: pieza.panelFillChargeMethod ?? 'linear',
    costoHerrajes,
    costoAccesoriosPuerta,
    costoColorExtra,
    costoMosquitero,
    ...prices,
    precioConIva: calcPrecioConIva(prices.precioRecomendado, settings.porcentajeIva),
  };
}

/**
 * A sold line moves by what new and changed pieces change in its price of today, but not beyond that price: its client
 * pays for a bar that is added, not for what has become dearer since. Nobody has paid for the bars of a copy yet.
 */
function askedPrice(unit: SavedPieceData, line: PieceLineData, settings: AppSettings, asSold?: PieceLineData): number {
  const today = line.precioRecomendado;
  if (typeof unit.savedPrice !== 'number' || !asSold) return today;
  const units = clampEqualPieces(unit.pieza.cantidad);
  if (units !== clampEqualPieces(asSold.pieza.cantidad) && hasUnitsThatShareBars(unit)) {
    const level = priceLevelOfSale(unit, asSold, settings);
    return level < 1 ? roundTo(today * level, 2) : today;
  }
  const sold = roundTo(unit.savedPrice * units, 2);
  if (!needsWholeBars(unit)) return sold;
  const soldToday = asSold.precioRecomendado;
  if (today < soldToday) return roundTo((sold * today) / soldToday, 2);
  return Math.min(roundTo(sold + today - soldToday, 2), Math.max(sold, today));
}

/**
 * What another number would have cost at the sale, as a part of what it costs today. The sold line alone doesn't tell it: of
 * those that shared its bars a piece may have been removed since, or a unit in the history.
 */
function priceLevelOfSale(unit: SavedPieceData, asSold: PieceLineData, { porcentajeIva }: AppSettings): number {
  const ofLine = ((unit.savedPrice ?? 0) * clampEqualPieces(asSold.pieza.cantidad)) / asSold.precioRecomendado;
  return Math.max(ofLine, unit.precioConIva / calcPrecioConIva(unit.precioRecomendado, porcentajeIva));
}

const needsWholeBars = (unit: SavedPieceData): boolean =>
  hasPlanksByBars(unit) || unit.cortes.some(({ costoSoloBarrasCompletas }) => costoSoloBarrasCompletas);

/** Whether another number of units has another price for each: two doors need no more sill bars than one. */
const hasUnitsThatShareBars = (unit: SavedPieceData): boolean =>
  needsWholeBars(unit) || doorAccessoriesLineCost(unit, 2) !== 2 * doorAccessoriesLineCost(unit, 1);

function barsCostOfLine({ pieza, panelFillBarsCost = 0 }: SavedPieceData, plankCost: number): number {
  if (pieza.customLineBundle) return 0;
  return pieza.panelFillChargeMethod === 'bars' ? plankCost : panelFillBarsCost * clampEqualPieces(pieza.cantidad);
}
