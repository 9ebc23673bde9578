/*
 * Gives a cut its finish, bar and cost, for profile and grid pieces alike. The caller supplies
 * length and total quantity; resolveProfileFinish finds the finish chosen for the profile, its
 * price per bar and the bar's measures, and proportionalProfileCost charges the share of a bar
 * that the cut uses. A failure at any step comes back as a list of issues in place of the piece,
 * so callers tell the two apart with Array.isArray.
 */
import { roundHalfUp } from '@/lib/records/rounding';
import { isAmount } from '@/lib/records/amount';
import { ownValue } from '@/lib/records/own-value';
import { activeAluminumFinishes } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';
import { customBarParameters } from '../bar-parameters';
import { refusal } from './engine-issues';
import type { CustomPieceInput, CustomProfilePiece, EngineIssue } from '../piece-types';
import type { CustomBarParameters, CustomProfile } from '../types';

/**
 * These three are resolved together, so a cut is never priced with one of them absent.
 */
interface ProfileFinish {
  finish: AluminumFinish;
  pricePerBar: number;
  bar: CustomBarParameters;
}

/** What a cut is before its finish and price are known. */
type UnpricedCut = Pick<
  CustomProfilePiece,
  | 'id'
  | 'source'
  | 'sourceUsageId'
  | 'functionName'
  | 'orientation'
  | 'assemblyRole'
  | 'lengthCm'
  | 'quantity'
  | 'cutEnds'
  | 'leafSlotIds'
>;

/** The cut in the finish that was chosen for its profile, at that finish's price. */
export function pricedCut(
  input: CustomPieceInput,
  profile: CustomProfile,
  cut: UnpricedCut,
): CustomProfilePiece | EngineIssue[] {
  const chosen = resolveProfileFinish(input, profile);
  if (Array.isArray(chosen)) return chosen;
  const { finish, pricePerBar, bar } = chosen;
  // The quantity must already include leaves and units, because nothing is multiplied in after
  // this point.
  const proportionalCost = proportionalProfileCost(cut.lengthCm * cut.quantity, pricePerBar, bar);
  // Bar parameters can exist and still be unusable, for instance with a bar length of 0, so this
  // refusal is separate from the one for absent parameters.
  if (proportionalCost === null) {
    return refusal('BAR_PARAMETERS_INVALID', barPath(profile), `Revisa los parámetros de barra de ${profile.name}.`);
  }
  return {
    id: cut.id,
    source: cut.source,
    sourceUsageId: cut.sourceUsageId,
    profileId: profile.id,
    profileName: profile.name,
    finishId: finish.id,
    finishName: finish.name,
    finishSwatchHex: finish.swatchHex,
    finishRenderHex: finish.renderHex,
    functionName: cut.functionName,
    orientation: cut.orientation,
    assemblyRole: cut.assemblyRole,
    lengthCm: cut.lengthCm,
    quantity: cut.quantity,
    cutEnds: cut.cutEnds,
    barLengthCm: bar.barLengthCm,
    headTrimCm: bar.headTrimCm,
    kerfCm: bar.kerfCm,
    priceMode: 'per_bar',
    price: pricePerBar,
    proportionalCost,
    leafSlotIds: cut.leafSlotIds,
  };
}

/**
 * The checks run from the user's choice to the line's setup: a finish is selected, it is still
 * active, it has a price for this profile, and the bar is known. The order decides which message
 * appears when several things are lacking.
 */
function resolveProfileFinish(
  { profileFinishSelections, settings }: CustomPieceInput,
  profile: CustomProfile,
): ProfileFinish | EngineIssue[] {
  const { id, name, finishPrices = [] } = profile;
  const selectionPath = `profileFinishSelections.${id}`;
  const finishId = ownValue(profileFinishSelections, id);
  if (!finishId) return refusal('PROFILE_FINISH_MISSING', selectionPath, `Selecciona un acabado para ${name}.`);
  // The search covers active finishes, so a stored selection stops working once its finish is no
  // longer among them, even if the profile still has a price for it.
  const finish = activeAluminumFinishes(settings.aluminumFinishes).find((active) => active.id === finishId);
  if (!finish) {
    return refusal(
      'PROFILE_FINISH_INVALID',
      selectionPath,
      `El acabado seleccionado para ${name} ya no está disponible.`,
    );
  }
  // Entries with a zero, negative or non-finite price are skipped, not refused at once. If a
  // finish is listed twice, the first usable price wins.
  const price = finishPrices.find(
    ({ finishId: pricedId, pricePerBar }) => pricedId === finishId && Number.isFinite(pricePerBar) && pricePerBar > 0,
  );
  if (!price) {
    return refusal(
      'PROFILE_PRICE_MISSING',
      `profiles.${id}.finishPrices.${finishId}`,
      `Configura el costo de ${name} en ${finish.name}.`,
    );
  }
  const bar = customBarParameters(profile);
  if (!bar) {
    return refusal('BAR_PARAMETERS_INVALID', barPath(profile), `Configura los parámetros de barra de ${name}.`);
  }
  return { finish, pricePerBar: price.pricePerBar, bar };
}

const barPath = ({ id }: CustomProfile): string => `profiles.${id}.barParameters`;

/** Head trim and kerf cost nothing here: whole bars are the purchase's matter. Null: there is no such bar. */
function proportionalProfileCost(
  totalCm: number,
  pricePerBar: number,
  { barLengthCm, headTrimCm, kerfCm }: CustomBarParameters,
): number | null {
  // A positive, finite bar length is required before the division below; with 0 the cost would not
  // be a finite number.
  const isBar = Number.isFinite(barLengthCm) && barLengthCm > 0 && isAmount(headTrimCm) && isAmount(kerfCm);
  // 500 cm from a bar of 610 cm that costs 610 gives 500 / 610 × 610 = 500. Rounding comes last,
  // on the whole quantity, so small cuts don't add up rounding errors.
  return isBar ? roundHalfUp((totalCm / barLengthCm) * pricePerBar, 2) : null;
}
