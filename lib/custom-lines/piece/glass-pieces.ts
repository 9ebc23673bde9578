/*
 * Works out the openings of a variant's leaves and fills them with glass or with planks. Each
 * usage is first sized by its two formulas. With planks it then yields an area alone, which is
 * priced elsewhere; with glass it yields the same area and a priced pane. The glass chosen for the
 * piece takes precedence over the reference stored in the line.
 */
import { getPrecioVidrioComercialM2 } from '@/lib/engine/glass/glass-price';
import { roundHalfUp } from '@/lib/records/rounding';
import type { PanelFillArea } from '@/lib/engine/types';
import { isAmount } from '@/lib/records/amount';
import { isPositiveWhole, refusal } from './engine-issues';
import { evaluateCustomFormula } from '../formulas';
import type {
  CustomGlassPiece,
  CustomPanelSelection,
  CustomPieceInput,
  CustomPlankSelection,
  EngineIssue,
} from '../piece-types';
import { selectedLeaves } from './quantity-scope';
import type { CustomGlassReference, CustomGlassUsage, CustomVariant } from '../types';

/** The panes, and the areas that they or planks in their place fill. */
export function buildCustomGlassV2(input: CustomPieceInput, variant: CustomVariant) {
  // Each usage may give an area, a pane, issues or a mixture, and flatMap drops what is absent.
  // The three lists can therefore differ in length and must not be matched by index.
  const results = (variant.glassUsages ?? []).map((usage) => fillLeaves(input, variant, usage));
  return {
    glass: results.flatMap(({ pane }) => pane ?? []),
    issues: results.flatMap(({ issues }) => issues ?? []),
    panelAreas: results.flatMap(({ area }) => area ?? []),
  };
}

export function isPlankSelection(
  selection: CustomPanelSelection | null | undefined,
): selection is CustomPlankSelection {
  // No selection means the line's own glass, so null and undefined are not planks. Any type other
  // than "vidrio" is.
  return Boolean(selection) && selection?.type !== 'vidrio';
}

/**
 * A size that fails gives issues alone, planks give an area alone, and glass without a price gives
 * its area with the issues.
 */
interface FilledLeaves {
  area?: PanelFillArea;
  pane?: CustomGlassPiece;
  issues?: EngineIssue[];
}

interface PaneSize {
  leafSlotIds: string[];
  widthCm: number;
  heightCm: number;
  /**
   * Panes for the units together, not for one piece.
   */
  quantity: number;
}

function fillLeaves(input: CustomPieceInput, variant: CustomVariant, usage: CustomGlassUsage): FilledLeaves {
  const path = `variants.${variant.id}.glassUsages.${usage.id}`;
  const size = paneSize(input, variant, usage, path);
  if (Array.isArray(size)) return { issues: size };

  const { panelSelection } = input;
  const fills = { ancho: size.widthCm, alto: size.heightCm, cantidad: size.quantity, sectionKey: usage.id };
  // Planks return before the glass is priced, so a line whose glass has no valid price can still
  // be quoted with them.
  if (isPlankSelection(panelSelection)) {
    const orientacionDuela = panelSelection.orientation ?? 'horizontal';
    return { area: { ...fills, material: 'duela', orientacionDuela, label: 'Panel de Duela' } };
  }
  const area: PanelFillArea = { ...fills, material: 'vidrio', label: 'Panel de vidrio' };
  const glass = pricedGlass(input, usage.reference, `${path}.reference`);
  if (Array.isArray(glass)) return { area, issues: glass };

  const { reference, pricePerM2 } = glass;
  // The area is rounded to four decimals before it is priced, so the cost follows from the area
  // shown: 75 × 110 / 10000 × 2 = 1.65 m², at 500 gives 825.
  const areaM2 = roundHalfUp(((size.widthCm * size.heightCm) / 10000) * size.quantity, 4);
  const laminadoConfig = panelSelection?.laminadoConfig;
  return {
    area,
    pane: {
      id: `${variant.id}:${usage.id}`,
      sourceUsageId: usage.id,
      label: `${reference.type} ${reference.thicknessMm} mm`,
      ...size,
      areaM2,
      reference,
      pricePerM2,
      totalCost: roundHalfUp(areaM2 * pricePerM2, 2),
      ...(laminadoConfig && { laminadoConfig }),
    },
  };
}

function paneSize(
  { baseCm, heightCm, units }: CustomPieceInput,
  { leafSlots }: CustomVariant,
  usage: CustomGlassUsage,
  path: string,
): PaneSize | EngineIssue[] {
  const { slotIds, valid } = selectedLeaves(usage.leafSlotIds, leafSlots);
  if (!valid) {
    return refusal('GLASS_REFERENCE_INVALID', `${path}.leafSlotIds`, 'Selecciona hojas válidas para el vidrio.');
  }
  // The stored quantity must be a positive whole number before the units multiply it: one pane per
  // leaf slot is not assumed, and a missing quantity is refused.
  if (!isPositiveWhole(usage.quantity)) {
    return refusal('QUANTITY_INVALID', `${path}.quantity`, 'Configura una cantidad entera positiva de paneles.');
  }
  const measures = { base: baseCm, height: heightCm };
  const width = evaluateCustomFormula(usage.widthFormula, measures);
  const height = evaluateCustomFormula(usage.heightFormula, measures);
  // Width and height are both evaluated by now, so a failure of one does not hide a failure of the
  // other.
  if (width.ok && height.ok) {
    return { leafSlotIds: slotIds, widthCm: width.value, heightCm: height.value, quantity: usage.quantity * units };
  }
  return [
    ...(width.ok ? [] : refusal('FORMULA_INVALID', `${path}.widthFormula`, width.message)),
    ...(height.ok ? [] : refusal('FORMULA_INVALID', `${path}.heightFormula`, height.message)),
  ];
}

/** The glass chosen for the piece; the line's own says what that choice leaves open. */
function pricedGlass(
  { panelSelection, settings }: CustomPieceInput,
  ofLine: CustomGlassReference,
  path: string,
): { reference: CustomGlassReference; pricePerM2: number } | EngineIssue[] {
  const chosen = panelSelection?.type === 'vidrio' ? panelSelection : undefined;
  const type = chosen?.glassType ?? ofLine.type;
  const thicknessMm = chosen?.thicknessMm ?? ofLine.thicknessMm;
  // An empty type or a thickness of zero counts as missing, after the line's reference has had its
  // turn.
  if (!type || !thicknessMm) {
    return refusal('GLASS_REFERENCE_INVALID', path, 'Selecciona tipo y espesor de vidrio.');
  }
  // The four treatments come together from one source. An untempered choice on a tempered line
  // stays untempered, which separate fallbacks for type and thickness do not affect.
  const { esmerilado, templado, laminado, insulado } = chosen ?? ofLine;
  const pricePerM2 = getPrecioVidrioComercialM2(
    type,
    thicknessMm,
    esmerilado,
    templado,
    laminado,
    insulado,
    settings,
    chosen?.laminadoConfig,
  );
  // A price that is not a valid amount refuses the pane, so it does not enter the total at a wrong
  // cost.
  if (!isAmount(pricePerM2)) {
    return refusal(
      'GLASS_PRICE_MISSING',
      path,
      'La Configuración General no contiene un precio válido para este vidrio.',
    );
  }
  return { reference: { type, thicknessMm, esmerilado, templado, laminado, insulado }, pricePerM2 };
}
