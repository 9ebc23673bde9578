/*
 * Sums up the quote on one page, from the client and the cuts to the costs, terms and documents.
 * useSummary supplies the figures and most change handlers, and its one result is passed to the
 * hooks for documents, saving, piece actions and unfinished work, so all of them act on the same
 * quote. Saving yields isSaved, which the unfinished-work hook and the leave dialog both need. The
 * home button, the back button and, outside a survey, the piece buttons share that dialog's exit.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { DepositCard } from '@/components/documents/contract/deposit-card';
import { PhotosCard } from '@/components/documents/contract/photos-card';
import { PdfDesignSelector } from '@/components/documents/pdf-design-selector';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useLeaveDialog } from '@/components/quote/leave-dialog';
import { BarOptimizationSection } from '@/components/summary/bar-optimization-section';
import { BrandingSection } from '@/components/summary/branding-section';
import { ClientSection } from '@/components/summary/client-section';
import { ConceptsSection } from '@/components/summary/concepts-section';
import { CostsSection } from '@/components/summary/costs-section';
import { CutsSection } from '@/components/summary/cuts-section';
import { DiscountSection } from '@/components/summary/discount-section';
import { DocumentButtons } from '@/components/summary/document-buttons';
import { HardwareSection } from '@/components/summary/hardware-section';
import { LivePiece } from '@/components/summary/live-piece';
import { MosquitoNetSection } from '@/components/summary/mosquito-net-section';
import { NotesSection } from '@/components/summary/notes-section';
import { OtherExpensesSection } from '@/components/summary/other-expenses-section';
import { PieceButtons, SurveyButtons } from '@/components/summary/piece-buttons';
import { ProductSection } from '@/components/summary/product-section';
import { SavedPiecesSection } from '@/components/summary/saved-pieces-section';
import { useDocuments } from '@/components/summary/use-documents';
import { usePieceActions } from '@/components/summary/use-piece-actions';
import { useSave } from '@/components/summary/use-save';
import { useSummary } from '@/components/summary/use-summary';
import { useUnfinished } from '@/components/summary/use-unfinished';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';
import { useBackButton } from '@/components/ui/use-back-button';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { uiText } from '@/lib/localization/ui-text';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';
import { hasPiece } from '@/lib/quote/pieces';
import { customErrorText } from '@/lib/summary/missing-calculation';

/**
 * Without a piece in front, as after its page was loaded again, there is nothing to sum up: the address leads home. The
 * browser's back button can lead here when that piece has joined the others.
 */
export default function SummaryScreen() {
  // The screen itself calls just these two hooks. The hooks that need a piece sit in Summary,
  // which is not mounted without one, since hooks must not be called conditionally within one
  // component.
  const { state } = useQuote();
  // useState keeps the answer of the first render. If the piece in front later leaves the state
  // while this page is still mounted, the page does not switch to WayHome and pull the user home
  // in the middle of an action.
  const [isOpen] = useState(hasPiece(state));
  return isOpen ? <Summary /> : <WayHome />;
}

/**
 * Renders nothing and leaves for the home address once mounted. The navigation stands in an effect
 * because rendering must stay free of side effects.
 */
function WayHome() {
  const router = useRouter();
  useEffect(() => router.dismissTo('/'), [router]);
  return null;
}

function Summary() {
  const router = useRouter();
  const { t } = useLocalization();
  // This comes before the hooks below because each of them takes its result. A second call of
  // useSummary for one of them would give it a separate instance of whatever state the hook holds.
  const summary = useSummary();
  const documents = useDocuments(summary);
  // handleSave serves two callers: the leave dialog passes true and the document buttons pass
  // false. Keep the two values apart when changing either call.
  const { handleSave, isSaved } = useSave(summary);
  const actions = usePieceActions(summary);
  useUnfinished(summary, isSaved);
  // `void` drops the promise of the save, so the dialog's callback returns nothing and the dialog
  // cannot wait for the result through it.
  const handleSafeExit = useLeaveDialog({ save: () => void handleSave(true), isSaved });
  // The callback returns true at every press, whatever the user then picks in the dialog. In React
  // Native's BackHandler, true means that the press is handled and the default step back must not
  // follow.
  useBackButton(() => {
    handleSafeExit();
    return true;
  });

  // A customBundle in the calculation changes three sections: the product section receives it, the
  // hardware comes from customHardware without a save handler, and the mosquito net section is
  // left out. A customError adds its notice at the top but hides none of the sections.
  const { state, calculation, currentPieceData, displayedPiece, terms, changeTerms } = summary;
  // The cuts section gets this clamped number of equal pieces, not the raw `cantidad` of the
  // state.
  const units = clampEqualPieces(state.cantidad);
  // All three values must be filled: with a projectId and an openingId but a null openingReference
  // this is false. When true, the survey buttons replace the piece buttons and the document
  // buttons are told of it through `ofSurvey`.
  const surveyOpeningQuote = Boolean(state.projectId && state.openingId && state.openingReference);
  return (
    <ScrollPage
      title={t('quote.summary')}
      pinned={<LivePiece total={summary.quoteTotals.total} />}
      floatingButton={state.openingReference !== null}
    >
      {calculation.customError ? (
        <Notice
          tone="error"
          title={uiText('Línea Personalizada incompleta')}
          text={customErrorText(calculation.customError)}
        />
      ) : null}
      {state.savedPieces.length > 0 ? (
        <SavedPiecesSection
          savedPieces={state.savedPieces}
          piecePositionById={summary.piecePositionById}
          linePriceById={summary.linePriceById}
          current={{
            id: currentPieceData.pieza.id,
            position: summary.currentPiecePosition,
            edited: state.activePieceId !== null,
          }}
          onEdit={actions.handleEditSavedPiece}
          onDuplicate={actions.handleDuplicateSavedPiece}
          onDelete={actions.handleDeleteSavedPiece}
        />
      ) : null}
      <ClientSection
        client={state.cliente}
        onEdit={() => router.push({ pathname: QUOTE_ROUTES.client, params: { fromSummary: 'true' } })}
      />
      <ProductSection state={state} line={summary} customBundle={calculation.customBundle} />
      <CutsSection cuts={calculation.cortes} units={units} />
      <BarOptimizationSection
        rows={summary.optimizationRows}
        barCount={calculation.optimizer.totalBarras}
        accessoryBars={summary.accessoryBars}
      />
      <HardwareSection
        hardware={calculation.customBundle ? calculation.customHardware : summary.pieceHardware}
        totalCost={displayedPiece.costoHerrajes}
        onSave={calculation.customBundle ? undefined : summary.saveHardwareEditor}
      />
      {calculation.customBundle ? null : (
        <MosquitoNetSection
          count={state.mosquiteroCantidad}
          net={calculation.mosq}
          cost={displayedPiece.costoMosquitero}
          onChange={summary.setMosquiteroCantidad}
        />
      )}
      <CostsSection {...summary} />
      <BrandingSection branding={summary.branding} onSave={summary.saveBrandingEditor} />
      <OtherExpensesSection terms={terms} totalArea={summary.totalAreaM2} onChange={changeTerms} />
      <DepositCard contract={state.contract} onChange={summary.changeContract} />
      <PhotosCard contract={state.contract} onChange={summary.changeContract} />
      <ConceptsSection
        rows={terms.conceptRows}
        subtotal={summary.quoteTotals.additionalConceptsTotal}
        onChange={changeTerms}
      />
      <DiscountSection terms={terms} onChange={changeTerms} />
      <NotesSection notes={terms.clientNotes} onChange={changeTerms} />
      <PdfDesignSelector value={summary.pdfDesign} onChange={summary.setPdfDesign} />
      <DocumentButtons documents={documents} onSave={() => handleSave(false)} ofSurvey={surveyOpeningQuote} />
      {surveyOpeningQuote ? (
        <SurveyButtons actions={actions} />
      ) : (
        <PieceButtons actions={actions} onLeave={handleSafeExit} />
      )}
      <Button
        kind="secondary"
        icon="home"
        label={t('common.home')}
        onPress={handleSafeExit}
        testID="safe-exit-dashboard"
      />
    </ScrollPage>
  );
}
