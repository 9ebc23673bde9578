import { useRouter } from 'expo-router';
import { useQuote } from '@/components/providers/quote-provider';
import { getQuotePieceEditRoute, QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { prepareNextPieceState } from '@/lib/quote/next-piece';
import { lastShown, type UnfinishedQuotation } from '@/lib/quote/unfinished-quotation';
import { canMeasureAgain } from './can-measure-again';

/** Opens the summary of an unfinished quotation as it was. */
export function useGoOn(): (unfinished: UnfinishedQuotation) => Promise<void> {
  const router = useRouter();
  const { continueUnfinished } = useQuote();
  return async ({ quote, currentPiece }) => {
    if (!(await canMeasureAgain(quote))) {
      // The summary could neither calculate that piece nor save the others.
      continueUnfinished(prepareNextPieceState(quote, currentPiece));
      router.dismissTo('/');
      return router.push(QUOTE_ROUTES.line);
    }
    continueUnfinished(quote);
    router.dismissTo('/');
    // Beneath the summary, so that the way back doesn't lead out of the quotation.
    router.push(getQuotePieceEditRoute(quote));
    router.push(QUOTE_ROUTES.summary);
  };
}

/**
 * The way back from a further piece that nobody wants after all: only the summary saves those before it. For a quotation
 * that is unfinished.
 */
export function useReturnToSummary(): () => void {
  const { state } = useQuote();
  const goOn = useGoOn();
  return () => {
    const shown = lastShown(state);
    if (shown) void goOn(shown);
  };
}
