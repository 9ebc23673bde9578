import { useRouter } from 'expo-router';
import { useEffect, useMemo } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { useCustomLine } from '@/components/quote/use-custom-line';
import { missingLine } from '@/components/ui/missing-line';
import { uiText } from '@/lib/localization/ui-text';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { withMissingFinishes } from '@/lib/custom-lines/piece-finishes';
import { customGridChoice } from '@/lib/quote-design/custom-grid-choice';

/** The grid of a custom-line piece. The quotation gets every choice at once. */
export function useCustomGrid() {
  const router = useRouter();
  const { state, setCustomGridSelection, setCustomGridTemplateId, setCustomProfileFinishSelections } = useQuote();
  const { customLineId, customVariantId, customGridEnabled, customGridTemplateId } = state;
  const {
    loading,
    line: { customLine: line },
  } = useCustomLine(customLineId);
  const grid = useMemo(
    () => line && customGridChoice(line, { customVariantId, customGridEnabled, customGridTemplateId }),
    [line, customVariantId, customGridEnabled, customGridTemplateId],
  );

  const firstTemplateId = grid?.firstTemplateId;
  useEffect(() => {
    if (firstTemplateId && customGridEnabled && !customGridTemplateId) setCustomGridTemplateId(firstTemplateId);
  }, [firstTemplateId, customGridEnabled, customGridTemplateId, setCustomGridTemplateId]);

  /** Null leaves the piece without a grid. */
  const choose = (templateId: string | null) => {
    // The bars of the grid take the finish of the others, where they have a price for it.
    if (templateId !== null && line) {
      const gridded = { ...state, customGridEnabled: true, customGridTemplateId: templateId };
      setCustomProfileFinishSelections(withMissingFinishes(line, gridded));
    }
    setCustomGridSelection(templateId !== null, templateId);
  };

  return {
    loading,
    grid: state.ancho > 0 && state.alto > 0 ? grid : null,
    choose,
    /** Where the line has no design any more there is nothing to choose from. */
    blocker: missingLine([[uiText('Cuadrícula'), !(grid?.isGone && grid.offered.length > 0)]]),
    handleContinue: () => {
      choose(grid?.chosen?.id ?? null);
      router.push(nextQuoteRoute('customGrid', state));
    },
  };
}
