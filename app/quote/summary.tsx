import { DepositCard } from '@/components/documents/contract/deposit-card';
import { PhotosCard } from '@/components/documents/contract/photos-card';
import { PdfDesignSelector } from '@/components/documents/pdf-design-selector';
import { useLocalization } from '@/components/providers/localization-provider';
import { useLeaveDialog } from '@/components/quote/leave-dialog';
import { ClientSection } from '@/components/summary/client-section';
import { CostsSection } from '@/components/summary/costs-section';
import { DocumentButtons } from '@/components/summary/document-buttons';
import { LivePiece } from '@/components/summary/live-piece';
import { PieceButtons, SurveyButtons } from '@/components/summary/piece-buttons';
import { ProductSection } from '@/components/summary/product-section';
import { SavedPiecesSection } from '@/components/summary/saved-pieces-section';
import { useDocuments } from '@/components/summary/use-documents';
import { usePieceActions } from '@/components/summary/use-piece-actions';
import { useSave } from '@/components/summary/use-save';
import { useSummary } from '@/components/summary/use-summary';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';
import { useBackButton } from '@/components/ui/use-back-button';
import { uiText } from '@/lib/localization/ui-text';

export default function SummaryScreen() {
  const { t } = useLocalization();
  const summary = useSummary();
  const documents = useDocuments(summary);
  const handleSave = useSave(summary);
  const actions = usePieceActions(summary);
  const handleSafeExit = useLeaveDialog(() => void handleSave(true));
  useBackButton(() => {
    handleSafeExit();
    return true;
  });

  const { state, calculation, currentPieceData } = summary;
  const surveyOpeningQuote = Boolean(state.projectId && state.openingId && state.openingReference);
  return (
    <ScrollPage title={t('quote.summary')} pinned={<LivePiece />}>
      {calculation.customError ? (
        <Notice tone="error" title={uiText('Línea Personalizada incompleta')} text={uiText(calculation.customError)} />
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
      <ClientSection client={state.cliente} />
      <ProductSection state={state} line={summary} customBundle={calculation.customBundle} />
      <CostsSection {...summary} />
      <DepositCard contract={summary.contract} onChange={summary.setContract} />
      <PhotosCard contract={summary.contract} onChange={summary.setContract} />
      <PdfDesignSelector value={summary.pdfDesign} onChange={summary.setPdfDesign} />
      <DocumentButtons documents={documents} onSave={() => handleSave(false)} ofSurvey={surveyOpeningQuote} />
      {surveyOpeningQuote ? <SurveyButtons actions={actions} /> : <PieceButtons actions={actions} />}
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
