import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { routeParam } from '@/components/ui/route-param';
import { loadCustomLinesEnvelopeV2 } from '@/lib/custom-lines/store';
import { loadCustomLines } from '@/lib/custom-lines/v1/store';
import { nextQuoteRoute, QUOTE_ROUTES } from '@/lib/quote/edit-route';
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

  const goOn = (customLineId: string | null) => {
    // A line that was finished outside a quotation is quoted before anybody has asked for the client.
    const lacksClient = readyLineId !== '' && quote.state.cliente.nombre.trim() === '';
    if (lacksClient) router.push({ pathname: QUOTE_ROUTES.client, params: { lineChosen: 'true' } });
    else router.push(nextQuoteRoute('line', { ...quote.state, customLineId }));
  };

  return {
    customLines,
    readyLineId,
    readyLineName: routeParam(params.readyLineName),
    chooseStandardLine: ({ linea, category }: StandardLine) => {
      // The product is chosen next: until then the piece is what it was before the workshop's own line.
      if (quote.state.producto === 'custom_line') quote.takeUpPiece(({ producto }) => producto !== 'custom_line');
      quote.setLinea(linea);
      quote.setLineCategory(category);
      quote.setCustomLineId(null);
      quote.setCustomVariantId(null);
      goOn(null);
    },
    chooseCustomLine: (id: string) => {
      quote.beginCustomLineQuote(id);
      goOn(id);
    },
    manageCustomLines: () => router.push('/custom-lines'),
  };
}
