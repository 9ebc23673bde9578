import { useRouter } from 'expo-router';
import { useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { createOpeningReference } from '@/lib/projects/opening-reference';
import { quotingProgress } from '@/lib/projects/quoting-progress';
import type { Project, ProjectOpening } from '@/lib/projects/types';

/** What of a project is quoted, and how its openings get into a quotation. */
export function useOpeningQuotes(project: Project) {
  const router = useRouter();
  const { history } = useApp();
  const { state, beginProjectOpeningQuote, continueProjectOpeningQuote } = useQuote();
  const progress = useMemo(() => quotingProgress(project, state, history), [project, state, history]);

  return {
    ...progress,
    startQuote: ({ id }: ProjectOpening) => {
      const reference = createOpeningReference(project, id);
      if (!reference) {
        alerts.show(uiText('Abertura no disponible'), uiText('No fue posible crear la referencia del levantamiento.'));
        return;
      }
      if (progress.continues) continueProjectOpeningQuote(reference);
      else beginProjectOpeningQuote(reference);
      router.push('/quote/client-data');
    },
  };
}
