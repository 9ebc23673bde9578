import type { PieceOptions } from '@/lib/engine/piece-choices';
import { buildUniformCustomFinishSelections } from './common-finishes';
import type { CustomLineDefinitionV2 } from './types';

type FinishedPiece = Pick<
  PieceOptions,
  'customVariantId' | 'customGridEnabled' | 'customGridTemplateId' | 'customFinishId' | 'customProfileFinishSelections'
>;
type FinishSelections = PieceOptions['customProfileFinishSelections'];

/**
 * One finish for all profiles of the piece; null where one has no price for it. Muntins of other grid designs that have
 * it already keep it, so that choosing the same finish again changes nothing.
 */
export function selectionsInFinish(
  line: CustomLineDefinitionV2,
  piece: FinishedPiece,
  finishId: string,
): FinishSelections | null {
  const { customVariantId, customGridEnabled, customGridTemplateId, customProfileFinishSelections: held } = piece;
  const chosen = buildUniformCustomFinishSelections(
    line,
    customVariantId ?? '',
    finishId,
    customGridEnabled,
    customGridTemplateId,
  );
  return chosen && { ...Object.fromEntries(Object.entries(held).filter(([, id]) => id === finishId)), ...chosen };
}

/**
 * The piece's finish also for profiles that have none yet, as its line got one more or the piece a grid. It takes none
 * away: a piece that was only looked at is no changed one.
 */
export const withMissingFinishes = (line: CustomLineDefinitionV2, piece: FinishedPiece): FinishSelections => ({
  ...(piece.customFinishId && selectionsInFinish(line, piece, piece.customFinishId)),
  ...piece.customProfileFinishSelections,
});
