import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { missingLine } from '@/components/ui/missing-line';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { NO_PANELS_AND_GRID } from '@/lib/quote/panels-and-grid';
import { useEditing } from './use-editing';
import { useOpeningSize } from './use-opening-size';

const LEAVES = 2;

/** What the measures step of a bath enclosure holds; the quotation gets it when the user leaves it. */
export function useBathMeasures() {
  const router = useRouter();
  const { t } = useLocalization();
  const quote = useQuote();
  const [editing, reportEditing] = useEditing();
  const size = useOpeningSize();
  const [arrangement, setArrangement] = useState(quote.state.banoConfig);
  const width = size.width ?? 0;
  const height = size.height ?? 0;

  /** On both ways out. */
  const keep = () => {
    if (!(width > 0 && height > 0)) return;
    quote.setMedidas(width, height);
    quote.setBanoConfig(arrangement);
  };

  return {
    editing,
    reportEditing,
    size,
    arrangement,
    setArrangement,
    draft: {
      ...NO_PANELS_AND_GRID,
      producto: 'cancel_bano',
      ancho: width,
      alto: height,
      hojas: LEAVES,
      banoConfig: arrangement,
    } as const,
    /** What keeps the step from going on. */
    blocker: missingLine([
      [t('quote.width'), width],
      [t('quote.height'), height],
    ]),
    keep,
    handleContinue: () => {
      keep();
      // Only on the way on: nobody chose them.
      quote.setHojas(LEAVES);
      // Imported pieces may bring some.
      quote.dropPanelsAndGrid();
      router.push(nextQuoteRoute('bathMeasures', quote.state));
    },
  };
}
