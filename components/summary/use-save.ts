import { useRouter } from 'expo-router';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { buildQuotation } from '@/lib/summary/quotation-record';
import { useOneAtATime } from './use-one-at-a-time';
import type { Summary } from './use-summary';

/** Saves the quotation into the history. After `leaves`, and for the openings of a project, the summary closes. */
export function useSave(summary: Summary): (leaves: boolean) => Promise<void> {
  const router = useRouter();
  const { reset, keepSavedTerms } = useQuote();
  const { addQuotation, updateQuotation } = useApp();
  const oneAtATime = useOneAtATime();

  const save = async (leaves: boolean) => {
    if (!summary.ensureCustomCalculation()) return;
    const { state, settings, logicalPieces, quoteTotals } = summary;
    const quotation = buildQuotation({
      state,
      settings,
      pieces: logicalPieces,
      document: summary.buildPdfData(),
      totals: quoteTotals,
      now: clock.now(),
    });
    const isUpdate = Boolean(state.quoteEditing?.sourceQuotationId);
    try {
      await (isUpdate ? updateQuotation(quotation) : addQuotation(quotation));
    } catch (error) {
      alerts.show(uiText('No se pudo guardar'), uiText(error instanceof Error ? error.message : String(error)));
      return;
    }

    const savedTitle = isUpdate ? uiText('Cotización actualizada') : uiText('Cotización guardada');
    const openings = quotation.openingReferences?.length ?? 0;
    if (state.projectId && openings > 0) {
      reset();
      router.dismissTo('/');
      router.push({ pathname: '/project-openings', params: { id: state.projectId } });
      const linked = uiText(' abertura(s) quedaron vinculadas a una sola cotización.');
      alerts.show(savedTitle, `${openings}${linked}`);
    } else if (leaves) {
      reset();
      router.dismissTo('/');
      alerts.show(savedTitle, uiText('La cotización quedó disponible en el Historial.'));
    } else if (isUpdate) {
      keepSavedTerms(quotation);
      alerts.show(uiText('Actualizada'), uiText('Los cambios de la cotización quedaron guardados.'));
    } else {
      alerts.show(uiText('Guardado'), uiText('Cotización guardada correctamente. Puedes verla en el Historial.'));
    }
  };
  return (leaves) => oneAtATime(() => save(leaves));
}
