import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import { usePendingOpenings } from './use-pending-openings';
import type { usePieceActions } from './use-piece-actions';

interface SurveyButtonsProps {
  actions: ReturnType<typeof usePieceActions>;
}

interface PieceButtonsProps extends SurveyButtonsProps {
  /** On the home screen another quotation can begin. */
  onLeave: () => void;
}

/** On to a further piece, a copy of this one, or another quotation. */
export function PieceButtons({ actions, onLeave }: PieceButtonsProps) {
  const { t } = useLocalization();
  return (
    <>
      <Button
        kind="secondary"
        icon="content-copy"
        label={`${t('common.duplicate')} ${t('quote.currentPiece').toLocaleLowerCase()}`}
        onPress={actions.handleDuplicateCurrentPiece}
        testID="duplicate-current-piece"
      />
      <Button kind="secondary" icon="add" label={t('quote.addPiece')} onPress={actions.handleNewPiece} />
      <Button kind="secondary" icon="note-add" label={t('dashboard.newQuote')} onPress={onLeave} />
    </>
  );
}

/** The same for a quotation that is made from the surveyed openings of a project, one after another. */
export function SurveyButtons({ actions }: SurveyButtonsProps) {
  const pendingOpeningsCount = usePendingOpenings();
  if (pendingOpeningsCount === null) return <Notice text={uiText('Consultando aberturas pendientes…')} />;
  if (pendingOpeningsCount === 0) {
    return (
      <Notice
        tone="success"
        text={uiText('No quedan aberturas pendientes. Finaliza la cotización del levantamiento.')}
      />
    );
  }
  return (
    <Button
      kind="secondary"
      icon="add"
      label={uiText('Agregar esta abertura y elegir la siguiente')}
      onPress={actions.handleAddSurveyOpening}
    />
  );
}
