import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { routeParam } from '@/components/ui/route-param';
import { loadCustomLinesEnvelopeV2 } from '@/lib/custom-lines/store';
import { loadCustomLines } from '@/lib/custom-lines/v1/store';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { customLineChoices, type CustomLineChoice } from './custom-line-choices';
import type { StandardLine } from './standard-lines';

export function useLineStep() {
  const router = useRouter();
  const params = useLocalSearchParams<{ readyLineId?: string | string[]; readyLineName?: string | string[] }>();
  const readyLineId = routeParam(params.readyLineId);
  const quote = useQuote();
  const [customLines, setCustomLines] = useState<CustomLineChoice[]>([]);

  // At each focus: lines are made and finished on screens that are opened from here.
  useFocusEffect(
    useCallback(() => {
      Promise.all([loadCustomLinesEnvelopeV2(), loadCustomLines()]).then(
        ([{ lines }, earlierLines]) => setCustomLines(customLineChoices(lines, earlierLines, readyLineId)),
        // Lines that can't be read now stay as they were shown; the standard ones can be quoted all the same.
        () => undefined,
      );
    }, [readyLineId]),
  );

  return {
    customLines,
    readyLineId,
    readyLineName: routeParam(params.readyLineName),
    chooseStandardLine: ({ linea, category }: StandardLine) => {
      quote.setLinea(linea);
      quote.setLineCategory(category);
      quote.setCustomLineId(null);
      quote.setCustomVariantId(null);
      router.push(nextQuoteRoute('line', { ...quote.state, customLineId: null }));
    },
    chooseCustomLine: (id: string) => {
      quote.beginCustomLineQuote(id);
      router.push(nextQuoteRoute('line', { ...quote.state, customLineId: id }));
    },
    manageCustomLines: () => router.push('/custom-lines'),
  };
}
