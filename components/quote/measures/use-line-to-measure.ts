import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { loadQuotedLine } from '@/lib/custom-lines/quoted-line';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

const NO_LINE: LoadedCustomLine = { customLine: null, earlierLine: null };

/** The custom line that a piece is measured for, read at each focus: it can be changed meanwhile. */
export function useLineToMeasure(id: string | null): { loading: boolean; line: LoadedCustomLine } {
  const [loading, setLoading] = useState(true);
  const [held, setHeld] = useState({ id, line: NO_LINE });

  useFocusEffect(
    useCallback(() => {
      let active = true;
      const load = async (lineId: string) => {
        const line = await loadQuotedLine(lineId);
        if (line.customLine && !isCustomLineQuoteReady(line.customLine)) {
          const message = uiText('Completa la revisión técnica antes de cotizar esta línea.');
          alerts.show(uiText('Línea no disponible'), message);
        } else if (active) {
          setHeld({ id: lineId, line });
        }
      };
      setLoading(true);
      (id ? load(id) : Promise.resolve())
        // The page says that there is no line, or goes on with the one that it has.
        .catch((error: unknown) => console.error('Could not read the custom line:', error))
        .finally(() => {
          if (active) setLoading(false);
        });
      return () => {
        active = false;
      };
    }, [id]),
  );

  return { loading, line: held.id === id ? held.line : NO_LINE };
}
