/*
 * Builds the drawing model of a piece from whatever has been chosen so far. The variant is
 * normalized first, and leaves, grid, glass and finishes are all read from that result. Where the
 * piece builders answer with issues, this code fills gaps with defaults or leaves an element out,
 * so an unfinished choice still gives a picture. Finishes are resolved in previewFinish for both
 * grid bars and profiles, which keeps their colours consistent.
 */
import { ownValue } from '@/lib/records/own-value';
import type {
  CustomQuotePreviewInput,
  CustomRenderGrid,
  CustomRenderModel,
  CustomRenderProfileFinish,
} from './piece-types';
import { visualGridCount } from './grid-templates';
import type { CustomAssemblyRole, CustomGridTemplate, CustomProfile, CustomProfileUsage, CustomVariant } from './types';
import { gridTemplateById, gridUsagesForTemplate, normalizeCustomVariantDesign } from './variant-design';

/** What the live preview draws while the piece is still being chosen; nothing is calculated for it. */
export function buildCustomQuotePreviewModel(input: CustomQuotePreviewInput): CustomRenderModel {
  // The steps below must use this normalized variant and not input.variant, or the parts of the
  // drawing could follow different designs.
  const variant = normalizeCustomVariantDesign(input.variant);
  const template = gridTemplateById(variant, input.selectedGridTemplateId ?? null);
  return {
    widthCm: input.widthCm,
    heightCm: input.heightCm,
    apertureType: variant.apertureType,
    slidingPattern: variant.slidingPattern,
    selectedGridTemplate: template,
    leaves: variant.leafSlots.map(({ id, index, role }) => ({
      id,
      index,
      role: role ?? variant.apertureType,
      label: `Hoja ${index + 1}`,
    })),
    grids: input.includeGrid && template ? previewGrids(input, variant, template) : [],
    materials: (variant.glassUsages ?? []).map(({ id, leafSlotIds, reference: { type, thicknessMm } }) => ({
      id,
      kind: 'glass',
      leafSlotIds,
      label: `${type ?? 'vidrio'} ${thicknessMm ?? ''} mm`.trim(),
    })),
    profileFinishes: previewFinishes(input, variant),
  };
}

/**
 * Returns the bars to draw for the template. The bar count comes from the template's spaces, not
 * from the usage's own visualElementCount, so three spaces along the height show two horizontal
 * bars.
 */
function previewGrids(
  input: CustomQuotePreviewInput,
  variant: CustomVariant,
  template: CustomGridTemplate,
): CustomRenderGrid[] {
  const slotIds = variant.leafSlots.map(({ id }) => id);
  return gridUsagesForTemplate(variant, template.id).flatMap((usage) => {
    const { id, orientation, profileId } = usage;
    const visualElementCount = orientation ? visualGridCount(template, orientation) : 0;
    // An empty list means all leaves. In a filled list, ids that the variant lacks are dropped and
    // the rest is still drawn, whereas selectedLeaves refuses such a list for the cuts.
    const leafSlotIds =
      usage.leafSlotIds.length > 0 ? usage.leafSlotIds.filter((slotId) => slotIds.includes(slotId)) : slotIds;
    // Inside flatMap an empty array removes the usage. That happens without an orientation, with
    // no bars to draw, or when none of the listed leaves exists.
    if (!orientation || visualElementCount === 0 || leafSlotIds.length === 0) return [];
    const profile = profileById(input, profileId);
    const { finishId, renderHex } = previewFinish(input, profileId);
    const profileName = profile?.name ?? 'Perfil de Cuadrícula';
    return { id, orientation, leafSlotIds, visualElementCount, profileName, finishId, renderHex };
  });
}

function previewFinishes(
  input: CustomQuotePreviewInput,
  { profileUsages }: CustomVariant,
): CustomRenderProfileFinish[] {
  // One entry per profile, in order of first use, however many usages share it. Their roles are
  // collected below without repeats.
  const profileIds = [...new Set(profileUsages.map(({ profileId }) => profileId))];
  return profileIds.map((profileId) => {
    const profile = profileById(input, profileId);
    const usages = profileUsages.filter((usage) => usage.profileId === profileId);
    return {
      profileId,
      profileName: profile?.name ?? 'Perfil',
      ...previewFinish(input, profileId),
      assemblyRoles: [...new Set(usages.map((usage) => roleOf(usage, profile)))],
    };
  });
}

/** The chosen finish; until one is chosen, the first that the profile comes in. */
function previewFinish(input: CustomQuotePreviewInput, profileId: string) {
  const { profileFinishSelections = {}, finishCatalog = [] } = input;
  const [firstPrice] = profileById(input, profileId)?.finishPrices ?? [];
  // With || an empty id also counts as no choice. The order is the selection, then the profile's
  // first listed price, then 'natural', so there is always an id to show, even for a profile that
  // the line lacks.
  const finishId = ownValue(profileFinishSelections, profileId) || firstPrice?.finishId || 'natural';
  const finish = finishCatalog.find(({ id }) => id === finishId);
  // An id outside the catalogue serves as its own name and gets neutral colours. An empty render
  // colour falls back to the swatch before the fixed grey is used.
  return {
    finishId,
    finishName: finish?.name ?? finishId,
    swatchHex: finish?.swatchHex ?? '#94A3B8',
    renderHex: finish?.renderHex || finish?.swatchHex || '#64748B',
  };
}

const profileById = ({ line }: CustomQuotePreviewInput, profileId: string): CustomProfile | undefined =>
  line.profiles.find(({ id }) => id === profileId);

/**
 * The usage's own role wins; otherwise the profile's category decides. A missing profile ends up
 * as 'additional', because the optional chaining yields undefined.
 */
function roleOf({ assemblyRole }: CustomProfileUsage, profile: CustomProfile | undefined): CustomAssemblyRole {
  if (assemblyRole) return assemblyRole;
  if (profile?.category === 'frame') return 'frame';
  return profile?.category.startsWith('leaf_') ? 'leaf' : 'additional';
}
