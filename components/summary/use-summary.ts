/*
 * Gathers the quotation state, the settings and the loaded custom lines, derives the figures from
 * them, and returns these together with the actions that change them. The other summary hooks take
 * this result as their input. Data runs one way: an action writes to the quote provider or the
 * settings, and the next render derives the figures again.
 */
import { useCallback, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useCustomLines } from '@/components/quote/use-custom-line';
import { documentBranding } from '@/lib/documents/document-branding';
import { DEFAULT_PDF_DESIGN } from '@/lib/documents/themes';
import type { DocumentBranding, PdfData } from '@/lib/documents/types';
import { NO_LINE } from '@/lib/engine/quoted-lines';
import type { HardwareLine } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import type { ContractExtras } from '@/lib/quote/contract';
import { editedHardware, withEditedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey } from '@/lib/quote/hardware-configuration';
import { customLineIdsOf } from '@/lib/quote/edit-piece';
import { soldFormOf } from '@/lib/quote/sold-form';
import { buildPdfData } from '@/lib/summary/document-data';
import { missingCalculation } from '@/lib/summary/missing-calculation';
import { createSummaryFigures } from '@/lib/summary/summary-figures';

/** What the summary holds while it is open, and all that follows from it. */
export function useSummary() {
  const { state, setHerrajesEditados, ...quote } = useQuote();
  const { settings, updateSettings } = useApp();
  const lines = useCustomLines(customLineIdsOf(state));
  // The initialiser runs once, so the same `figuresOf` serves every render while the summary is
  // open. It gets the clock as a function, not a time fixed at opening.
  const [figuresOf] = useState(() => createSummaryFigures(clock.now));
  const [pdfDesign, setPdfDesign] = useState(DEFAULT_PDF_DESIGN);

  const figures = figuresOf({ state, settings, lines });
  const { calculatedHardware, pieceHardware, logicalPieces, calculation, rollUp, terms, quoteTotals } = figures;
  const branding = documentBranding(settings);

  const hardwareKey = hardwareConfigurationKey(state);
  const isSold = soldFormOf(state.activePieceBefore) !== null;
  const { identity } = state;
  // `quote` is a new object on each render. Taking the function out lets the callback below depend
  // on it alone and keep its identity.
  const { changeContract: changeContractOf } = quote;
  // The identity of the quotation is bound in, so each change is handed over with the quotation
  // that it was made in.
  const changeContract = useCallback(
    (change: (held: ContractExtras) => ContractExtras) => changeContractOf(identity, change),
    [identity, changeContractOf],
  );

  /** For this piece, and for later ones of the same configuration. */
  const saveHardwareEditor = useCallback(
    (draft: HardwareLine[]) => {
      // The lines before the edit, as shown and as calculated; both the piece and the preferences
      // are worked out against this pair.
      const from = { shown: pieceHardware, calculated: calculatedHardware };
      const saved = editedHardware(draft, { ...from, isSold });
      setHerrajesEditados(saved, hardwareKey);
      // Written as a function of the latest settings, so preferences changed since this render are
      // not overwritten by an older copy. The promise goes back to the editor.
      return updateSettings((latest) => ({
        hardwarePreferences: withEditedHardware(latest.hardwarePreferences, hardwareKey, saved, from),
      }));
    },
    [calculatedHardware, pieceHardware, hardwareKey, isSold, setHerrajesEditados, updateSettings],
  );

  return {
    ...figures,
    ...(lines[state.customLineId ?? ''] ?? NO_LINE),
    state,
    settings,
    changeTerms: quote.changeTerms,
    changeContract,
    setTaxActive: (summaryIvaActivo: boolean) => {
      // The tax switch goes to both `changeTerms` and `setIva`; with one of them left out, the two
      // would hold different answers.
      quote.changeTerms({ summaryIvaActivo });
      quote.setIva(summaryIvaActivo);
    },
    takePriceOfToday: quote.takePriceOfToday,
    setMosquiteroCantidad: quote.setMosquiteroCantidad,
    setPanelFillChargeMethod: quote.setPanelFillChargeMethod,
    pdfDesign,
    setPdfDesign,

    branding,
    /** For the next documents too. A blank text gives way to the app's own. */
    saveBrandingEditor: ({ pdfBrandName, pdfBrandSubtitle }: DocumentBranding) => {
      // Resolved by the function that also gives `branding`, so the settings receive the
      // replacement text itself and not the blank.
      const saved = documentBranding({ pdfNombreEmpresa: pdfBrandName, pdfSubtitulo: pdfBrandSubtitle });
      return updateSettings({ pdfNombreEmpresa: saved.pdfBrandName, pdfSubtitulo: saved.pdfBrandSubtitle });
    },
    saveHardwareEditor,

    /** Whether the quotation can be saved, printed or left for a further piece. Tells the user why not. */
    ensureCustomCalculation: (): boolean => {
      // Looks at the current piece's custom error and at the logical pieces; null means that
      // nothing is missing. The alert makes this a check for presses, not for rendering.
      const problem = missingCalculation(calculation.customError, logicalPieces);
      if (problem !== null) alerts.show(uiText('No se puede continuar'), problem);
      return problem === null;
    },
    // The contract extras are spread after the branding and win where both have the same key.
    buildPdfData: (): PdfData =>
      buildPdfData({ state, settings, rollUp, terms, totals: quoteTotals, extras: { ...branding, ...state.contract } }),
  };
}

/**
 * Derived from the hook, so a value added to the result reaches the other hooks without a second
 * declaration.
 */
export type Summary = ReturnType<typeof useSummary>;
