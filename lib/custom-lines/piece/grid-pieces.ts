/*
 * Turns the muntin usages of the selected grid template into priced cuts, and gathers the refusals
 * of those that can't be made. A usage passes through gridPiece, which stops at its first refusal,
 * so the later checks can rely on the earlier ones. The length comes from the usage's formula,
 * while finish, bar and cost come from pricedCut, as they do for the profile cuts.
 */
import { buildParts, isPositiveWhole, refusal } from './engine-issues';
import { evaluateCustomFormula } from '../formulas';
import type { CustomPieceInput, CustomProfilePiece, EngineIssue } from '../piece-types';
import { pricedCut } from './priced-cut';
import { needsCutEnds } from './profile-pieces';
import { selectedLeaves } from './quantity-scope';
import type { CustomGridUsage, CustomVariant } from '../types';
import { gridTemplateById, gridUsagesForTemplate } from '../variant-design';

/** The cuts of the muntins, of the same design that is drawn. */
export function buildCustomGridPiecesV2(input: CustomPieceInput, variant: CustomVariant) {
  const template = gridTemplateById(variant, input.selectedGridTemplateId);
  // An explicit false is needed to leave the grid out; an undefined flag still yields its cuts.
  const usages = input.includeConfiguredGrid === false ? [] : gridUsagesForTemplate(variant, template?.id);
  const { parts: pieces, issues } = buildParts(usages, (usage) => gridPiece(input, variant, usage));
  return { pieces, issues };
}

function gridPiece(
  input: CustomPieceInput,
  variant: CustomVariant,
  usage: CustomGridUsage,
): CustomProfilePiece | EngineIssue[] {
  const { line, baseCm, heightCm, units } = input;
  const { orientation, fabricationMode, cutEnds, quantity } = usage;
  const path = `variants.${variant.id}.gridUsages.${usage.id}`;
  const profile = line.profiles.find(({ id }) => id === usage.profileId);
  if (!profile) {
    return refusal('PROFILE_NOT_FOUND', `${path}.profileId`, 'La cuadrícula referencia un perfil inexistente.');
  }
  // Orientation is required in either builder. Fabrication mode and cut ends may be missing where
  // needsCutEnds is false, so below they are passed on as possibly null.
  if (!orientation || (needsCutEnds(input) && (!fabricationMode || !cutEnds))) {
    return refusal('GRID_USAGE_INVALID', path, `Completa orientación, armado y cortes de ${profile.name}.`);
  }
  // An empty list is refused here, although the preview draws such a usage over all leaves. The
  // multiplier is left unread because the quantity already counts physical pieces: 3 pieces over
  // two leaves in 2 units make 6, not 12.
  const { slotIds, valid } = selectedLeaves(usage.leafSlotIds, variant.leafSlots);
  if (!valid) {
    return refusal('GRID_USAGE_INVALID', `${path}.leafSlotIds`, 'Selecciona hojas válidas para la cuadrícula.');
  }
  if (!isPositiveWhole(quantity)) {
    return refusal(
      'QUANTITY_INVALID',
      `${path}.quantity`,
      'Configura una cantidad entera de piezas físicas de cuadrícula.',
    );
  }
  const length = evaluateCustomFormula(usage.formula, { base: baseCm, height: heightCm });
  if (!length.ok) return refusal('FORMULA_INVALID', `${path}.formula`, length.message);
  const piece = pricedCut(input, profile, {
    id: `${variant.id}:${usage.id}`,
    source: 'grid',
    sourceUsageId: usage.id,
    functionName: gridFunctionName(fabricationMode),
    orientation,
    assemblyRole: 'grid',
    lengthCm: length.value,
    quantity: quantity * units,
    cutEnds: cutEnds ?? null,
    leafSlotIds: slotIds,
  });
  // An array is a list of issues and passes through as it is. The visual count is added after
  // pricing, so it has no part in the cost.
  return Array.isArray(piece) ? piece : { ...piece, visualElementCount: usage.visualElementCount };
}

function gridFunctionName(fabricationMode: string | null): string {
  if (!fabricationMode) return 'Cuadrícula';
  return fabricationMode === 'segments' ? 'Cuadrícula por tramos' : 'Cuadrícula completa';
}
