/*
 * Gives a quick price estimate: the inputs and the result share the one object returned by
 * useQuickQuote.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { QuickQuoteInputs } from '@/components/quick-quote/quick-quote-inputs';
import { QuickQuoteResult } from '@/components/quick-quote/quick-quote-result';
import { useQuickQuote } from '@/components/quick-quote/use-quick-quote';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';

export default function QuickQuoteScreen() {
  const { t } = useLocalization();
  // The result appears once there is an estimate. Passing estimate again after the spread hands
  // QuickQuoteResult the value already narrowed by the check, which the spread alone would leave
  // nullable.
  const quote = useQuickQuote();
  return (
    <ScrollPage title={t('dashboard.quickQuote')}>
      <Notice icon="bolt" text="Precio estimado en segundos" />
      <QuickQuoteInputs {...quote} />
      {quote.estimate ? <QuickQuoteResult {...quote} estimate={quote.estimate} /> : null}
    </ScrollPage>
  );
}
