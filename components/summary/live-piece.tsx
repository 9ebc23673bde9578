import { memo, useState } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { QuoteInFrontContext, useQuote } from '@/components/providers/quote-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { useKeyboardOpen } from '@/components/ui/use-keyboard-open';
import { uiText } from '@/lib/localization/ui-text';
import { hasSamePieces } from '@/lib/summary/summary-figures';

/** The drawing on top of the summary: made again when the piece changes, not at every character typed below it. */
export function LivePiece() {
  const newest = useQuote();
  const [drawn, setDrawn] = useState(newest);
  if (!hasSamePieces(drawn.state, newest.state)) setDrawn(newest);
  return (
    <QuoteInFrontContext value={drawn}>
      <Drawing />
    </QuoteInFrontContext>
  );
}

const Drawing = memo(function Drawing() {
  useTextsFollowLanguage();
  const keyboardOpen = useKeyboardOpen();
  return (
    // On a small phone the drawing and the keyboard leave no room for the field between them.
    <View className={keyboardOpen ? 'hidden' : ''}>
      {/* The piece is done here, and the page under it long. */}
      <QuoteLivePreview title={uiText('Pieza actual en vivo')} drawingShare={0.14} />
    </View>
  );
});
