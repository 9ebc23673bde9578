import { useRouter } from 'expo-router';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { missingLine } from '@/components/ui/missing-line';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { NO_PANELS_AND_GRID } from '@/lib/quote/panels-and-grid';
import { useEditing } from './use-editing';
import { useOpeningSize } from './use-opening-size';

/** What the measures step of a fixed window holds; the quotation gets it when the user leaves it. */
export function useFixedWindowMeasures() {
  const router = useRouter();
  const { t } = useLocalization();
  const quote = useQuote();
  const [editing, reportEditing] = useEditing();
  const size = useOpeningSize();
  const width = size.width ?? 0;
  const height = size.height ?? 0;

  /** On both ways out. */
  const keep = () => {
    if (width > 0 && height > 0) quote.setMedidas(width, height);
  };

  return {
    editing,
    reportEditing,
    size,
    draft: { ...NO_PANELS_AND_GRID, ancho: width, alto: height, hojas: 1 },
    /** What keeps the step from going on. */
    blocker: missingLine([
      [t('quote.width'), width],
      [t('quote.height'), height],
    ]),
    keep,
    handleContinue: () => {
      keep();
      // Only on the way on: nobody chose it.
      quote.setHojas(1);
      // Imported pieces may bring some.
      quote.dropPanelsAndGrid();
      router.push(nextQuoteRoute('fixedWindowMeasures', quote.state));
    },
  };
}
