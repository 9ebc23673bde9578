/*
 * Gives the summary's document buttons their actions: a press checks the quotation, marks the
 * action as busy, builds the data and hands it to a generator. `print` joins a generator to a data
 * builder, `run` puts the check and the busy mark around an action, and `buttonOf` exposes both to
 * a button. `inProgress` is the one piece of shared state.
 */
import { useState } from 'react';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { generateClientPdf } from '@/lib/documents/client-quotation';
import { getLogoBase64 } from '@/lib/documents/company-logo';
import { generateCutSheetPdf } from '@/lib/documents/cut-sheet/cut-sheet';
import { generateAlumineroPdf } from '@/lib/documents/cutting-order/cutting-order';
import { generateContractPdf } from '@/lib/documents/service-contract';
import { buildAndShareQuotation } from '@/lib/documents/share-text';
import type { PdfDesignId } from '@/lib/documents/types';
import { generateAndSharePdf } from '@/lib/documents/workshop-quotation';
import { buildAlumineroPdfData } from '@/lib/summary/aluminero-data';
import type { Summary } from './use-summary';

type Generator<Data> = (data: Data, logo?: string, design?: PdfDesignId) => Promise<void>;

/** What the document buttons do, one at a time. The generators tell the user of their own failures. */
export function useDocuments(summary: Summary) {
  const [inProgress, setInProgress] = useState<string | null>(null);
  const oneAtATime = useOneAtATime();

  // `Data` ties the two arguments together, so a builder whose result does not fit its generator
  // fails to compile.
  const print =
    <Data>(generate: Generator<Data>, build: () => Data) =>
    async () => {
      const data = build();
      await generate(data, await getLogoBase64(summary.settings), summary.pdfDesign);
    };

  const actions = {
    handlePdf: print(generateAndSharePdf, summary.buildPdfData),
    handleClientPdf: print(generateClientPdf, summary.buildPdfData),
    handleContractPdf: print(generateContractPdf, summary.buildPdfData),
    handleCutSheetPdf: print(generateCutSheetPdf, summary.buildPdfData),
    handleAlumineroPdf: print(generateAlumineroPdf, () => cuttingOrder(summary)),
    handleShareQuotation: () => buildAndShareQuotation(summary.buildPdfData),
  };

  const run = (action: keyof typeof actions) =>
    oneAtATime(async () => {
      // A refusal returns before anything is marked as busy, so no button changes.
      if (!summary.ensureCustomCalculation()) return;
      setInProgress(action);
      try {
        // The await holds back `finally` until the document is done or has failed; without it the
        // mark would go at once.
        await actions[action]();
      } finally {
        setInProgress(null);
      }
    });

  return {
    /** What the button of an action gets. The one that was pressed shows by itself that it is busy. */
    buttonOf: (action: keyof typeof actions) => ({
      // While `handlePdf` runs, the other buttons are disabled but its own is not; a second press
      // there is left to `oneAtATime`.
      onPress: () => run(action),
      disabled: inProgress !== null && inProgress !== action,
    }),
  };
}

/**
 * Takes the rolled-up pieces, where the other actions use `buildPdfData`.
 */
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
