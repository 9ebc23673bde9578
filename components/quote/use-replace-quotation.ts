import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { SavedPieceData } from '@/lib/quote/types';
import { lastShown, readUnfinished } from '@/lib/quote/unfinished-quotation';
import { useGoOn } from './use-go-on';

/**
 * Lets `begin` put another quotation in the place of the one under way. What the summary showed and nobody saved would be
 * lost: then the user may go on with that one instead. `kept` are the pieces that `begin` goes on with.
 */
export function useReplaceQuotation(): (begin: () => void, kept?: SavedPieceData[]) => Promise<void> {
  const { state } = useQuote();
  const goOn = useGoOn();
  const { t } = useLocalization();
  const oneAtATime = useOneAtATime();

  return (begin, kept = []) =>
    oneAtATime(async () => {
      // As the summary showed it: its next piece may stand half configured.
      const unfinished = lastShown(state) ?? (await readUnfinished());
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
