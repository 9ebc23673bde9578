import { useEffect, useMemo } from 'react';
import { useCustomLine } from '@/components/quote/use-custom-line';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import { NO_LINE } from '@/lib/engine/quoted-lines';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

/** The custom line that a piece is measured for; none, and a word to the user, while the line isn't ready for quotes. */
export function useLineToMeasure(id: string | null): { loading: boolean; line: LoadedCustomLine } {
  const { line, loading } = useCustomLine(id);
  const ready = useMemo(() => isReady(line), [line]);
  // Each focus reads the line anew, so each one tells.
  useEffect(() => {
    if (isReady(line)) return;
    const message = uiText('Completa la revisión técnica antes de cotizar esta línea.');
    alerts.show(uiText('Línea no disponible'), message);
  }, [line]);
  return { loading, line: ready ? line : NO_LINE };
}

const isReady = ({ customLine }: LoadedCustomLine): boolean => !customLine || isCustomLineQuoteReady(customLine);
