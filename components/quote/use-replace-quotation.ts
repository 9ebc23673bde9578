import { useRouter } from 'expo-router';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { getQuotePieceEditRoute, QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { prepareNextPieceState } from '@/lib/quote/next-piece';
import type { SavedPieceData } from '@/lib/quote/types';
import { readUnfinished, type UnfinishedQuotation } from '@/lib/quote/unfinished-quotation';
import { canMeasureAgain } from './can-measure-again';

/**
 * Lets `begin` put another quotation in the place of the one under way. What the summary showed and nobody saved would be
 * lost: then the user may go on with that one instead. `kept` are the pieces that `begin` goes on with.
 */
export function useReplaceQuotation(): (begin: () => void, kept?: SavedPieceData[]) => Promise<void> {
  const router = useRouter();
  const { continueUnfinished } = useQuote();
  const { t } = useLocalization();
  const oneAtATime = useOneAtATime();

  const goOn = async ({ quote, currentPiece }: UnfinishedQuotation) => {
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
  return (begin, kept = []) =>
    oneAtATime(async () => {
      // As it was stored: in memory its next piece may stand half configured.
      const unfinished = await readUnfinished();
      if (!unfinished) return begin();
      const { quote, currentPiece } = unfinished;
      if (kept.some(({ pieza }) => pieza.id === currentPiece?.pieza.id)) return begin();
      const pieces = quote.savedPieces.length + 1;
      alerts.show(
        uiText('Cotización sin terminar'),
        `${quote.cliente.nombre} · ${pieces}${pieces === 1 ? uiText(' pieza') : uiText(' piezas')}`,
        // No third answer: a reopened quotation could be approved first, and be saved over later.
        [
          { text: t('common.continue'), onPress: () => void goOn(unfinished) },
          { text: uiText('Descartar'), style: 'destructive', onPress: begin },
        ],
      );
    });
}
