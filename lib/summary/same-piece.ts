import type { HardwareLine } from '@/lib/engine/types';
import { isTypedAlike } from '@/lib/quote/edited-hardware';
import { hungAccessories } from '@/lib/quote/hung-accessories';
import { GLASS_CHOICES } from '@/lib/quote/left-pieces';
import type { PieceChoices } from '@/lib/quote/types';
import { gridMaterials, shownFills } from '@/lib/quote-design/fill-choices';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';

/** What a person decides of a piece. */
interface DecidedPiece {
  choices: PieceChoices;
  hardware: HardwareLine[];
}

/** Whether nobody changed a piece between the one and the other. What is calculated of it may have changed. */
export function isSamePiece(one: DecidedPiece, other: DecidedPiece): boolean {
  const [before, after] = [comparable(one.choices), comparable(other.choices)];
  return (
    (Object.keys(one.choices) as (keyof PieceChoices)[]).every((field) => sameJson(before[field], after[field])) &&
    hasSameFinishes(one.choices.customProfileFinishSelections, other.choices.customProfileFinishSelections) &&
    isTypedAlike(one.hardware, other.hardware)
  );
}

/** Without the glass or the colour of planks that another fill left behind, as it may have been tapped by mistake. */
function comparable(choices: PieceChoices) {
  const { glass, planks } = shownFills(choices.panelFillType, gridMaterials(choices));
  return {
    ...choices,
    customProfileFinishSelections: null,
    doorAccessories: hungAccessories(choices.doorAccessories),
    ...(!planks && { panelFillColor: null }),
    ...(!glass && recordOf(GLASS_CHOICES, () => null)),
  };
}

/**
 * Of the profiles that both name. One more may be new in the workshop's line, or the muntin of a grid that was only tapped:
 * they follow the piece's own finish.
 */
const hasSameFinishes = (one: Record<string, string>, other: Record<string, string>): boolean =>
  sameJson({ ...one, ...other }, { ...other, ...one });
