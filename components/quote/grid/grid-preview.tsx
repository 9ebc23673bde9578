import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { uiText } from '@/lib/localization/ui-text';
import type { GridStep } from './use-grid-step';

/** The whole piece with the grid as it is being designed. */
export function GridPreview({ step }: { step: Pick<GridStep, 'draftPiece'> }) {
  useTextsFollowLanguage();
  return <QuoteLivePreview title={uiText('Pieza en vivo')} draftPiece={step.draftPiece} />;
}
