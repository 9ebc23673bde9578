/*
 * Builds the drawing model and the line's name for one piece of a custom line, from the draft's
 * measures and what the quotation holds. The line comes from useCustomLine by the quotation's
 * customLineId, and the draft may override the quotation's variant and grid switch, so a step can
 * show changes not stored yet. While no line is loaded both results are null; with a line but no
 * matching variant or usable measures, the name is still returned and only the model is null.
 */
import { useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useCustomLine } from '@/components/quote/use-custom-line';
import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import { buildCustomQuotePreviewModel } from '@/lib/custom-lines/preview-model';

interface CustomPreviewDraft {
  widthCm: number;
  heightCm: number;
  /** The quotation's when absent. */
  variantId?: string;
  gridEnabled?: boolean;
}

interface CustomPreview {
  lineName: string | null;
  model: CustomRenderModel | null;
}

/** What to draw of a piece of a custom line; nothing for a piece of another line, or while its line isn't known. */
export function useCustomPreview({ widthCm, heightCm, variantId, gridEnabled }: CustomPreviewDraft): CustomPreview {
  const { state } = useQuote();
  const { aluminumFinishes: finishCatalog } = useApp().settings;
  const { customLine: line } = useCustomLine(state.customLineId).line;
  const drawnVariant = variantId ?? state.customVariantId;
  // The ?? lets a draft's false switch the grid off even where the quotation has it on; only an
  // absent value falls back.
  const includeGrid = gridEnabled ?? state.customGridEnabled;
  const { customFinishId, customProfileFinishSelections: selections, customGridTemplateId } = state;
  const model = useMemo(() => {
    const variant = line?.variants?.find(({ id }) => id === drawnVariant);
    // Written as a negated comparison so that NaN is turned away together with zero and negative
    // measures.
    if (!line || !variant || !(widthCm > 0 && heightCm > 0)) return null;
    // One entry in selections is enough to pass them on as they are. With none, each profile of
    // the line gets customFinishId, or 'natural' when that is null.
    const isChosen = Object.keys(selections).length > 0;
    return buildCustomQuotePreviewModel({
      line,
      variant,
      widthCm,
      heightCm,
      includeGrid,
      selectedGridTemplateId: customGridTemplateId,
      profileFinishSelections: isChosen
        ? selections
        : Object.fromEntries(line.profiles.map(({ id }) => [id, customFinishId ?? 'natural'])),
      finishCatalog,
    });
  }, [
    line,
    drawnVariant,
    widthCm,
    heightCm,
    includeGrid,
    customGridTemplateId,
    selections,
    customFinishId,
    finishCatalog,
  ]);
  return { lineName: line?.name ?? null, model };
}
