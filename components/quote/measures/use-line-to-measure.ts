import { useLineAtFocus } from '@/components/quote/use-line-at-focus';
import { loadQuotedLine } from '@/lib/custom-lines/quoted-line';
import { isCustomLineQuoteReady } from '@/lib/custom-lines/readiness';
import type { LoadedCustomLine } from '@/lib/engine/piece-types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';

const NO_LINE: LoadedCustomLine = { customLine: null, earlierLine: null };

/** The custom line that a piece is measured for. */
export function useLineToMeasure(id: string | null): { loading: boolean; line: LoadedCustomLine } {
  const { loading, line } = useLineAtFocus(id, readReadyLine);
  return { loading, line: line ?? NO_LINE };
}

async function readReadyLine(id: string): Promise<LoadedCustomLine | undefined> {
  const line = await loadQuotedLine(id);
  if (!line.customLine || isCustomLineQuoteReady(line.customLine)) return line;
  alerts.show(uiText('Línea no disponible'), uiText('Completa la revisión técnica antes de cotizar esta línea.'));
}
