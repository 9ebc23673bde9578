/*
 * Adds, changes and removes the profiles of a line, answering new objects instead of changing
 * those passed in. A profile's group is stored twice, as `inventoryGroup` and as the older
 * `category`, and the two tables translate between them. The bar length is stored on the line and
 * repeated in its profiles, so a change has to reach both. Removal of one profile or of all unused
 * blank ones ends in `removeProfiles`, which clears the variants' references too.
 */
import { isoNow } from '@/lib/records/iso-now';
import { customBarParameters, unconfiguredCustomPricing } from '../bar-parameters';
import { DEFAULT_CUSTOM_BAR_LENGTH_CM } from './draft';
import { freeCustomId, idsOf } from './ids';
import { plainFormula } from '../formulas';
import type {
  CustomInventoryGroup,
  CustomLeafSlot,
  CustomLineDefinitionV2,
  CustomProfile,
  CustomProfileCategory,
} from '../types';

/** The builder's catalogue of profiles: their groups, their bars, and what goes with a removed one. */

const CATEGORY_OF_GROUP: Record<CustomInventoryGroup, CustomProfileCategory> = {
  frame: 'frame',
  leaf: 'leaf_vertical',
  grid: 'additional',
  additional: 'additional',
};

/**
 * This doesn't undo the table above: a grid profile gets the category `additional`, which reads
 * back as the group `additional`. Only `inventoryGroup` tells the two apart.
 */
const GROUP_OF_CATEGORY: Record<CustomProfileCategory, CustomInventoryGroup | null> = {
  frame: 'frame',
  leaf_vertical: 'leaf',
  leaf_horizontal: 'leaf',
  additional: 'additional',
  unassigned: null,
};

export const legacyCategoryForInventoryGroup = (group: CustomInventoryGroup): CustomProfileCategory =>
  CATEGORY_OF_GROUP[group];

/** Null: the profile belongs to none yet. */
export const profileInventoryGroup = ({ inventoryGroup, category }: CustomProfile): CustomInventoryGroup | null =>
  inventoryGroup ?? GROUP_OF_CATEGORY[category];

export function setCustomProfileInventoryGroup(profile: CustomProfile, group: CustomInventoryGroup): CustomProfile {
  // Both fields change together, so that readers of either one agree. A `leaf_horizontal` profile
  // that is put in the leaf group becomes `leaf_vertical`.
  return { ...profile, inventoryGroup: group, category: legacyCategoryForInventoryGroup(group) };
}

export function createEmptyCustomProfile(line: CustomLineDefinitionV2, seed = isoNow()): CustomProfile {
  // The count starts at the number of profiles: with three in the line, index 3 is tried first,
  // then 4 if that id is taken. The category `unassigned` leaves the new profile without a group
  // until one is set.
  return {
    id: freeCustomId({
      line,
      path: `builder-profile:${seed}`,
      firstIndex: line.profiles.length,
      value: { seed },
      takenIds: idsOf(line.profiles),
    }),
    name: '',
    category: 'unassigned',
    orientation: 'otro',
    formula: plainFormula('B'),
    baseQuantity: 1,
    quantityScope: { type: 'per_unit' },
    cutEnds: null,
    pricing: unconfiguredCustomPricing(),
    barParameters: null,
    finishPrices: [],
  };
}

export function createEmptyCustomProfileForGroup(
  line: CustomLineDefinitionV2,
  group: CustomInventoryGroup,
  seed = isoNow(),
): CustomProfile {
  const barLengthCm = line.builder?.barLengthCm ?? DEFAULT_CUSTOM_BAR_LENGTH_CM;
  // The bar parameters come after the spread, because the empty profile brings null for them.
  return {
    ...setCustomProfileInventoryGroup(createEmptyCustomProfile(line, seed), group),
    barParameters: { barLengthCm, headTrimCm: 0, kerfCm: 0 },
  };
}

export function updateCustomProfile(line: CustomLineDefinitionV2, profile: CustomProfile): CustomLineDefinitionV2 {
  // The profile is matched by id and keeps its place. One whose id isn't in the line is not added.
  return { ...line, profiles: line.profiles.map((stored) => (stored.id === profile.id ? profile : stored)) };
}

/** With the profile goes every cut of it. */
export const removeCustomProfile = (line: CustomLineDefinitionV2, profileId: string): CustomLineDefinitionV2 =>
  removeProfiles(line, new Set([profileId]));

/** Drops the rows that the user added and left blank; the very same line when there is none. */
export function pruneUnusedEmptyCustomProfiles(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const usedIds = usedProfileIds(line);
  // A name of spaces counts as blank. A blank profile that a leaf, a cut or a grid refers to
  // stays, since its removal would take those cuts along.
  const unused = line.profiles.filter(({ id, name }) => !name.trim() && !usedIds.has(id));
  return unused.length > 0 ? removeProfiles(line, idsOf(unused)) : line;
}

/** One bar length for the whole line: it replaces each profile's own. */
export function setCustomBuilderBarLength(line: CustomLineDefinitionV2, barLengthCm: number): CustomLineDefinitionV2 {
  // Zero, a negative number, NaN and infinity leave the line as it is, and so does a line without
  // builder data.
  if (!line.builder || !isLength(barLengthCm)) return line;
  return {
    ...line,
    builder: { ...line.builder, barLengthCm },
    profiles: line.profiles.map((profile) => withBarLength(profile, barLengthCm)),
  };
}

export const isLength = (centimetres: number | undefined): boolean =>
  centimetres !== undefined && Number.isFinite(centimetres) && centimetres > 0;

function withBarLength(profile: CustomProfile, barLengthCm: number): CustomProfile {
  const { pricing } = profile;
  // In the order that they have, by which a length that is changed back is known for no change.
  const barParameters = { ...(customBarParameters(profile) ?? { headTrimCm: 0, kerfCm: 0 }), barLengthCm };
  // A price per bar holds bar parameters of its own, which would otherwise keep the old length.
  // Head trim and kerf survive: 600 with a trim of 2 and a kerf of 0.5 becomes 620 with the same
  // two.
  return {
    ...profile,
    barParameters,
    pricing: pricing.mode === 'per_bar' ? { ...pricing, bar: barParameters } : pricing,
  };
}

function removeProfiles(line: CustomLineDefinitionV2, removedIds: ReadonlySet<string>): CustomLineDefinitionV2 {
  const stays = (id: string) => !removedIds.has(id);
  const withoutProfiles = (slot: CustomLeafSlot): CustomLeafSlot => ({
    ...slot,
    verticalProfileIds: slot.verticalProfileIds.filter(stays),
    horizontalProfileIds: slot.horizontalProfileIds.filter(stays),
  });
  // Leaf slots, cuts and grids refer to profiles by id, so they are filtered along with the list.
  // A slot stays even when it loses its last profile, whereas a cut or a grid usage goes entirely.
  return {
    ...line,
    profiles: line.profiles.filter(({ id }) => stays(id)),
    variants: line.variants?.map((variant) => ({
      ...variant,
      leafSlots: variant.leafSlots.map(withoutProfiles),
      profileUsages: variant.profileUsages.filter(({ profileId }) => stays(profileId)),
      gridUsages: variant.gridUsages?.filter(({ profileId }) => stays(profileId)),
    })),
  };
}

/**
 * Looks in the same places that `removeProfiles` clears. The two have to stay in step: a reference
 * overlooked here would let a blank profile be dropped while it is in use.
 */
function usedProfileIds({ variants = [] }: CustomLineDefinitionV2): ReadonlySet<string> {
  return new Set(
    variants.flatMap(({ leafSlots, profileUsages, gridUsages = [] }) => [
      ...leafSlots.flatMap((slot) => [...slot.verticalProfileIds, ...slot.horizontalProfileIds]),
      ...[...profileUsages, ...gridUsages].map(({ profileId }) => profileId),
    ]),
  );
}
