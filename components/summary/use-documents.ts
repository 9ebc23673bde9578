import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { generateClientPdf } from '@/lib/documents/client-quotation';
import { getLogoBase64 } from '@/lib/documents/company-logo';
import { generateCutSheetPdf } from '@/lib/documents/cut-sheet/cut-sheet';
import { generateAlumineroPdf } from '@/lib/documents/cutting-order/cutting-order';
import { generateContractPdf } from '@/lib/documents/service-contract';
import { buildAndShareQuotation } from '@/lib/documents/share-text';
import type { PdfData, PdfDesignId } from '@/lib/documents/types';
import { generateAndSharePdf } from '@/lib/documents/workshop-quotation';
import { buildAlumineroPdfData } from '@/lib/summary/aluminero-data';
import type { Summary } from './use-summary';

type Generator<Data> = (data: Data, logo?: string, design?: PdfDesignId) => Promise<void>;

/** What the document buttons do. The generators tell the user of their own failures. */
export function useDocuments(summary: Summary) {
  const oneAtATime = useOneAtATime();

  const print = <Data>(generate: Generator<Data>, build: () => Data) =>
    oneAtATime(async () => {
      if (!summary.ensureCustomCalculation()) return;
      const data = build();
      await generate(data, await getLogoBase64(summary.settings), summary.pdfDesign);
    });
  const printQuotation = (generate: Generator<PdfData>) => () => print(generate, summary.buildPdfData);

  return {
    handlePdf: printQuotation(generateAndSharePdf),
    handleClientPdf: printQuotation(generateClientPdf),
    handleContractPdf: printQuotation(generateContractPdf),
    handleCutSheetPdf: printQuotation(generateCutSheetPdf),
    handleAlumineroPdf: () => print(generateAlumineroPdf, () => cuttingOrder(summary)),
    handleShareQuotation: () =>
      oneAtATime(async () => {
        if (!summary.ensureCustomCalculation()) return;
        await buildAndShareQuotation(summary.buildPdfData);
      }),
  };
}

const cuttingOrder = ({ state, settings, rollUp }: Summary) =>
  buildAlumineroPdfData({
    cliente: state.cliente,
    colorAluminio: state.colorAluminio,
    language: settings.language,
    measurementPreferences: settings.measurementPreferences,
    pieces: rollUp.rolledUpPieces,
    panelFillChargeMethod: state.panelFillChargeMethod,
    settings,
  });
