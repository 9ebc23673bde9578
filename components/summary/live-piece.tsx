import { memo } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { uiText } from '@/lib/localization/ui-text';

/** The drawing on top of the summary: made again when the piece changes, not at every character typed below it. */
export const LivePiece = memo(function LivePiece() {
  useLocalization();
  return <QuoteLivePreview title={uiText('Pieza actual en vivo')} />;
});
