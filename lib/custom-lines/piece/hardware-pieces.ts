/*
 * Turns a variant's hardware usages into costed pieces, and gathers the refusals of those that
 * can't be priced. Usages with a quantity of 0 are dropped first; the rest go through
 * hardwarePiece, which finds the item in the line, checks it and scales its quantity by scope and
 * units.
 */
import { roundHalfUp } from '@/lib/records/rounding';
import { isAmount } from '@/lib/records/amount';
import { buildParts, isPositiveWhole, refusal } from './engine-issues';
import type { CustomHardwarePiece, CustomPieceInput, EngineIssue } from '../piece-types';
import { selectedSlotIds } from './quantity-scope';
import type { CustomHardwareUsage, CustomVariant } from '../types';

export function buildCustomHardwareV2(input: CustomPieceInput, variant: CustomVariant) {
  // The builder lists every item of the line, with 0 for those that the configuration doesn't use.
  const usages = (variant.hardwareUsages ?? []).filter(({ quantity }) => quantity !== 0);
  const { parts: hardware, issues } = buildParts(usages, (usage) => hardwarePiece(input, variant, usage));
  return { hardware, issues };
}

function hardwarePiece(
  { line, units }: CustomPieceInput,
  variant: CustomVariant,
  usage: CustomHardwareUsage,
): CustomHardwarePiece | EngineIssue[] {
  const path = `variants.${variant.id}.hardwareUsages.${usage.id}`;
  const item = line.hardware.find(({ id }) => id === usage.hardwareId);
  if (!item) {
    return refusal('HARDWARE_NOT_FOUND', `${path}.hardwareId`, 'El uso referencia un herraje inexistente.');
  }
  const { id: hardwareId, name, unitPrice } = item;
  // The path names the item in the line rather than the usage, since the name and price are stored
  // there and shared by its usages.
  if (!name.trim() || !isAmount(unitPrice)) {
    return refusal('HARDWARE_PRICE_MISSING', `hardware.${hardwareId}`, 'Completa nombre y costo unitario del herraje.');
  }
  if (!isPositiveWhole(usage.quantity)) {
    return refusal('QUANTITY_INVALID', `${path}.quantity`, `Configura una cantidad entera positiva de ${name}.`);
  }
  const { multiplier, valid } = selectedSlotIds(usage.scope, variant);
  if (!valid) return refusal('SCOPE_INVALID', `${path}.scope`, `El alcance de ${name} no es válido.`);
  // A quantity of 2 for all leaves, with 3 leaves and 4 units, gives 2 × 3 × 4 = 24. At a price of
  // 1.5 that costs 36, rounded once on the total rather than per item.
  const quantity = usage.quantity * multiplier * units;
  return {
    id: `${variant.id}:${usage.id}`,
    sourceUsageId: usage.id,
    hardwareId,
    name,
    quantity,
    unitPrice,
    totalCost: roundHalfUp(quantity * unitPrice, 2),
  };
}
