/*
 * Duplicates a quotation or deletes it after a question. Both work through the app's history
 * functions, and a failure of either ends in reportFailure, which logs it, alerts the user and
 * reloads the history. Before deleting, the payments are read so that the question can name the
 * sum at stake.
 */
import { useApp } from '@/components/providers/app-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { paidForQuotation } from '@/lib/finance/ledger';
import { errorText } from '@/lib/localization/error-text';
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import type { Quotation } from '@/lib/quote/quotation';
import { createQuotationDuplicate } from '@/lib/quote/quotation-duplicate';
import { readOperations } from './read-operations';

/** Copies and deletes whole quotations. `expand` opens the card of an id. */
export function useQuotationActions(expand: (id: string) => void) {
  const { settings, addQuotation, removeFromHistory, refreshHistory } = useApp();
  const askFirst = useAskFirst();
  const oneAtATime = useOneAtATime();

  /** The list then shows what is stored: a step before the failing one may have been. */
  const reportFailure = async (title: string, error: unknown) => {
    console.error(title, error);
    alerts.show(title, errorText(error));
    await refreshHistory();
  };

  // The copy is stored before its card is expanded, because the list can only open an id that it
  // holds. When storing fails, neither the card nor the success message appears.
  const duplicateQuotation = async (quotation: Quotation) => {
    try {
      const copy = createQuotationDuplicate(quotation, clock.now());
      await addQuotation(copy);
      expand(copy.id);
      alerts.show(
        uiText('Cotización duplicada'),
        uiText('Se creó una copia independiente en el Historial. Puedes abrirla y editar cualquiera de sus piezas.'),
      );
    } catch (error) {
      await reportFailure(uiText('No se pudo duplicar la cotización'), error);
    }
  };

  // Handles its own failure, since the question that starts it doesn't wait for it.
  const deleteQuotation = async (id: string) => {
    try {
      await removeFromHistory(id);
    } catch (error) {
      await reportFailure(uiText('No se pudo eliminar la cotización'), error);
    }
  };

  // Covers reading the payments and putting the question; the deletion itself starts later, from
  // the answer.
  const confirmDeleteQuotation = (quotation: Quotation) =>
    oneAtATime(async () => {
      const client = quotation.cliente?.nombre || uiText('este cliente');
      const operations = await readOperations(settings);
      // Payments that can't be read count as 0 here: the question is still asked, without the
      // sentence about them.
      const paid = operations ? paidForQuotation(operations, quotation.id) : 0;
      // The quotation's own region comes first, so a sum paid in dollars isn't shown as pesos
      // after the settings change. The settings serve only a quotation saved without a region.
      const sum = formatMoney(paid, quotation.regionalConfig ?? settings.regionalConfig);
      // Joined to the question only when `paid` is above 0; otherwise the message ends after the
      // client's name.
      const loss = `${uiText(' Tiene abonos por ')}${sum}${uiText(': se quedan en Finanzas, pero el saldo del cliente se pierde.')}`;
      askFirst({
        title: uiText('Eliminar cotización'),
        message: `${uiText('¿Deseas eliminar la cotización de ')}${client}?${paid > 0 ? loss : ''}`,
        onAgree: () => void deleteQuotation(quotation.id),
      });
    });

  return { duplicateQuotation, confirmDeleteQuotation };
}
