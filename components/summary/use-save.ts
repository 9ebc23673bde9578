import { useRouter } from 'expo-router';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { loadHistory } from '@/lib/history/history-store';
import { getQuoteStatus } from '@/lib/history/quote-figures';
import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { loadProjects } from '@/lib/projects/store';
import type { Quotation } from '@/lib/quote/quotation';
import { forgetUnfinished } from '@/lib/quote/unfinished-quotation';
import { buildQuotation, isSameQuotation } from '@/lib/summary/quotation-record';
import type { Summary } from './use-summary';

interface Save {
  /** Into the history. After `leaves`, and for the openings of a project, the summary closes. */
  handleSave: (leaves: boolean) => Promise<void>;
  /** Whether the history holds the quotation as it stands: saved once more on leaving, it would count double. */
  isSaved: () => boolean;
}

export function useSave(summary: Summary): Save {
  const router = useRouter();
  const { reset, setSavedQuotationId } = useQuote();
  const { history, addQuotation, updateQuotation } = useApp();
  const { t } = useLocalization();
  const oneAtATime = useOneAtATime();
  const { state } = summary;
  const reopenedId = state.quoteEditing?.sourceQuotationId ?? null;
  const storedId = state.savedQuotationId ?? reopenedId;
  const stored = history.find(({ id }) => id === storedId);

  /** In the place of an earlier one it keeps that one's date, as a reopened quotation does. */
  const quotationFor = (earlier?: Quotation): Quotation => {
    const quotation = buildQuotation({
      state: earlier ? state : { ...state, quoteEditing: null },
      settings: summary.settings,
      pieces: summary.logicalPieces,
      document: summary.buildPdfData(),
      totals: summary.quoteTotals,
      now: clock.now(),
    });
    return earlier ? { ...quotation, id: earlier.id, fecha: earlier.fecha } : quotation;
  };

  const save = async (leaves: boolean, earlier?: Quotation) => {
    const quotation = quotationFor(earlier);
    try {
      await (earlier ? updateQuotation(quotation) : addQuotation(quotation));
    } catch (error) {
      alerts.show(uiText('No se pudo guardar'), errorText(error));
      return;
    }
    setSavedQuotationId(quotation.id);
    void forgetUnfinished();

    const savedTitle = earlier ? uiText('Cotización actualizada') : uiText('Cotización guardada');
    const openings = quotation.openingReferences?.length ?? 0;
    if (state.projectId && openings > 0 && (await isStoredProject(state.projectId))) {
      reset();
      router.dismissTo('/');
      router.push({ pathname: '/project-openings', params: { id: state.projectId } });
      const linked = uiText(' abertura(s) quedaron vinculadas a una sola cotización.');
      alerts.show(savedTitle, `${openings}${linked}`);
    } else if (leaves) {
      reset();
      router.dismissTo('/');
      alerts.show(savedTitle, uiText('La cotización quedó disponible en el Historial.'));
    } else if (earlier) {
      alerts.show(uiText('Actualizada'), uiText('Los cambios de la cotización quedaron guardados.'));
    } else {
      alerts.show(uiText('Guardado'), uiText('Cotización guardada correctamente. Puedes verla en el Historial.'));
    }
  };

  return {
    handleSave: (leaves) =>
      oneAtATime(async () => {
        if (!summary.ensureCustomCalculation()) return;
        const earlier = await pendingQuotation(storedId);
        if (!earlier || storedId === reopenedId) return save(leaves, earlier);
        // It may be a second offer, or the same job once more, which would then count double.
        alerts.show(
          uiText('Esta cotización ya está guardada'),
          uiText('Puedes actualizar la que está en el Historial, o dejarla como está y guardar otra.'),
          [
            { text: t('common.cancel'), style: 'cancel' },
            { text: uiText('Guardar otra'), onPress: () => oneAtATime(() => save(leaves)) },
            { text: uiText('Actualizar'), onPress: () => oneAtATime(() => save(leaves, earlier)) },
          ],
        );
      }),
    isSaved: () => stored !== undefined && isSameQuotation(quotationFor(stored), stored),
  };
}

/**
 * The one that may be replaced, as it is stored now: in another tab it may have been accepted, and material be reserved
 * for its pieces, or deleted.
 */
async function pendingQuotation(storedId: string | null): Promise<Quotation | undefined> {
  const history = storedId === null ? [] : await loadHistory();
  return history.find((quotation) => quotation.id === storedId && getQuoteStatus(quotation) === 'pendiente');
}

/** A deleted project has no openings to go back to, and its quotation is one like any other. */
async function isStoredProject(projectId: string): Promise<boolean> {
  const projects = await loadProjects().catch((error: unknown) => {
    console.error('Could not read the projects:', error);
    return [];
  });
  return projects.some(({ id }) => id === projectId);
}
