/*
 * Opens a saved quotation for changes to its pieces, in two ways. Editing or adding a piece loads
 * the quotation into the wizard and navigates there, after the currency question and the check of
 * replaceQuotation. Changing a quantity or removing a piece is stored directly through
 * storeChange, which works on a fresh copy from storage and not on the one on screen. Only the
 * open quotation's id is kept here, and the quotation itself is looked up in `history` at each
 * draw, so a refresh of the history is what updates the view.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { canMeasureAgain } from '@/components/quote/can-measure-again';
import { useReplaceQuotation } from '@/components/quote/use-replace-quotation';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { loadHistory } from '@/lib/history/history-store';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { getQuotePieceEditRoute, QUOTE_ROUTES, type QuoteRoute } from '@/lib/quote/edit-route';
import { unitsOfSavedPiece } from '@/lib/quote/free-form-piece';
import type { Quotation } from '@/lib/quote/quotation';
import { removeQuotationPiece, updateQuotationPieceQuantity } from '@/lib/quote/saved-quotation-pieces';
import { isInOperation } from './read-operations';
import { useCurrencyQuestion } from './use-currency-question';

/** The pending quotation whose pieces are changed. */
export function usePieceManager() {
  const { history, settings, updateQuotation, refreshHistory } = useApp();
  const { beginAddingQuotationPiece, beginEditingQuotationPiece } = useQuote();
  const replaceQuotation = useReplaceQuotation();
  const askFirst = useAskFirst();
  const askForCurrency = useCurrencyQuestion();
  const router = useRouter();
  // An id that is no longer in the history gives a null pieceQuotation, the same as nothing open.
  const [openId, setOpenId] = useState<string | null>(null);
  // The piece whose change is being stored; null otherwise.
  const [busyPieceId, setBusyPieceId] = useState<string | null>(null);
  const oneAtATime = useOneAtATime();

  const close = () => setOpenId(null);

  // The operation check comes first, so a quotation in production is refused for that reason even
  // when it has no pieces. Work orders that can't be read count as started, and the manager stays
  // closed then too.
  const openPieceManager = async (quotation: Quotation) => {
    if (await isInOperation(quotation, settings)) {
      showStartedOperation();
    } else if (!quotation.piezas?.length) {
      alerts.show(
        uiText('Cotización sin piezas'),
        uiText('Esta cotización no contiene una pieza que se pueda editar.'),
      );
    } else {
      setOpenId(quotation.id);
    }
  };

  // Each check can end the edit before the quotation under construction is touched. With equal
  // currencies `reopen` runs at once; otherwise askForCurrency puts its question and doesn't wait
  // for the answer, so `reopen` runs later, when the user agrees.
  const editQuotationPiece = (quotation: Quotation, pieceId: string) =>
    oneAtATime(async () => {
      const piece = quotation.piezas.find(({ id }) => id === pieceId);
      if (!piece) return showUnavailablePiece();
      if (!(await canMeasureAgain(piece))) return;
      await askForCurrency(quotation, () =>
        reopen(() => beginEditingQuotationPiece(quotation, 'edit', pieceId), getQuotePieceEditRoute(piece)),
      );
    });

  // A new piece has nothing to find or measure again, so only the currency is asked about, and the
  // wizard starts at its line step.
  const addQuotationPiece = (quotation: Quotation) =>
    oneAtATime(() =>
      askForCurrency(quotation, () => reopen(() => beginAddingQuotationPiece(quotation), QUOTE_ROUTES.line)),
    );

  /** A damaged record can't be opened; the quotation under construction stays as it is then. */
  const reopen = (begin: () => void, route: QuoteRoute) =>
    replaceQuotation(() => {
      try {
        begin();
      } catch (error) {
        console.error('Could not reopen the quotation:', error);
        showUnavailablePiece();
        return;
      }
      // Reached only when `begin` succeeded: after a failure the manager stays open and no route
      // is pushed.
      close();
      router.push(route);
    });

  /**
   * Changes one piece of the quotation as it is stored now: another tab may have changed or approved it, or removed all
   * other pieces.
   */
  const storeChange = (
    { id }: Quotation,
    pieceId: string,
    failure: PieceFailure,
    change: (stored: Quotation) => Quotation | null,
  ) =>
    oneAtATime(async () => {
      // Set before the first wait, so the piece counts as busy while storage is still being read.
      setBusyPieceId(pieceId);
      try {
        const stored = (await loadHistory()).find((quotation) => quotation.id === id);
        // Caught below like a failed save: the user sees the caller's message, and the refresh
        // takes the lost quotation off the list.
        if (!stored) throw new Error('The quotation is gone.');
        // Checked again although openPieceManager did so: work may have started while the manager
        // was open.
        if (await isInOperation(stored, settings)) {
          close();
          showStartedOperation();
          return await refreshHistory();
        }
        const changed = change(stored);
        // The `await` matters: without it a rejected save would bypass the catch, and `finally`
        // would clear the busy mark before the save was done.
        if (changed) return await updateQuotation(changed);
        // A null from `change` means that nothing may be stored because the last piece would go.
        // The refresh then shows the pieces as they are in storage.
        showLastPiece();
        await refreshHistory();
      } catch (error) {
        console.error(failure.log, error);
        alerts.show(failure.title, failure.text);
        await refreshHistory();
      } finally {
        setBusyPieceId(null);
      }
    });

  /** Adds units to a piece; below zero it takes them away. */
  const changePieceQuantity = (quotation: Quotation, pieceId: string, units: number) =>
    storeChange(
      quotation,
      pieceId,
      {
        log: 'No se pudo actualizar la cantidad de la pieza:',
        title: uiText('No se pudo actualizar'),
        text: uiText('La cantidad de la pieza no se pudo guardar. Intenta nuevamente.'),
      },
      (stored) => {
        const piece = stored.piezas.find(({ id }) => id === pieceId);
        if (!piece) throw new Error('The piece is gone.');
        // Counts from the stored units, not from those on screen: if 3 are shown but another tab
        // has stored 5, taking one away gives 4, not 2.
        return updateQuotationPieceQuantity(stored, pieceId, unitsOfSavedPiece(piece) + units);
      },
    );

  const removePiece = (quotation: Quotation, pieceId: string) =>
    storeChange(
      quotation,
      pieceId,
      {
        log: 'No se pudo eliminar la pieza:',
        title: uiText('No se pudo eliminar'),
        text: uiText('La pieza permanece en la cotización. Intenta nuevamente.'),
      },
      (stored) => removeQuotationPiece(stored, pieceId),
    );

  const confirmRemovePiece = (quotation: Quotation, pieceId: string, title: string) => {
    // Spares the user a question that could only end in a refusal. The count on screen may be out
    // of date, so storeChange still handles a null from removeQuotationPiece.
    if (quotation.piezas.length <= 1) return showLastPiece();
    askFirst({
      title: uiText('Eliminar pieza'),
      message: `${uiText('¿Deseas quitar ')}${title}${uiText(' de esta cotización? El importe total se actualizará inmediatamente.')}`,
      // Not awaited, as storeChange reports a failed removal itself.
      onAgree: () => void removePiece(quotation, pieceId),
    });
  };

  return {
    /** As it is stored now, so a change shows as soon as it is saved. */
    pieceQuotation: history.find(({ id }) => id === openId) ?? null,
    busyPieceId,
    openPieceManager,
    close,
    editQuotationPiece,
    addQuotationPiece,
    changePieceQuantity,
    confirmRemovePiece,
  };
}

/**
 * A function and not a constant, so uiText is called each time the alert is shown and not once on
 * import. The two below work the same way.
 */
const showStartedOperation = () =>
  alerts.show(
    uiText('Cotización con operación iniciada'),
    uiText(
      'Para proteger sus reservas, producción e historial, sólo se pueden editar cotizaciones pendientes. Duplica ésta si necesitas preparar una variante.',
    ),
  );

const showLastPiece = () =>
  alerts.show(
    uiText('Última pieza de la cotización'),
    uiText(
      'Una cotización debe conservar al menos una pieza. Si deseas eliminarla completa, usa Eliminar en el Historial.',
    ),
  );

const showUnavailablePiece = () =>
  alerts.show(
    uiText('Pieza no disponible'),
    uiText('No fue posible abrir esa pieza. Intenta nuevamente desde el Historial.'),
  );

/**
 * What storeChange reports when a change fails: `log` goes to the console with the error, `title`
 * and `text` to the user.
 */
interface PieceFailure {
  log: string;
  title: string;
  text: string;
}

/**
 * Taken from the hook's result, so components that receive the manager follow any change to it.
 */
export type PieceManager = ReturnType<typeof usePieceManager>;
