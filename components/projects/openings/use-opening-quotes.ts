/*
 * Joins a project's survey with the current quotation and the saved history to tell how far
 * quoting has come. From the same progress it decides whether a chosen opening continues the
 * quotation under way or begins a new one, and then opens the client step.
 */
import { useRouter } from 'expo-router';
import { useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useReturnToSummary } from '@/components/quote/use-go-on';
import { useReplaceQuotation } from '@/components/quote/use-replace-quotation';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { createOpeningReference } from '@/lib/projects/opening-reference';
import { quotingProgress } from '@/lib/projects/quoting-progress';
import type { Project, ProjectOpening } from '@/lib/projects/types';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { isUnfinished } from '@/lib/quote/unfinished-quotation';

/** What of a project is quoted, and how its openings get into a quotation. */
export function useOpeningQuotes(project: Project) {
  const router = useRouter();
  const { history } = useApp();
  const { state, beginProjectOpeningQuote, continueProjectOpeningQuote } = useQuote();
  const replaceQuotation = useReplaceQuotation();
  const returnToSummary = useReturnToSummary();
  const progress = useMemo(() => quotingProgress(project, state, history), [project, state, history]);

  // Both conditions are needed: an unfinished quotation of another project must not be offered
  // from here.
  return {
    ...progress,
    returnToSummary: state.projectId === project.id && isUnfinished(state) ? returnToSummary : undefined,
    startQuote: ({ id }: ProjectOpening) => {
      // Made before anything is replaced, so an opening without a reference ends in a message and
      // leaves the current quotation as it was.
      const reference = createOpeningReference(project, id);
      if (!reference) {
        alerts.show(uiText('Abertura no disponible'), uiText('No fue posible crear la referencia del levantamiento.'));
        return;
      }
      const quote = progress.continues ? continueProjectOpeningQuote : beginProjectOpeningQuote;
      void replaceQuotation(
        () => {
          // Sets up the quotation before navigating, so the client step opens on the chosen
          // opening.
          quote(reference);
          router.push(QUOTE_ROUTES.client);
        },
        // Who stepped back from the summary didn't add its piece to them.
        progress.continues ? state.savedPieces : [],
      );
    },
  };
}
