import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import type { Quotation } from '@/lib/quote/quotation';
import { buildQuotation } from '@/lib/summary/quotation-record';
import type { Summary } from './use-summary';

interface Save {
  /** Into the history. After `leaves`, and for the openings of a project, the summary closes. */
  handleSave: (leaves: boolean) => Promise<void>;
  /** Whether the history holds the quotation as it stands: saved once more on leaving, it would count double. */
  isSaved: () => boolean;
}

export function useSave(summary: Summary): Save {
  const router = useRouter();
  const { reset } = useQuote();
  const { addQuotation, updateQuotation } = useApp();
  const oneAtATime = useOneAtATime();
  const lastSave = useRef<{ now: Date; record: string } | null>(null);

  const quotationAt = (now: Date): Quotation =>
    buildQuotation({
      state: summary.state,
      settings: summary.settings,
      pieces: summary.logicalPieces,
      document: summary.buildPdfData(),
      totals: summary.quoteTotals,
      now,
    });

  const save = async (leaves: boolean) => {
    if (!summary.ensureCustomCalculation()) return;
    const { state } = summary;
    const now = clock.now();
    const quotation = quotationAt(now);
    const isUpdate = Boolean(state.quoteEditing?.sourceQuotationId);
    try {
      await (isUpdate ? updateQuotation(quotation) : addQuotation(quotation));
    } catch (error) {
      alerts.show(uiText('No se pudo guardar'), errorText(error));
      return;
    }
    lastSave.current = { now, record: JSON.stringify(quotation) };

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
      alerts.show(uiText('Actualizada'), uiText('Los cambios de la cotización quedaron guardados.'));
    } else {
      alerts.show(uiText('Guardado'), uiText('Cotización guardada correctamente. Puedes verla en el Historial.'));
    }
  };
  return {
    handleSave: (leaves) => oneAtATime(() => save(leaves)),
    isSaved: () =>
      lastSave.current !== null && JSON.stringify(quotationAt(lastSave.current.now)) === lastSave.current.record,
  };
}
