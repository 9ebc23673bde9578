/*
 * Shows the saved quotations with the actions on each one. Separate hooks hold the list, the
 * change of status, the pieces and the documents, and this screen gathers their callbacks into one
 * object for the list. The list only calls them; the dialogs beside it then read the state of the
 * same hooks.
 */
import { PiecePicker } from '@/components/history/piece-picker';
import { QuotationList } from '@/components/history/quotation-list';
import { StatusModal } from '@/components/history/status-modal';
import { usePieceManager } from '@/components/history/use-piece-manager';
import { useQuotationActions } from '@/components/history/use-quotation-actions';
import { useQuotationList } from '@/components/history/use-quotation-list';
import { useSavedDocuments } from '@/components/history/use-saved-documents';
import { useStatusChange } from '@/components/history/use-status-change';
import { useLocalization } from '@/components/providers/localization-provider';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';

export default function HistoryScreen() {
  const { t } = useLocalization();
  const list = useQuotationList();
  const status = useStatusChange();
  const pieces = usePieceManager();
  const documents = useSavedDocuments();
  // Gets the list's expand, so the list hook has to be called before this one.
  const { duplicateQuotation, confirmDeleteQuotation } = useQuotationActions(list.expand);
  const actions = {
    openPieceManager: pieces.openPieceManager,
    duplicateQuotation,
    openStatusModal: status.openStatusModal,
    shareHistoryQuotation: documents.shareHistoryQuotation,
    confirmDeleteQuotation,
  };
  // The piece picker exists only while a quotation is chosen, so its own state starts afresh each
  // time. The status modal stays mounted and goes by the state it is given.
  return (
    <ScreenContainer>
      <ScreenHeader title={t('history.title')} />
      <QuotationList list={list} actions={actions} documents={documents} />
      <StatusModal change={status} />
      {pieces.pieceQuotation ? <PiecePicker quotation={pieces.pieceQuotation} manager={pieces} /> : null}
    </ScreenContainer>
  );
}
