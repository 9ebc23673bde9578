/*
 * Turns an already calculated piece into the model its drawings use, without measuring or pricing
 * anything again. Leaves come from the variant, materials from the panes and fills, and grids from
 * the chosen template matched against the cuts. The profiles are therefore read twice: for the
 * colour of the grid bars and for the roles of each finish.
 */
import { visualGridCount } from '../grid-templates';
import type {
  CustomPieceBundle,
  CustomPieceInput,
  CustomRenderGrid,
  CustomRenderModel,
  CustomSelectedProfileFinish,
} from '../piece-types';
import type { CustomGridTemplate, CustomVariant } from '../types';
import { gridUsagesForTemplate } from '../variant-design';

interface CalculatedPiece extends Pick<CustomPieceBundle, 'profiles' | 'glass' | 'fills'> {
  input: CustomPieceInput;
  variant: CustomVariant;
  /** Null: no grid. */
  template: CustomGridTemplate | null;
  profileFinishes: CustomSelectedProfileFinish[];
}

/** What the drawings of a calculated piece show. */
export function bundleRenderModel(piece: CalculatedPiece): CustomRenderModel {
  const { input, variant, template, profiles, glass, fills, profileFinishes } = piece;
  // The price per bar is taken out of the finishes here. A profile cut several times in one role
  // lists that role once, because the roles pass through a Set.
  return {
    widthCm: input.baseCm,
    heightCm: input.heightCm,
    apertureType: variant.apertureType,
    slidingPattern: variant.slidingPattern,
    selectedGridTemplate: template,
    leaves: variant.leafSlots.map(({ id, index, role }) => ({ id, index, role, label: `Hoja ${index + 1}` })),
    grids: template ? drawnGrids(piece, template) : [],
    materials: [
      ...glass.map(({ id, leafSlotIds, label }) => ({ id, kind: 'glass' as const, leafSlotIds, label })),
      ...fills.map(({ id, leafSlotIds, name }) => ({ id, kind: 'fill' as const, leafSlotIds, label: name })),
    ],
    profileFinishes: profileFinishes.map(({ pricePerBar: _pricePerBar, ...finish }) => ({
      ...finish,
      assemblyRoles: [
        ...new Set(
          profiles.filter(({ profileId }) => profileId === finish.profileId).map(({ assemblyRole }) => assemblyRole),
        ),
      ],
    })),
  };
}

/** The design's bars over every leaf. A direction that the line doesn't cut has none, whatever the design's spaces. */
function drawnGrids({ input, variant, profiles }: CalculatedPiece, template: CustomGridTemplate): CustomRenderGrid[] {
  const usages = gridUsagesForTemplate(variant, template.id);
  return (['horizontal', 'vertical'] as const).flatMap((orientation) => {
    const visualElementCount = visualGridCount(template, orientation);
    const usage = usages.find((cut) => cut.orientation === orientation);
    // An empty list disappears in flatMap. Three columns without a vertical usage thus draw
    // nothing, while two horizontal bars with a usage still appear.
    if (visualElementCount === 0 || !usage) return [];
    // The first cut of the profile gives the colour; without one the bars fall back to grey and an
    // empty finish id.
    const cut = profiles.find(({ profileId }) => profileId === usage.profileId);
    return {
      id: usage.id,
      orientation,
      leafSlotIds: variant.leafSlots.map(({ id }) => id),
      visualElementCount,
      profileName: input.line.profiles.find(({ id }) => id === usage.profileId)?.name ?? 'Perfil de cuadrícula',
      finishId: cut?.finishId ?? '',
      renderHex: cut?.finishRenderHex ?? '#777777',
    };
  });
}
