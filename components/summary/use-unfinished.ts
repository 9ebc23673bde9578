import { useEffect, useEffectEvent } from 'react';
import { background } from '@/lib/platform/background';
import { hasPiece } from '@/lib/quote/pieces';
import type { QuoteState } from '@/lib/quote/types';
import { forgetUnfinished, storeUnfinished } from '@/lib/quote/unfinished-quotation';

/** Longer than from one typed character to the next. */
const PAUSE_MS = 400;

/** Stores what the summary shows, so that the next start can go on with it if the app ends before it is saved. */
export function useUnfinished(quote: QuoteState, isSaved: () => boolean) {
  const store = useEffectEvent((shown = quote) => {
    // A summary that closes after its quotation was saved or given up shows an empty one.
    if (hasPiece(shown)) void (isSaved() ? forgetUnfinished() : storeUnfinished(shown));
  });

  // In the browser the end of the page alone comes too late.
  useEffect(() => {
    const pause = setTimeout(() => store(quote), PAUSE_MS);
    return () => clearTimeout(pause);
  }, [quote]);

  useEffect(() => {
    const stopListening = background.listen(() => store());
    return () => {
      stopListening();
      store();
    };
  }, []);
}
