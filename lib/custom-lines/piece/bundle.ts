/*
 * Calculates one piece of a line from its measures and choices, and returns either a full bundle
 * or a list of issues. The input is checked first, then the variant is normalized and its
 * profiles, grid, glass, fills and hardware are built from that same normalized form. Cuts go to
 * the bar optimization only when no part has an issue, and planks are priced from the areas the
 * glass step returns. Costs, finishes, drawing and snapshot come last, from the finished parts.
 */
import { optimizeWithSawLosses } from '@/lib/engine/bars/custom-bars';
import type { PanelFillCost } from '@/lib/engine/fill/fill-types';
import { calcPanelFillCost } from '@/lib/engine/fill/panel-fill';
import { roundHalfUp } from '@/lib/records/rounding';
import { bundleRenderModel } from './bundle-render';
import { bundleSnapshot } from './bundle-snapshot';
import { isPositiveWhole, refusal } from './engine-issues';
import { buildCustomFillsV2 } from './fill-pieces';
import { buildCustomGlassV2, isPlankSelection } from './glass-pieces';
import { buildCustomGridPiecesV2 } from './grid-pieces';
import { buildCustomHardwareV2 } from './hardware-pieces';
import type {
  CustomFillPiece,
  CustomPieceBundle,
  CustomPieceCosts,
  CustomPieceFailure,
  CustomPieceInput,
  CustomProfilePiece,
  CustomSelectedProfileFinish,
  EngineIssue,
} from '../piece-types';
import { buildCustomProfilePiecesV2 } from './profile-pieces';
import { isCustomLineQuoteReady } from '../readiness';
import type { CustomVariant } from '../types';
import { gridTemplateById, normalizeCustomVariantDesign } from '../variant-design';

/** A piece of a line that the builder made, or everything that keeps it from being calculated. It never throws. */
export function buildCustomPieceBundle(input: CustomPieceInput): CustomPieceBundle | CustomPieceFailure {
  const { line, variantId, baseCm, heightCm, units, panelSelection } = input;
  const storedVariant = line.variants?.find(({ id }) => id === variantId);
  const faults = inputFaults(input, storedVariant);
  // A missing variant already adds a fault of its own; testing it again narrows the type for the
  // lines below.
  if (!storedVariant || faults.length > 0) return { ok: false, issues: faults };
  const variant = normalizeCustomVariantDesign(storedVariant);

  // The five builders run before their issues are looked at, so a bad finish does not hide a bad
  // pane. The order in which the issues are joined is the order the user sees.
  const cuts = buildCustomProfilePiecesV2(input, variant);
  const gridCuts = buildCustomGridPiecesV2(input, variant);
  const { glass, panelAreas, issues: glassIssues } = buildCustomGlassV2(input, variant);
  const ownFills = buildCustomFillsV2(input, variant);
  const { hardware, issues: hardwareIssues } = buildCustomHardwareV2(input, variant);
  const issues = [...cuts.issues, ...gridCuts.issues, ...glassIssues, ...ownFills.issues, ...hardwareIssues];
  if (issues.length > 0) return { ok: false, issues };

  // Grid cuts come after the line's own cuts. Code that takes the first cut of a profile, such as
  // the choice of finishes, depends on this order.
  const profiles = [...cuts.pieces, ...gridCuts.pieces];
  const { optimization, issues: overlongCuts } = optimizeWithSawLosses(profiles);
  if (overlongCuts.length > 0) return { ok: false, issues: overlongCuts };

  // The areas exist for glass too, so the selection, not the list, decides whether planks are
  // charged. Without planks this stays null and the fills are the line's own.
  const panelFill = isPlankSelection(panelSelection)
    ? calcPanelFillCost(
        panelAreas,
        panelSelection.type,
        panelSelection.color,
        input.settings,
        panelSelection.chargeMethod,
      )
    : null;
  const fills = panelFill ? [...ownFills.fills, plankPanel(panelFill, variant)] : ownFills.fills;
  // Only an explicit false leaves the grid out; an undefined flag keeps it. The id reported below
  // comes from the template found, so it can differ from the one requested.
  const template =
    input.includeConfiguredGrid === false ? null : gridTemplateById(variant, input.selectedGridTemplateId);
  const parts = { profiles, glass, fills, panelFill, hardware };
  const costs = costsOf(parts);
  const profileFinishes = selectedFinishes(profiles);
  return {
    ok: true,
    lineId: line.id,
    variantId,
    selectedGridTemplateId: template?.id ?? null,
    lineName: line.name,
    series: line.series,
    baseCm,
    heightCm,
    units,
    profiles,
    glass,
    fills,
    panelAreas,
    panelFill,
    hardware,
    costs,
    optimization,
    render: bundleRenderModel({ input, variant, template, profileFinishes, ...parts }),
    snapshot: bundleSnapshot({ input, variant, template, profileFinishes, costs, ...parts }),
    warnings: [],
  };
}

function inputFaults(
  { line, baseCm, heightCm, units }: CustomPieceInput,
  variant: CustomVariant | undefined,
): EngineIssue[] {
  // The finite check also refuses NaN and Infinity.
  const isMeasure = (centimetres: number) => Number.isFinite(centimetres) && centimetres > 0;
  return [
    ...(isCustomLineQuoteReady(line)
      ? []
      : refusal('LINE_NOT_READY', 'line', 'La Línea Personalizada requiere revisión antes de cotizar.')),
    ...(isMeasure(baseCm) && isMeasure(heightCm)
      ? []
      : refusal('INVALID_MEASURES', 'measures', 'Base y altura deben ser mayores a cero.')),
    ...(isPositiveWhole(units)
      ? []
      : refusal('QUANTITY_INVALID', 'units', 'La cantidad de piezas debe ser un entero positivo.')),
    ...(variant ? [] : refusal('VARIANT_NOT_FOUND', 'variantId', 'La configuración seleccionada ya no existe.')),
  ];
}

/**
 * Prefix that marks the plank entry among the fills. It is written and recognized through this one
 * constant, as in "general:duela_sencilla"; a fill of the line whose id began with it would be
 * taken for planks.
 */
const PLANK_PANEL = 'general:';

/** Whether a fill stands for the planks of the piece, not for a fill that its line defines. */
export const isPlankPanel = ({ fillId }: CustomFillPiece): boolean => fillId.startsWith(PLANK_PANEL);

/** Planks in place of glass, as one line of the fills. */
function plankPanel(
  { type, totalDuelas, selectedCost }: PanelFillCost,
  { id: variantId, glassUsages = [] }: CustomVariant,
): CustomFillPiece {
  // One entry covers the panes of every glass usage, so it has no single pair of measures and
  // names each leaf once. The unit cost is worked back from the total, 1372.13 / 18 ≈ 76.23, with
  // zero in place of a division by no planks.
  return {
    id: `${variantId}:general-panel`,
    sourceUsageId: glassUsages[0]?.id ?? 'general-panel',
    fillId: `${PLANK_PANEL}${type}`,
    name: type === 'duela_doble_vista' ? 'Duela doble vista' : 'Duela sencilla',
    unit: 'panel',
    pricingBasis: 'area',
    leafSlotIds: [...new Set(glassUsages.flatMap(({ leafSlotIds }) => leafSlotIds))],
    measureCm: null,
    secondaryMeasureCm: null,
    physicalQuantity: totalDuelas,
    unitCost: totalDuelas > 0 ? selectedCost / totalDuelas : 0,
    totalCost: selectedCost,
  };
}

/** Profiles by the length that the piece takes; what whole bars cost stands with the optimisation. */
function costsOf({
  profiles,
  glass,
  fills,
  hardware,
}: Pick<CustomPieceBundle, 'profiles' | 'glass' | 'fills' | 'hardware'>): CustomPieceCosts {
  const sum = (amounts: number[]) =>
    roundHalfUp(
      amounts.reduce((total, amount) => total + amount, 0),
      2,
    );
  const costs = {
    profiles: sum(profiles.map(({ proportionalCost }) => proportionalCost)),
    glass: sum(glass.map(({ totalCost }) => totalCost)),
    fills: sum(fills.map(({ totalCost }) => totalCost)),
    hardware: sum(hardware.map(({ totalCost }) => totalCost)),
  };
  // The total adds the four amounts after they are rounded, so it agrees with the figures shown
  // beside it: 914 + 825 + 0 + 50 = 1789.
  return { ...costs, total: sum(Object.values(costs)) };
}

/** Each profile once, as its first cut has it. */
function selectedFinishes(profiles: CustomProfilePiece[]): CustomSelectedProfileFinish[] {
  // An entry stays if no earlier one has the same profile id. A profile used for both frame and
  // grid therefore keeps the values of its frame cut.
  const firstCuts = profiles.filter(
    ({ profileId }, index) => profiles.findIndex((other) => other.profileId === profileId) === index,
  );
  return firstCuts.map((cut) => ({
    profileId: cut.profileId,
    profileName: cut.profileName,
    finishId: cut.finishId,
    finishName: cut.finishName,
    swatchHex: cut.finishSwatchHex,
    renderHex: cut.finishRenderHex,
    pricePerBar: cut.price,
  }));
}
