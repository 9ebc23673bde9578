/*
 * Turns a variant's profile usages into priced cuts and gathers the refusals of the faulty ones.
 * For a usage, profilePiece finds the profile, works out the length from the formula, checks
 * quantity, scope and cut ends, and then leaves finish and cost to pricedCut. It returns at the
 * first refusal, so a usage with two faults shows the second after the first is mended.
 */
import { buildParts, isPositiveWhole, refusal } from './engine-issues';
import { evaluateCustomFormula } from '../formulas';
import type { CustomPieceInput, CustomProfilePiece, EngineIssue } from '../piece-types';
import { pricedCut } from './priced-cut';
import { selectedSlotIds } from './quantity-scope';
import type { CustomProfileUsage, CustomVariant } from '../types';

/** The cuts of frame, leaves and additions. */
export function buildCustomProfilePiecesV2(input: CustomPieceInput, variant: CustomVariant) {
  const { parts: pieces, issues } = buildParts(variant.profileUsages, (usage) => profilePiece(input, variant, usage));
  return { pieces, issues };
}

function profilePiece(
  input: CustomPieceInput,
  variant: CustomVariant,
  usage: CustomProfileUsage,
): CustomProfilePiece | EngineIssue[] {
  const { line, baseCm, heightCm, units } = input;
  const path = `variants.${variant.id}.profileUsages.${usage.id}`;
  const profile = line.profiles.find(({ id }) => id === usage.profileId);
  if (!profile) {
    return refusal('PROFILE_NOT_FOUND', `${path}.profileId`, 'El uso referencia un perfil inexistente.');
  }
  // The formula sees the piece's base and height in centimetres, and its result is taken as the
  // cut length in the same unit.
  const length = evaluateCustomFormula(usage.formula, { base: baseCm, height: heightCm });
  if (!length.ok) return refusal('FORMULA_INVALID', `${path}.formula`, length.message);
  if (!isPositiveWhole(usage.quantity)) {
    return refusal(
      'QUANTITY_INVALID',
      `${path}.quantity`,
      `Configura una cantidad entera positiva para ${profile.name}.`,
    );
  }
  // For scopes that concern the whole unit the leaf list is empty and the multiplier 1, which is
  // still valid. A quantity of 2 for all leaves, with 3 leaves and 2 units, becomes 2 × 3 × 2 = 12
  // cuts.
  const { multiplier, slotIds, valid } = selectedSlotIds(usage.scope, variant);
  if (!valid) {
    return refusal(
      'SCOPE_INVALID',
      `${path}.scope`,
      `El alcance de ${profile.name} no selecciona hojas o regiones válidas.`,
    );
  }
  if (!usage.cutEnds && needsCutEnds(input)) {
    return refusal('FORMULA_INVALID', `${path}.cutEnds`, `Configura ambos extremos de corte de ${profile.name}.`);
  }
  // A usage without a role counts as additional here, whatever its profile's category; the preview
  // derives a role from that category instead.
  const assemblyRole = usage.assemblyRole ?? 'additional';
  return pricedCut(input, profile, {
    id: `${variant.id}:${usage.id}`,
    source: 'profile',
    sourceUsageId: usage.id,
    functionName: assemblyRole,
    orientation: usage.orientation ?? profile.orientation,
    assemblyRole,
    lengthCm: length.value,
    quantity: usage.quantity * multiplier * units,
    cutEnds: usage.cutEnds ?? null,
    leafSlotIds: slotIds,
  });
}

/** The builder of seven steps doesn't ask for them any more. */
export const needsCutEnds = ({ line }: CustomPieceInput): boolean => line.builder?.uxVersion !== 2;
