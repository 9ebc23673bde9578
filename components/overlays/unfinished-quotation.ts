import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { getQuotePieceEditRoute, QUOTE_ROUTES } from '@/lib/quote/edit-route';
import type { QuoteState } from '@/lib/quote/types';
import { forgetUnfinished, readUnfinished } from '@/lib/quote/unfinished-quotation';

/** Offers at the start to go on with the quotation that the app's last end cut short, and lets go of it in time. */
export function UnfinishedQuotation() {
  const router = useRouter();
  const { state, continueUnfinished } = useQuote();
  const { t } = useLocalization();

  const goOn = (quote: QuoteState) => {
    continueUnfinished(quote);
    router.dismissTo('/');
    // Beneath the summary, so that the way back doesn't lead out of the quotation.
    router.push(getQuotePieceEditRoute(quote));
    router.push(QUOTE_ROUTES.summary);
  };
  const ask = useEffectEvent((quote: QuoteState) => {
    const pieces = quote.savedPieces.length + 1;
    alerts.show(
      uiText('Cotización sin terminar'),
      `${quote.cliente.nombre} · ${pieces}${pieces === 1 ? uiText(' pieza') : uiText(' piezas')}`,
      // No third answer: a reopened quotation could be approved first, and be saved over later.
      [
        { text: t('common.continue'), onPress: () => goOn(quote) },
        { text: uiText('Descartar'), style: 'destructive', onPress: () => void forgetUnfinished() },
      ],
    );
  });
  useEffect(() => void readUnfinished().then((quote) => quote && ask(quote)), []);

  // The quotation was saved or given up, or another one has taken its place.
  const { identity } = state;
  const known = useRef(identity);
  useEffect(() => {
    if (known.current !== identity) void forgetUnfinished();
    known.current = identity;
  }, [identity]);
  return null;
}
