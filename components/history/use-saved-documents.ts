import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { loadOfferedLines } from '@/lib/custom-lines/offered-lines';
import { generateClientPdf } from '@/lib/documents/client-quotation';
import { getLogoBase64 } from '@/lib/documents/company-logo';
import { generateAlumineroPdf } from '@/lib/documents/cutting-order/cutting-order';
import { generateContractPdf } from '@/lib/documents/service-contract';
import { buildAndShareQuotation } from '@/lib/documents/share-text';
import { generateAndSharePdf } from '@/lib/documents/workshop-quotation';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { Quotation } from '@/lib/quote/quotation';
import { buildSavedCuttingOrder, buildSavedQuotationPdfData } from '@/lib/summary/saved-document-data';

export type SavedDocumentKind = 'complete' | 'client' | 'contract' | 'cut-order';

const QUOTATION_PAPERS = {
  complete: generateAndSharePdf,
  client: generateClientPdf,
  contract: generateContractPdf,
};

/** Makes the papers of saved quotations again, one at a time for the whole screen. */
export function useSavedDocuments() {
  const { settings } = useApp();
  const presentation = useLocalization();
  const [inProgress, setInProgress] = useState<{ id: string; kind: SavedDocumentKind } | null>(null);
  const oneAtATime = useOneAtATime();

  const generateSavedQuotationDocument = (quotation: Quotation, kind: SavedDocumentKind) =>
    oneAtATime(async () => {
      setInProgress({ id: quotation.id, kind });
      try {
        const logo = await getLogoBase64(settings);
        if (kind === 'cut-order') {
          const order = buildSavedCuttingOrder(quotation, settings, presentation, await loadOfferedLines());
          await generateAlumineroPdf(order, logo);
        } else {
          await QUOTATION_PAPERS[kind](buildSavedQuotationPdfData(quotation, settings, presentation), logo);
        }
      } catch (error) {
        console.error('No se pudo generar el documento:', error);
        alerts.show(
          uiText('No se pudo generar el PDF'),
          uiText('Intenta nuevamente. La cotización permanece guardada.'),
        );
      } finally {
        setInProgress(null);
      }
    });

  const shareHistoryQuotation = (quotation: Quotation) =>
    buildAndShareQuotation(() => buildSavedQuotationPdfData(quotation, settings, presentation));

  return { inProgress, generateSavedQuotationDocument, shareHistoryQuotation };
}

export type SavedDocuments = ReturnType<typeof useSavedDocuments>;
