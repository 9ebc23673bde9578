/*
 * Turns the state of a piece into its cut list, its fill areas and the prices of one unit.
 * calculateStandardPiece derives the cuts and areas and hands them to priceUnit, which takes them
 * as an argument and so doesn't depend on how they were made. There the frame cuts of a door join
 * the list first, the cost of each material follows, and the totals and the price with tax are
 * built last.
 */
import { roundTo } from '@/lib/records/rounding';
import { optimizarCortesPorPerfil } from './bars/bars';
import { getProjectLineDescription } from './bars/project-bars';
import { calcCostoColor } from './color-cost';
import { calcProductCuts } from './cuts/product-cuts';
import { buildDoorInternalFrameCuts, calculateDoorAccessoriesCost, isSwingDoorProduct } from './door-accessories';
import { clampEqualPieces } from './equal-pieces';
import { calcPanelFillCost } from './fill/panel-fill';
import { calcPieceAreas } from './fill/piece-areas';
import { getDuelaSectionAreas } from './fill/section-areas';
import { calcCostoTotal, calcPrecioConIva } from './final-price';
import { addFramePanes, frameGlassThickness, priceFrameGlass } from './glass/frame-glass';
import { calcPieceGlass } from './glass/piece-glass-cost';
import { withGridCuts } from './grid/product-grid-cuts';
import { calcCostoHerrajes } from './hardware-cost';
import { calcMosquitero } from './mosquito-net';
import { calcInternalFrameAluminum, calcPieceAluminum } from './piece-aluminum';
import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import { withoutCalculation } from './without-calculation';

/** A piece of the lines that the app knows by their formulas. */
export function calculateStandardPiece(input: CurrentPieceInput): PieceCalculation {
  // The id is spread last, so it wins over one in the state. Only the cuts and areas see this
  // copy; priceUnit reads the state of the input.
  const piece = { ...input.state, id: input.pieceId };
  return priceUnit(input, {
    cortes: withGridCuts(calcProductCuts(piece), piece),
    panelFillAreas: calcPieceAreas(piece),
  });
}

/** What a unit of these cuts and panes costs, with everything else that the piece takes. */
export function priceUnit(
  { state: piece, settings, hardware }: CurrentPieceInput,
  { cortes: productCuts, panelFillAreas }: Pick<PieceCalculation, 'cortes' | 'panelFillAreas'>,
): PieceCalculation {
  const { ancho, alto, colorAluminio, mosquiteroCantidad } = piece;
  // An earlier choice may have left them in a piece that is no door any more.
  const accessories = isSwingDoorProduct(piece.producto) ? piece.doorAccessories : null;

  // Joined before anything is priced, so that aluminium, colour and the bar optimizer all work
  // from the same list.
  const cortes = [...productCuts, ...buildDoorInternalFrameCuts(accessories)];
  const costoAluminio = calcPieceAluminum(piece, cortes, colorAluminio, settings);
  const costoColorExtra = calcCostoColor(cortes, colorAluminio, settings);

  const panelFill = calcPanelFillCost(
    getDuelaSectionAreas(panelFillAreas),
    piece.panelFillType,
    piece.panelFillColor,
    settings,
    piece.panelFillChargeMethod,
  );
  const thickness = frameGlassThickness(piece, panelFillAreas);
  const internalFrameGlassDetails = priceFrameGlass(accessories, thickness, settings);
  const costoVidrioMarcos = roundTo(
    internalFrameGlassDetails.reduce((sum, { precioTotal }) => sum + precioTotal, 0),
    2,
  );
  const glass = calcPieceGlass(piece, panelFillAreas, settings);
  // The frames' glass is already in this sum. The result also shows costoVidrioMarcos by itself,
  // which must not be added again.
  const costoVidrioPlastico = roundTo(glass.cost + costoVidrioMarcos, 2);

  const costoHerr = calcCostoHerrajes(hardware);
  const costoAccesoriosPuerta = calculateDoorAccessoriesCost(accessories);
  const mosq =
    mosquiteroCantidad > 0 ? calcMosquitero(ancho, alto, mosquiteroCantidad, settings.precioMosquiteroM2) : null;
  const costoMosquitero = mosq?.precioTotal ?? 0;

  // Colour is charged with the aluminium here, while the result keeps costoAluminio and
  // costoColorExtra apart.
  const totals = calcCostoTotal(
    costoAluminio + costoColorExtra,
    costoVidrioPlastico + panelFill.selectedCost + costoMosquitero,
    costoHerr + costoAccesoriosPuerta,
    settings.porcentajeUtilidad,
    settings.porcentajeMinimo,
  );
  // Only the optimizer sees the number of units: a line of 4 cuts in a piece of 3 units reaches it
  // as 12, while cortes keeps 4 and the costs stay those of one unit.
  const units = clampEqualPieces(piece.cantidad);
  // The empty calculation must come first, since later fields replace its zeros. What stays from
  // it are the fields of custom lines: customBundle, customHardware and customError.
  return {
    ...withoutCalculation(settings, null),
    cortes,
    costoAluminio,
    costoVidrioPlastico,
    costoPanelRelleno: panelFill.selectedCost,
    panelFill,
    panelFillAreas,
    costoHerr,
    costoAccesoriosPuerta,
    costoPerfilesMarcos: calcInternalFrameAluminum(cortes, settings),
    costoVidrioMarcos,
    internalFrameGlassDetails,
    ...totals,
    precioConIva: calcPrecioConIva(totals.precioRecomendado, settings.porcentajeIva),
    optimizer: optimizarCortesPorPerfil(
      cortes.map((line) => ({ ...line, cantidad: line.cantidad * units })),
      colorAluminio,
      getProjectLineDescription(piece),
    ),
    costoMosquitero,
    costoColorExtra,
    mosq,
    vidrioDetalle: addFramePanes(glass.record, internalFrameGlassDetails, costoVidrioMarcos),
  };
}
