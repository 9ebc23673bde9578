/*
 * Holds the budget being edited next to a copy of its last saved state, and derives the figures
 * and the question on leaving from them. Edits go through setBudget with a function, so they build
 * on the newest state. Unsaved work is handed to useUnfinishedEntry, which can give it back later;
 * a save puts a quotation into the history, renews the saved copy and forgets the unfinished one.
 */
import { useState } from 'react';
import { inPlaceOf, useSaveInHistory } from '@/components/history/use-save-in-history';
import { useApp } from '@/components/providers/app-provider';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { useUnfinishedEntry } from '@/components/ui/use-unfinished-entry';
import { budgetFigures, newBudget, newConcept, type Budget } from '@/lib/documents/budget/budget';
import { generateBudgetPdf, type BudgetPaper } from '@/lib/documents/budget/budget-document';
import { buildBudgetQuotation } from '@/lib/documents/budget/budget-quotation';
import { shareBudget } from '@/lib/documents/budget/budget-share-text';
import { budgetFrom, unfinishedBudget } from '@/lib/documents/budget/unfinished-budget';
import type { BudgetConcept, PdfDesignId } from '@/lib/documents/types';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import type { ContractExtras } from '@/lib/quote/contract';
import { lastSavedOf } from '@/lib/quote/last-saved';
import { sameJson } from '@/lib/records/same-json';

/** The free-form budget while its screen is open, and what its buttons do. Only a save puts it into the history. */
export function useBudget() {
  const { settings } = useApp();
  const [budget, setBudget] = useState(() => newBudget(settings));
  // Starts as the very same object as budget; takeUp below relies on that identity.
  const [saved, setSaved] = useState(budget);
  const [pdfDesign, setPdfDesign] = useState<PdfDesignId>('industrial');
  // Worked out anew on each render, so the figures can't lag behind the budget or the settings.
  const figures = budgetFigures(budget, settings);

  const change = (changes: Partial<Budget>) => setBudget((held) => ({ ...held, ...changes }));
  const changeConcepts = (changed: (concepts: BudgetConcept[]) => BudgetConcept[]) =>
    setBudget((held) => ({ ...held, concepts: changed(held.concepts) }));

  // Compares the contents, so a letter typed and deleted again leaves nothing unsaved.
  const hasUnsaved = () => !sameJson(budget, saved);
  const { projectPhotos } = budget.contract;
  const giveUp = useUnfinishedEntry({
    kept: unfinishedBudget,
    entry: budget,
    // With its photos each typed word would write megabytes.
    storedWith: projectPhotos.length > 0 ? projectPhotos : budget,
    hasUnsaved,
    // Each edit makes a new object, so held === saved is true only while nothing has been touched.
    // An unfinished budget that arrives after the first keystroke is dropped instead of replacing
    // what the user typed.
    takeUp: (unfinished) => setBudget((held) => (held === saved ? budgetFrom(unfinished, settings) : held)),
    isWhole: true,
  });

  const save = useSaveInHistory({
    savedQuotationId: budget.savedQuotationId,
    savedVersion: budget.savedVersion,
    quotationFor: (earlier) => inPlaceOf(earlier, buildBudgetQuotation(budget, settings, clock.now())),
    // The change reaches budget only with the next render. The stored entry therefore merges
    // lastSaved in by hand; otherwise it would lack the link to the saved quotation.
    keepSaved: (lastSaved) => {
      change(lastSaved);
      return unfinishedBudget.store({ ...budget, ...lastSaved });
    },
  });

  // Shows the alert itself, so the callers merely stop on false. The PDF and sharing ask it first;
  // handleSaveBudget does not.
  const hasConcepts = () => {
    if (figures.completeConcepts.length > 0) return true;
    alerts.show(uiText('Sin conceptos'), uiText('Agrega al menos un concepto con descripción y precio.'));
    return false;
  };

  return {
    askToLeave: useLeaveQuestion(hasUnsaved, { onGiveUp: giveUp }),
    budget,
    figures,
    change,
    pdfDesign,
    setPdfDesign,
    setContract: (changed: (contract: ContractExtras) => ContractExtras) =>
      setBudget((held) => ({ ...held, contract: changed(held.contract) })),
    // The clock's milliseconds as text become the id by which removeItem and updateItem find the
    // concept.
    addItem: () => changeConcepts((concepts) => [...concepts, newConcept(String(clock.now().getTime()))]),
    removeItem: (id: string) => changeConcepts((concepts) => concepts.filter((concept) => concept.id !== id)),
    updateItem: (id: string, changes: Partial<BudgetConcept>) =>
      changeConcepts((concepts) =>
        concepts.map((concept) => (concept.id === id ? { ...concept, ...changes } : concept)),
      ),
    handleGeneratePdf: async (paper: BudgetPaper) => {
      if (hasConcepts()) await generateBudgetPdf(paper, budget, settings, pdfDesign);
    },
    handleShare: async () => {
      if (hasConcepts()) await shareBudget(budget, settings);
    },
    handleSaveBudget: () =>
      save((quotation, isUpdate) => {
        // budget is the one from the moment of the press. Words typed while the save ran are not
        // in it, so they still count as unsaved.
        setSaved({ ...budget, ...lastSavedOf(quotation) });
        void unfinishedBudget.forget();
        if (isUpdate) alerts.show(uiText('Actualizada'), uiText('Los cambios de la cotización quedaron guardados.'));
        else alerts.show(uiText('Guardado'), uiText('Presupuesto guardado en el historial.'));
      }),
  };
}
