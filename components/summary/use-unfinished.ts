import { useEffect, useEffectEvent } from 'react';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import { hasPiece } from '@/lib/quote/pieces';
import type { QuoteState } from '@/lib/quote/types';
import { forgetUnfinished, storeUnfinished } from '@/lib/quote/unfinished-quotation';

/** Stores what the summary shows, so that the next start can go on with it if the app ends before it is saved. */
export function useUnfinished(quote: QuoteState, isSaved: () => boolean) {
  const store = (shown: QuoteState) => {
    // A summary that closes after its quotation was saved or given up shows an empty one.
    if (hasPiece(shown)) void (isSaved() ? forgetUnfinished() : storeUnfinished(shown));
  };
  useStoreInTime(quote, store);

  const storeLast = useEffectEvent(() => store(quote));
  useEffect(() => () => storeLast(), []);
}
