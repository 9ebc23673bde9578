/*
 * Decides whether a line is complete enough to be quoted. A line must have passed its review
 * without open issues and satisfy the definition check; after that, builder lines and other lines
 * each have their own test of completeness. Builder lines rely on the builder's status and the
 * commercial check, while the others are examined field by field.
 */
import { isAmount } from '@/lib/records/amount';
import { customBarParameters } from './bar-parameters';
import { isBuilderLine } from './builder/line';
import { validateCustomCommercialConfigurationV2 } from './commercial-state';
import type { CustomLineDefinitionV2, CustomModulation, CustomProfile } from './types';
import { validateCustomLineDefinitionV2 } from './validate-definition';

/** Whether a line may be quoted by its own formulas. Migrated lines are quoted in their earlier form instead. */
export function isCustomLineQuoteReady(line: CustomLineDefinitionV2): boolean {
  // The status alone isn't enough: a line marked ready that still lists an issue is turned down.
  const isReviewed = line.review.status === 'ready' && line.review.issues.length === 0;
  const isComplete = isBuilderLine(line) ? isBuilderLineComplete : isOtherLineComplete;
  return isReviewed && validateCustomLineDefinitionV2(line).length === 0 && isComplete(line);
}

function isBuilderLineComplete(line: CustomLineDefinitionV2): boolean {
  return (
    line.builder?.status === 'configuration_complete' &&
    (line.variants ?? []).length > 0 &&
    validateCustomCommercialConfigurationV2(line).valid
  );
}

/**
 * Inactive modulations are ignored, but at least one must be active. Profiles, grid profiles,
 * glass rules and hardware may be empty lists, since every() holds for those.
 */
function isOtherLineComplete(line: CustomLineDefinitionV2): boolean {
  const active = line.modulations.filter((modulation) => modulation.active);
  return (
    line.name.trim() !== '' &&
    active.length > 0 &&
    active.every(hasAllLeaves) &&
    line.profiles.every(isProfileComplete) &&
    line.gridProfiles.every((grid) => isSet(grid.widthCm) && isSet(grid.pricePerLinearMeter) && isSet(grid.bar)) &&
    line.glassRules.every((rule) => isSet(rule.width) && isSet(rule.height) && isSet(rule.role)) &&
    line.hardware.every((item) => isAmount(item.baseQuantity) && isAmount(item.unitPrice))
  );
}

/**
 * Tests for presence, not truth, so 0 and an empty string count as set.
 */
const isSet = (value: unknown): boolean => value !== null && value !== undefined;

/**
 * Both halves matter: with a leafCount of 3, two slots with roles fail on the number, and three
 * slots with one null role fail on the role.
 */
const hasAllLeaves = ({ leafCount, leafSlots }: CustomModulation): boolean =>
  leafSlots.length === leafCount && leafSlots.every(({ role }) => role !== null);

/**
 * Unlike the lists of the line, the finish prices may not be empty, and a single entry with a
 * blank finish or a price of 0 makes the profile incomplete. Head trim and kerf may be 0; the bar
 * length may not.
 */
function isProfileComplete(profile: CustomProfile): boolean {
  const bar = customBarParameters(profile);
  const prices = profile.finishPrices ?? [];
  return (
    isSet(profile.formula) &&
    (profile.baseQuantity ?? 0) > 0 &&
    isSet(profile.cutEnds) &&
    bar !== null &&
    bar.barLengthCm > 0 &&
    bar.headTrimCm >= 0 &&
    bar.kerfCm >= 0 &&
    prices.length > 0 &&
    prices.every(({ finishId, pricePerBar }) => finishId.trim() !== '' && isAmount(pricePerBar) && pricePerBar > 0)
  );
}
