/*
 * Turns each fill usage of a variant into a measured and priced entry, or into the issues that
 * prevent it. A usage passes through its definition, its leaves, the definition's completeness and
 * its two formulas, and the quantity is then rounded. The pricing basis comes last and decides
 * whether the formulas mean lengths, sides or a count.
 */
import { roundHalfUp } from '@/lib/records/rounding';
import { isAmount } from '@/lib/records/amount';
import { ownValue } from '@/lib/records/own-value';
import { buildParts, refusal } from './engine-issues';
import { evaluateCustomFormula } from '../formulas';
import type { CustomFillPiece, CustomPieceInput, EngineIssue } from '../piece-types';
import { selectedLeaves } from './quantity-scope';
import type { CustomFillUsage, CustomFormula, CustomVariant } from '../types';

/** The materials of the line's own that fill leaves. */
export function buildCustomFillsV2(input: CustomPieceInput, variant: CustomVariant) {
  const { parts: fills, issues } = buildParts(variant.fillUsages ?? [], (usage) => fillPiece(input, variant, usage));
  return { fills, issues };
}

const ROUNDINGS: Record<string, (quantity: number) => number> = {
  ceil: Math.ceil,
  floor: Math.floor,
  round: Math.round,
};

function fillPiece(
  { line, baseCm, heightCm, units }: CustomPieceInput,
  variant: CustomVariant,
  usage: CustomFillUsage,
): CustomFillPiece | EngineIssue[] {
  const path = `variants.${variant.id}.fillUsages.${usage.id}`;
  const fill = line.fillDefinitions?.find(({ id }) => id === usage.fillId);
  if (!fill) return refusal('FILL_NOT_FOUND', `${path}.fillId`, 'El uso referencia un relleno inexistente.');
  const { id: fillId, name, unit, unitCost, pricingBasis, parameters } = fill;
  // The leaf ids returned here, not those stored in the usage, go into the result.
  const { slotIds, valid } = selectedLeaves(usage.leafSlotIds, variant.leafSlots);
  if (!valid) {
    return refusal('FILL_USAGE_INVALID', `${path}.leafSlotIds`, `Selecciona hojas válidas para ${name}.`);
  }
  if (!name.trim() || !unit.trim() || !isAmount(unitCost) || !pricingBasis) {
    return refusal(
      'FILL_USAGE_INVALID',
      `fillDefinitions.${fillId}`,
      'Completa nombre, unidad, costo y base de precio del relleno.',
    );
  }

  // A missing parameter keeps a code of its own; other formula failures share the general one. The
  // path names the field at fault.
  const evaluate = (formula: CustomFormula, field: string): { value: number } | EngineIssue[] => {
    const result = evaluateCustomFormula(formula, { base: baseCm, height: heightCm }, parameters);
    if (result.ok) return result;
    const code = result.code === 'PARAMETER_MISSING' ? 'FILL_PARAMETER_MISSING' : 'FILL_USAGE_INVALID';
    return refusal(code, `${path}.${field}`, result.message);
  };
  const measure = evaluate(usage.measureFormula, 'measureFormula');
  const quantity = evaluate(usage.quantityFormula, 'quantityFormula');
  // Both formulas are evaluated before this check, so two bad ones are reported together.
  if (Array.isArray(measure) || Array.isArray(quantity)) {
    return [measure, quantity].flatMap((result) => (Array.isArray(result) ? result : []));
  }
  // A rounding that is not in the table leaves the quantity as calculated.
  const physical = ownValue(ROUNDINGS, usage.rounding)?.(quantity.value) ?? quantity.value;
  // Checked after rounding, because a positive quantity can still become zero: 0.8 with "floor"
  // gives 0.
  if (physical <= 0) {
    return refusal(
      'FILL_USAGE_INVALID',
      `${path}.quantityFormula`,
      'La cantidad física del relleno debe ser positiva.',
    );
  }

  // The shown quantity is rounded to four decimals, but the cost uses the unrounded charge and is
  // rounded once, to cents.
  const { shown, charged } = fillQuantities(pricingBasis, measure.value, physical, units);
  return {
    id: `${variant.id}:${usage.id}`,
    sourceUsageId: usage.id,
    fillId,
    name,
    unit,
    pricingBasis,
    leafSlotIds: slotIds,
    measureCm: measure.value,
    secondaryMeasureCm: quantity.value,
    physicalQuantity: roundHalfUp(shown, 4),
    unitCost,
    totalCost: roundHalfUp(charged * unitCost, 2),
  };
}

/** What the list shows and what the unit cost counts for: metres of so many pieces, square metres, or pieces. */
function fillQuantities(pricingBasis: string, measureCm: number, physical: number, units: number) {
  const count = physical * units;
  switch (pricingBasis) {
    // Three pieces of 100 cm for two units show 6 pieces and charge 6 metres.
    case 'linear':
      return { shown: count, charged: (measureCm / 100) * count };
    // Sides of 100 and 81 cm give 0.81 m² for one unit.
    case 'area': {
      // Both formulas are the sides of a rectangle then.
      const squareMetres = ((measureCm * physical) / 10000) * units;
      return { shown: squareMetres, charged: squareMetres };
    }
    default:
      return { shown: count, charged: count };
  }
}
