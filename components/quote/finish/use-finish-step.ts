import { useRouter } from 'expo-router';
import { useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useCustomLine } from '@/components/quote/use-custom-line';
import { buildUniformCustomFinishSelections } from '@/lib/custom-lines/common-finishes';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { customFinishOptions, STANDARD_FINISH_OPTIONS } from '@/lib/quote-design/finish-options';

export function useFinishStep() {
  const router = useRouter();
  const { state, setColorAluminio, setCustomFinishId, setCustomProfileFinishSelections } = useQuote();
  const { aluminumFinishes } = useApp().settings;
  const { producto, customLineId, customVariantId, customGridEnabled } = state;
  // A line of the earlier form has no variants and takes the finishes of the standard lines.
  const custom = producto === 'custom_line' && Boolean(customLineId) && Boolean(customVariantId);
  const {
    line: { customLine: line },
    loading,
  } = useCustomLine(custom ? customLineId : null);

  const options = useMemo(() => {
    if (!custom) return STANDARD_FINISH_OPTIONS;
    return line && customVariantId
      ? customFinishOptions(line, customVariantId, customGridEnabled, aluminumFinishes)
      : [];
  }, [custom, line, customVariantId, customGridEnabled, aluminumFinishes]);

  const chooseForAllProfiles = (finishId: string) => {
    if (!line || !customVariantId) return;
    const selections = buildUniformCustomFinishSelections(line, customVariantId, finishId, customGridEnabled);
    if (!selections) return;
    setCustomFinishId(finishId);
    setCustomProfileFinishSelections(selections);
  };

  return {
    loading,
    custom,
    options,
    selected: custom ? state.customFinishId : state.colorAluminio,
    choose: custom ? chooseForAllProfiles : setColorAluminio,
    leadsToFill: producto === 'cancel_bano',
    continue: () => router.push(nextQuoteRoute('finish', state)),
  };
}
