import { useEffect, useEffectEvent, useMemo } from 'react';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import { hasPiece } from '@/lib/quote/pieces';
import { forgetUnfinished, storeUnfinished, type UnfinishedQuotation } from '@/lib/quote/unfinished-quotation';
import type { Summary } from './use-summary';

/** Stores what the summary shows, so that the next start can go on with it if the app ends before it is saved. */
export function useUnfinished({ state, calculation, currentPieceData }: Summary, isSaved: () => boolean) {
  const currentPiece = calculation.customError === null ? currentPieceData : null;
  const shown = useMemo(() => ({ quote: state, currentPiece }), [state, currentPiece]);
  const store = (unfinished: UnfinishedQuotation) => {
    // A summary that closes after its quotation was saved or given up shows an empty one.
    if (hasPiece(unfinished.quote)) void (isSaved() ? forgetUnfinished() : storeUnfinished(unfinished));
  };
  useStoreInTime(shown, store);

  const storeLast = useEffectEvent(() => store(shown));
  useEffect(() => () => storeLast(), []);
}
