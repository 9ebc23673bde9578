import { useEffect, useEffectEvent, useRef } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { useReplaceQuotation } from '@/components/quote/use-replace-quotation';
import { forgetUnfinished } from '@/lib/quote/unfinished-quotation';

/** Offers at the start to go on with the quotation that the app's last end cut short, and lets go of it in time. */
export function UnfinishedQuotation() {
  const { identity } = useQuote().state;
  const replaceQuotation = useReplaceQuotation();
  const ask = useEffectEvent(() => void replaceQuotation(() => void forgetUnfinished()));
  useEffect(() => ask(), []);

  // The quotation was saved or given up, or another one has taken its place.
  const known = useRef(identity);
  useEffect(() => {
    if (known.current !== identity) void forgetUnfinished();
    known.current = identity;
  }, [identity]);
  return null;
}
