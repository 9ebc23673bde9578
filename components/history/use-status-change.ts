import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';

/** The quotation that is given another status. */
export function useStatusChange() {
  const { updateQuotationStatus } = useApp();
  const [statusQuotation, setStatusQuotation] = useState<Quotation | null>(null);
  const [statusSaving, setStatusSaving] = useState(false);
  const oneAtATime = useOneAtATime();

  const applyStatus = (status: QuotationStatus) =>
    oneAtATime(async () => {
      if (!statusQuotation) return;
      setStatusSaving(true);
      try {
        await updateQuotationStatus(statusQuotation.id, status);
        setStatusQuotation(null);
      } catch (error) {
        console.error('Status update error:', error);
        alerts.show(uiText('No se pudo cambiar el estado'), uiText('Intenta de nuevo.'));
      } finally {
        setStatusSaving(false);
      }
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
