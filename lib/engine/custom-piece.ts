/*
 * Calculates a piece from the bundle that its line definition yields. The bundle is built for one
 * unit, and cuts, areas, hardware and costs come from it; only the bars are optimised for the
 * whole quantity. A bundle with issues or a lost grid ends the calculation early with a message
 * and no price.
 */
import { buildCustomPieceBundle } from '@/lib/custom-lines/piece/bundle';
import { withMissingFinishes } from '@/lib/custom-lines/piece-finishes';
import type { CustomPanelSelection, CustomPieceBundle, CustomProfilePiece } from '@/lib/custom-lines/piece-types';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { customOptimizationToFullResult, optimizeCustomBundlesProjectV2 } from './bars/custom-bars';
import { calcCostoTotal, calcPrecioConIva } from './final-price';
import { calcBundleAreas } from './fill/piece-areas';
import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import type { CutLine, GlassCalc } from './types';
import { withoutCalculation } from './without-calculation';

/** A piece of a line that the builder made. It brings its own hardware and has neither insect screens nor surcharges. */
export function calculateCustomPiece(
  { state, settings, pieceId, capturedAt }: CurrentPieceInput,
  line: CustomLineDefinitionV2,
): PieceCalculation {
  // One unit, whatever the quantity of the piece. Passing the quantity here would multiply the
  // costs, and would count it twice in the bars, where it is applied further down.
  const bundle = buildCustomPieceBundle({
    line,
    variantId: state.customVariantId ?? '',
    baseCm: state.ancho,
    heightCm: state.alto,
    units: 1,
    settings,
    // A profile that the line got since comes in the piece's own finish: of three windows no one goes without it.
    profileFinishSelections: withMissingFinishes(line, state),
    panelSelection: panelSelection(state),
    includeConfiguredGrid: state.customGridEnabled,
    selectedGridTemplateId: state.customGridTemplateId,
    capturedAt,
  });
  if (!bundle.ok) {
    // Every cut that is too long for its bar says so, in the same words.
    const messages = new Set(bundle.issues.map(({ message }) => message));
    // A set keeps the order in which messages first came up, so the user reads each distinct one
    // once, on its own line.
    return withoutCalculation(settings, [...messages].join('\n'));
  }
  // Needs a bundle that was built, so it follows the test above. While no particular design has
  // been chosen (null), whatever grid the bundle picked is accepted.
  if (hasLostGrid(state, bundle)) {
    return withoutCalculation(settings, 'La cuadrícula de esta pieza ya no existe. Elige de nuevo.');
  }

  const { costs } = bundle;
  // Glass and other fills enter the total as one sum, but are returned as separate costs below.
  const totals = calcCostoTotal(
    costs.profiles,
    costs.glass + costs.fills,
    costs.hardware,
    settings.porcentajeUtilidad,
    settings.porcentajeMinimo,
  );
  // Cuts of all units share bars here, so the bars can't be derived by multiplying those of a
  // single unit.
  const { optimization } = optimizeCustomBundlesProjectV2([{ bundle, quantity: state.cantidad }]);
  // The empty result comes first and supplies the fields that this kind of piece doesn't set.
  // Moved further down, it would overwrite the calculated ones.
  return {
    ...withoutCalculation(settings, null),
    cortes: bundle.profiles.map(toCutLine),
    costoAluminio: costs.profiles,
    costoVidrioPlastico: costs.glass,
    costoPanelRelleno: costs.fills,
    ...(bundle.panelFill && { panelFill: bundle.panelFill }),
    panelFillAreas: calcBundleAreas(bundle).map((area) => ({ ...area, piezaId: pieceId })),
    costoHerr: costs.hardware,
    ...totals,
    precioConIva: calcPrecioConIva(totals.precioRecomendado, settings.porcentajeIva),
    optimizer: customOptimizationToFullResult(optimization),
    vidrioDetalle: glassRecord(bundle),
    customBundle: bundle,
    customHardware: bundle.hardware.map(({ name, quantity, unitPrice }) => ({
      nombre: name,
      cantidad: quantity,
      precio: unitPrice,
    })),
  };
}

function panelSelection(state: CurrentPieceInput['state']): CustomPanelSelection {
  const { panelFillType: type, panelFillColor: color, panelFillChargeMethod: chargeMethod } = state;
  // Slats take no glass options, and their orientation is fixed here, not read from the state.
  if (type === 'duela_sencilla' || type === 'duela_doble_vista') {
    return { type, color, chargeMethod, orientation: 'horizontal' };
  }
  const { tipoVidrio, espesorVidrio, esmerilado, templado, laminado, insulado, laminadoConfig } = state;
  // Any other fill type ends up as glass. The laminate configuration is left out altogether when
  // there is none, not passed as null.
  return {
    type: 'vidrio',
    glassType: tipoVidrio,
    thicknessMm: espesorVidrio,
    esmerilado,
    templado,
    laminado,
    insulado,
    ...(laminadoConfig && { laminadoConfig }),
  };
}

/**
 * Whether the chosen design was taken out of the line since, or lost its bars. The line would give its first one: no piece
 * must get another grid silently.
 */
const hasLostGrid = (
  { customGridEnabled, customGridTemplateId }: CurrentPieceInput['state'],
  { selectedGridTemplateId, profiles }: CustomPieceBundle,
): boolean =>
  customGridEnabled &&
  customGridTemplateId !== null &&
  (selectedGridTemplateId !== customGridTemplateId || !profiles.some(({ source }) => source === 'grid'));

/**
 * The finish is part of the name, so the same profile in two finishes stays apart in the cut list.
 * Ends of 45 and 90 degrees read "45° / 90°".
 */
const toCutLine = ({ profileName, finishName, lengthCm, quantity, cutEnds }: CustomProfilePiece): CutLine => ({
  perfil: `${profileName} · ${finishName}`,
  medida: lengthCm,
  cantidad: quantity,
  angulo: cutEnds ? `${cutEnds.leftDeg}° / ${cutEnds.rightDeg}°` : 'No especificado',
});

/**
 * Sums up all panes in one record. Type, processes, size and unit price are those of the first
 * pane, while the quantity and the total cover all of them. With panes of different sizes the
 * total therefore can't be recalculated from the record's own size and price; the sizes of each
 * are in the detail list.
 */
function glassRecord({ glass, costs }: CustomPieceBundle): GlassCalc | null {
  const [first] = glass;
  // A piece filled without glass has no record.
  if (!first) return null;
  const { type, esmerilado, templado, laminado, insulado } = first.reference;
  return {
    tipo: type ?? 'claro',
    esmerilado,
    templado,
    laminado,
    insulado,
    ancho: first.widthCm,
    alto: first.heightCm,
    cantidad: glass.reduce((sum, { quantity }) => sum + quantity, 0),
    precioUnitario: first.pricePerM2,
    precioTotal: costs.glass,
    detalleCortes: glass.map(({ label, widthCm, heightCm, quantity }) => ({
      label,
      ancho: widthCm,
      alto: heightCm,
      cantidad: quantity,
    })),
    aparecerEnOrdenCortes: true,
  };
}
