/*
 * Saves the quotation in the history and decides where the user goes afterwards. `quotationFor`
 * builds the record, `useSaveInHistory` stores it and reports what was saved through `keepSaved`,
 * and `goOn` then drops the unfinished copy, resets and navigates where needed, and shows the
 * message. The same builder serves `isSaved`, which compares a fresh record with the stored one.
 */
import { useRouter } from 'expo-router';
import { inPlaceOf, useSaveInHistory } from '@/components/history/use-save-in-history';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { loadProjects } from '@/lib/projects/store';
import type { Quotation } from '@/lib/quote/quotation';
import { forgetUnfinished, storeUnfinished } from '@/lib/quote/unfinished-quotation';
import { buildQuotation } from '@/lib/summary/quotation-record';
import { isSameQuotation } from '@/lib/summary/same-quotation';
import type { Summary } from './use-summary';

interface Save {
  /** Into the history. After `leaves`, and for the openings of a project, the summary closes. */
  handleSave: (leaves: boolean) => Promise<void>;
  /** Whether the history holds the quotation as it stands: saved once more on leaving, it would count double. */
  isSaved: () => boolean;
}

export function useSave(summary: Summary): Save {
  const router = useRouter();
  const { reset, setLastSaved } = useQuote();
  const { history } = useApp();
  const { state, currentPieceData } = summary;
  const reopenedId = state.quoteEditing?.sourceQuotationId ?? null;
  // An id from a save in this session wins over the reopened one. Reopened as "a" and then saved
  // as "b", the quotation is looked up as "b", and `isReopened` below turns false.
  const savedQuotationId = state.savedQuotationId ?? reopenedId;
  const stored = history.find(({ id }) => id === savedQuotationId);

  // With an `earlier` quotation the state goes in whole; without one `quoteEditing` is set to
  // null, so the record is not built as an edit of a reopened quotation.
  const quotationFor = (earlier?: Quotation): Quotation =>
    inPlaceOf(
      earlier,
      buildQuotation({
        state: earlier ? state : { ...state, quoteEditing: null },
        settings: summary.settings,
        pieces: summary.logicalPieces,
        document: summary.buildPdfData(),
        totals: summary.quoteTotals,
        now: clock.now(),
      }),
    );

  const save = useSaveInHistory({
    savedQuotationId,
    savedVersion: state.savedVersion,
    isReopened: savedQuotationId === reopenedId,
    quotationFor,
    keepSaved: (saved) => {
      // In the state too, which the summary may store again during the write.
      setLastSaved(saved);
      // `saved` is spread over `state` because this closure still holds the state from before
      // `setLastSaved`.
      return storeUnfinished({ quote: { ...state, ...saved }, currentPiece: currentPieceData });
    },
  });

  const goOn = async (leaves: boolean, quotation: Quotation, isUpdate: boolean) => {
    // Not awaited, so the removal does not hold up the message or the navigation.
    void forgetUnfinished();
    const savedTitle = isUpdate ? uiText('Cotización actualizada') : uiText('Cotización guardada');
    // A quotation without opening references counts as 0 and takes one of the ordinary endings
    // below.
    const openings = quotation.openingReferences?.length ?? 0;
    // The projects are read last, only when there is a project and at least one opening.
    if (state.projectId && openings > 0 && (await isStoredProject(state.projectId))) {
      // `state` belongs to the render of the press, so its project id can still be used after the
      // reset.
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
    handleSave: async (leaves) => {
      // `save` passes on the quotation and whether it was an update; `leaves` is put in front of
      // them.
      if (summary.ensureCustomCalculation()) await save((...saved) => goOn(leaves, ...saved));
    },
    // The fresh record is built on top of the stored one, so both sides of the comparison come
    // from the same entry. Nothing stored means not saved.
    isSaved: () => stored !== undefined && isSameQuotation(quotationFor(stored), stored),
  };
}

/** A deleted project has no openings to go back to, and its quotation is one like any other. */
async function isStoredProject(projectId: string): Promise<boolean> {
  // A failed read is logged and gives an empty list, so the save ends like that of a quotation
  // without a project.
  const projects = await loadProjects().catch((error: unknown) => {
    console.error('Could not read the projects:', error);
    return [];
  });
  return projects.some(({ id }) => id === projectId);
}
