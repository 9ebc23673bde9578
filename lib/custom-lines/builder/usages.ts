/*
 * Builds the usages and fill definitions that are added to a line, each as a fresh object that the
 * caller must put into the line or variant itself. The line and variant are read for ids, leaf
 * slots and grid templates. The two simplified creators call the plainer ones and override what a
 * quick start needs, while the empty ones leave nulls to be filled in later. Seeds go into the
 * ids, and most defaults take the current time.
 */
import { clock } from '@/lib/platform/clock';
import { isoNow } from '@/lib/records/iso-now';
import { freeCustomId, idsOf, nextNestedId } from './ids';
import { profileInventoryGroup } from './profiles';
import { plainFormula } from '../formulas';
import { deterministicCustomLineId } from '../line-id';
import type {
  CustomFillDefinition,
  CustomFillUsage,
  CustomGlassUsage,
  CustomGridUsage,
  CustomLineDefinitionV2,
  CustomOrientation,
  CustomProfile,
  CustomProfileUsage,
  CustomVariant,
} from '../types';

/** What the builder adds to a variant: cuts, muntins, panes and fills. Nothing here changes the line. */

/** A cut as the profile itself suggests it. */
export function createProfileUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  profile: CustomProfile,
  seed = profile.id,
): CustomProfileUsage {
  // The index starts at the number of cuts, which falls on removal: with one of three gone it
  // starts at 2 again, so the ids in use are passed too. The formula is the profile's own object,
  // so edits must copy it.
  return {
    id: freeCustomId({
      line,
      path: `variant:${variant.id}:usage`,
      firstIndex: variant.profileUsages.length,
      value: { profileId: profile.id, seed },
      takenIds: idsOf(variant.profileUsages),
    }),
    profileId: profile.id,
    formula: profile.formula,
    quantity: profile.baseQuantity,
    scope: profile.quantityScope,
    assemblyRole: null,
    orientation: null,
    cutEnds: null,
  };
}

/** One cut across the whole opening in the given direction. */
export function createSimplifiedProfileUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  profile: CustomProfile,
  orientation: CustomOrientation,
  seed = `${profile.id}:${orientation}:${clock.now().getTime()}`,
): CustomProfileUsage {
  const group = profileInventoryGroup(profile) ?? 'additional';
  // The spread comes first so that the fields below replace the profile's suggestions. B for a
  // lying cut and A for a standing one agree with formulaForOrientation, so the cards show the
  // formula unchanged. The key leaves out the variant: the same line, group and seed give the same
  // key in another variant.
  return {
    ...createProfileUsage(line, variant, profile, seed),
    configurationKey: deterministicCustomLineId(line.id, `simple-usage:${group}`, 0, { seed }),
    formula: plainFormula(orientation === 'horizontal' ? 'B' : 'A'),
    quantity: 1,
    scope: { type: 'per_unit' },
    assemblyRole: group,
    orientation,
  };
}

export function createEmptyGlassUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  seed = isoNow(),
): CustomGlassUsage {
  return {
    id: nextNestedId(line, `variant:${variant.id}:glass`, seed),
    leafSlotIds: [],
    reference: {
      type: null,
      thicknessMm: null,
      esmerilado: false,
      templado: false,
      laminado: false,
      insulado: false,
    },
    widthFormula: plainFormula('B'),
    heightFormula: plainFormula('A'),
    quantity: null,
  };
}

/** One pane or panel over the whole opening. */
export function createSimplifiedPanelUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  seed = `${variant.id}:panel`,
): CustomGlassUsage {
  // One panel spans all leaves: a variant with two slots gets both ids and quantity 1, not 2.
  // Slots added later aren't included.
  const leafSlotIds = variant.leafSlots.map(({ id }) => id);
  return { ...createEmptyGlassUsage(line, variant, seed), leafSlotIds, quantity: 1 };
}

export function createEmptyGridUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  seed = isoNow(),
): CustomGridUsage {
  // A null orientation is shown as lying, which is why the formula starts from B.
  return {
    id: nextNestedId(line, `variant:${variant.id}:grid`, seed),
    templateId: variant.gridTemplates?.[0]?.id ?? null,
    profileId: '',
    leafSlotIds: [],
    orientation: null,
    quantity: null,
    visualElementCount: null,
    fabricationMode: null,
    formula: plainFormula('B'),
    cutEnds: null,
  };
}

/** As many bars as the user asks to have drawn, but one at least. */
export const updateGridVisualElementCount = (usage: CustomGridUsage, count: number): CustomGridUsage => ({
  ...usage,
  visualElementCount: Math.max(1, Math.floor(count)),
});

/**
 * The id's path names no variant, as a definition belongs to the line and usages point to it by
 * fillId.
 */
export function createEmptyFillDefinition(line: CustomLineDefinitionV2, seed = isoNow()): CustomFillDefinition {
  return {
    id: nextNestedId(line, 'fill-definition', seed),
    name: '',
    unit: '',
    unitCost: null,
    pricingBasis: null,
    parameters: {},
  };
}

export function createEmptyFillUsage(
  line: CustomLineDefinitionV2,
  variant: CustomVariant,
  fillId: string,
  seed = isoNow(),
): CustomFillUsage {
  return {
    id: nextNestedId(line, `variant:${variant.id}:fill`, seed),
    fillId,
    leafSlotIds: [],
    measureFormula: plainFormula('B'),
    quantityFormula: plainFormula('A'),
    rounding: 'none',
  };
}
