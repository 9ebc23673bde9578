/*
 * Supplies the finish step with its options, the current choice and the actions, for standard
 * lines and for custom ones. A standard line stores a single colour; a custom line stores a finish
 * id together with selections for its profiles. The hook keeps no state of its own: it reads the
 * quotation and writes back through its setters.
 */
import { useRouter } from 'expo-router';
import { useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useCustomLine } from '@/components/quote/use-custom-line';
import { missingLine } from '@/components/ui/missing-line';
import { uiText } from '@/lib/localization/ui-text';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { selectionsInFinish, withMissingFinishes } from '@/lib/custom-lines/piece-finishes';
import { customFinishOptions, STANDARD_FINISH_OPTIONS } from '@/lib/quote-design/finish-options';

export function useFinishStep() {
  const router = useRouter();
  const { state, setColorAluminio, setCustomFinishId, setCustomProfileFinishSelections } = useQuote();
  const { aluminumFinishes } = useApp().settings;
  const { producto, customLineId, customVariantId, customGridEnabled, customGridTemplateId } = state;
  // A line of the earlier form has no variants and takes the finishes of the standard lines.
  const custom = producto === 'custom_line' && Boolean(customLineId) && Boolean(customVariantId);
  // Hooks can't be called conditionally, so a standard line passes null instead of skipping the
  // call.
  const {
    line: { customLine: line },
    loading,
  } = useCustomLine(custom ? customLineId : null);

  // Depends on the single grid fields and not on the whole state, so other edits of the quotation
  // don't rebuild the options.
  const options = useMemo(() => {
    if (!custom) return STANDARD_FINISH_OPTIONS;
    const grid = { customVariantId, customGridEnabled, customGridTemplateId };
    // Without the line there are no options, and the blocker below then holds for a custom piece.
    return line ? customFinishOptions(line, grid, aluminumFinishes) : [];
  }, [custom, line, customVariantId, customGridEnabled, customGridTemplateId, aluminumFinishes]);
  const selected = custom ? state.customFinishId : state.colorAluminio;

  const chooseForAllProfiles = (finishId: string) => {
    // Worked out before anything is stored: if there is no line or no selections result, the
    // finish id stays as it was too, and the two don't drift apart.
    const selections = line && selectionsInFinish(line, state, finishId);
    if (!selections) return;
    setCustomFinishId(finishId);
    setCustomProfileFinishSelections(selections);
  };

  return {
    loading,
    custom,
    options,
    selected,
    choose: custom ? chooseForAllProfiles : setColorAluminio,
    leadsToFill: producto === 'cancel_bano',
    /** A finish that a profile of the line has no price for any more isn't offered, and no card shows it as chosen. */
    blocker: missingLine([[uiText('Acabado'), !custom || options.some(({ key }) => key === selected)]]),
    continue: () => {
      // Has to come before leaving the step, since it completes the selections from the line and
      // the current state. Standard lines have none.
      if (custom && line) setCustomProfileFinishSelections(withMissingFinishes(line, state));
      router.push(nextQuoteRoute('finish', state));
    },
  };
}
