import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { loadHistory } from '@/lib/history/history-store';
import { getQuoteStatus, getQuoteTotal } from '@/lib/history/quote-figures';
import { dateInRegion } from '@/lib/localization/dates';
import { errorText } from '@/lib/localization/error-text';
import { formatMoney } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { lastSavedOf, versionOf } from '@/lib/quote/last-saved';
import type { Quotation } from '@/lib/quote/quotation';
import type { LastSaved } from '@/lib/quote/types';

interface Job extends LastSaved {
  /** Whether the job was opened from there to change it: then nobody is asked what else to do. */
  isReopened?: boolean;
  /** What the history gets, for the place of an earlier one or a new one. */
  quotationFor: (earlier?: Quotation) => Quotation;
  /** Puts it into the job, and into the record from which the next start goes on with that one. */
  keepSaved: (saved: LastSaved) => Promise<void>;
}

type OnSaved = (quotation: Quotation, isUpdate: boolean) => void | Promise<void>;

/** Saves a job into the history, once: saved again, it may be a second offer, or the same, which would count double. */
export function useSaveInHistory({ savedQuotationId, savedVersion, isReopened = false, quotationFor, keepSaved }: Job) {
  const { settings, addQuotation, updateQuotation } = useApp();
  const { t } = useLocalization();
  const oneAtATime = useOneAtATime();

  const save = async (onSaved: OnSaved, earlier?: Quotation) => {
    const quotation = quotationFor(earlier);
    // Before the write: should the app end during it, the next start would save the job again.
    await keepSaved(lastSavedOf(quotation));
    try {
      await (earlier ? updateQuotation(quotation) : addQuotation(quotation));
    } catch (error) {
      await keepSaved({ savedQuotationId, savedVersion });
      alerts.show(uiText('No se pudo guardar'), errorText(error));
      return;
    }
    await onSaved(quotation, earlier !== undefined);
  };

  return (onSaved: OnSaved) =>
    oneAtATime(async () => {
      const earlier = await pendingQuotation(savedQuotationId);
      const isNewer = earlier !== undefined && savedVersion !== null && versionOf(earlier) !== savedVersion;
      if (!earlier || (isReopened && !isNewer)) return save(onSaved, earlier);
      const { cliente, regionalConfig = settings.regionalConfig } = earlier;
      const client = cliente?.nombre || uiText('Cliente sin nombre');
      alerts.show(
        uiText('Esta cotización ya está guardada'),
        [
          // Somebody may have changed the client for a neighbour who wants the same.
          `${client} · ${formatMoney(getQuoteTotal(earlier), regionalConfig)}.`,
          ...(isNewer ? [uiText('Cambió en otra pestaña después de que la abriste aquí.')] : []),
          uiText('Puedes actualizar la que está en el Historial, o dejarla como está y guardar otra.'),
        ].join(' '),
        [
          { text: t('common.cancel'), style: 'cancel' },
          { text: uiText('Guardar otra'), onPress: () => oneAtATime(() => save(onSaved)) },
          { text: uiText('Actualizar'), onPress: () => oneAtATime(() => save(onSaved, earlier)) },
        ],
      );
    });
}

/** In the place of an earlier one a quotation keeps that one's day, as its own region writes it. */
export function inPlaceOf(earlier: Quotation | undefined, quotation: Quotation): Quotation {
  if (!earlier) return quotation;
  const { id, fecha, regionalConfig } = earlier;
  return { ...quotation, id, fecha: dateInRegion(fecha, regionalConfig, quotation.regionalConfig) };
}

/**
 * The one that may be replaced, as it is stored now: in another tab it may have been accepted, and material be reserved
 * for its pieces, or deleted.
 */
async function pendingQuotation(savedId: string | null): Promise<Quotation | undefined> {
  const history = savedId === null ? [] : await loadHistory();
  return history.find((quotation) => quotation.id === savedId && getQuoteStatus(quotation) === 'pendiente');
}
