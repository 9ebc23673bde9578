import { createContext, memo, use, useState } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { DrawnQuoteContext, useQuote } from '@/components/providers/quote-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { AppText } from '@/components/ui/app-text';
import { useFormats } from '@/components/ui/use-formats';
import { useGivingWay } from '@/components/ui/use-pinning';
import { uiText } from '@/lib/localization/ui-text';
import { hasSamePieces } from '@/lib/summary/summary-figures';

const TotalContext = createContext(0);

/**
 * The drawing and the price on top of the summary. The drawing is made again when the piece changes, not at every
 * character typed below it.
 */
export function LivePiece({ total }: { total: number }) {
  const newest = useQuote();
  const [drawn, setDrawn] = useState(newest);
  if (!hasSamePieces(drawn.state, newest.state)) setDrawn(newest);
  return (
    <TotalContext value={total}>
      <DrawnQuoteContext value={drawn}>
        <Drawing />
      </DrawnQuoteContext>
    </TotalContext>
  );
}

const Drawing = memo(function Drawing() {
  useTextsFollowLanguage();
  const givesWay = useGivingWay();
  return (
    // On a small phone the drawing and the keyboard leave no room for the field between them.
    <View className={givesWay ? 'hidden' : ''}>
      {/* The piece is done here, and the page under it long. */}
      <QuoteLivePreview title={uiText('Pieza actual en vivo')} drawingShare={0.14} besideMeasures={<FinalPrice />} />
    </View>
  );
});

function FinalPrice() {
  const price = useFormats().money(use(TotalContext));
  return (
    <View accessible role="group" aria-label={`${uiText('PRECIO FINAL')}: ${price}`}>
      <AppText tone="primary" className="font-extrabold" style={{ lineHeight: 18 }}>
        {price}
      </AppText>
    </View>
  );
}
