import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';
import { isInOperation } from './read-operations';

/** The quotation that is given another status. */
export function useStatusChange() {
  const { settings, updateQuotationStatus } = useApp();
  const askFirst = useAskFirst();
  const [statusQuotation, setStatusQuotation] = useState<Quotation | null>(null);
  const [statusSaving, setStatusSaving] = useState(false);
  const oneAtATime = useOneAtATime();

  const store = async ({ id }: Quotation, status: QuotationStatus) => {
    setStatusSaving(true);
    try {
      await updateQuotationStatus(id, status);
      setStatusQuotation(null);
    } catch (error) {
      console.error('Status update error:', error);
      alerts.show(uiText('No se pudo cambiar el estado'), uiText('Intenta de nuevo.'));
    } finally {
      setStatusSaving(false);
    }
  };

  const applyStatus = (status: QuotationStatus) =>
    oneAtATime(async () => {
      const quotation = statusQuotation;
      if (!quotation) return;
      if (status !== 'en_proceso' || (await isInOperation(quotation, settings))) return store(quotation, status);
      // It stands right below "Aprobada", and takes the material out of stock.
      askFirst({
        title: uiText('Iniciar producción'),
        message: uiText('Se descontará el material del inventario y la cotización ya no se podrá editar.'),
        button: uiText('Iniciar producción'),
        harmless: true,
        onAgree: () => void oneAtATime(() => store(quotation, status)),
      });
    });

  return {
    statusQuotation,
    statusSaving,
    openStatusModal: setStatusQuotation,
    closeStatusModal: () => {
      if (!statusSaving) setStatusQuotation(null);
    },
    applyStatus,
  };
}

export type StatusChange = ReturnType<typeof useStatusChange>;
