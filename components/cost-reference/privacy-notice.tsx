/*
 * Fills the notice dialog with the settings card's choices: a state selector, a consent row for
 * those not yet taking part, and the buttons to accept or close. It keeps no state of its own;
 * picks go to the setters of `card` and come back through it, where they decide whether the accept
 * button is enabled.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ConsentRow } from '@/components/ui/consent-row';
import { IconButton } from '@/components/ui/icon-button';
import { CONSENT } from './consent';
import { NoticeDialog } from './notice-dialog';
import { StateSelector } from './state-selector';
import type { PrivacyCard } from './use-privacy-card';

/** The notice as the settings open it: to join, or to change the state. */
export function PrivacyNotice({ card }: { card: PrivacyCard }) {
  const { t } = useLocalization();
  const { takesPart, busy, stateCode, consented, accept } = card;
  // Closing hides the dialog and resets nothing: the picked state and the consent stay in the
  // card's hook for the next opening.
  const close = () => card.setNoticeOpen(false);
  // A state is needed in both cases, consent only for joining. Someone new who has picked a state
  // but not consented can't accept; someone already taking part can. `busy` holds back a second
  // decision while one is under way.
  const mayAccept = stateCode !== null && (takesPart || consented) && !busy;
  return (
    <NoticeDialog
      visible={card.noticeOpen}
      animation="slide"
      eyebrow="AVISO DE PRIVACIDAD"
      onClose={close}
      closeButton={<IconButton icon="close" label={t('common.close')} onPress={close} />}
      actions={
        <>
          <Button
            icon="check-circle"
            label={takesPart ? 'Actualizar estado de referencia' : 'Participar voluntariamente'}
            disabled={!mayAccept}
            onPress={accept}
          />
          <Button kind="secondary" label={t('common.close')} disabled={busy} onPress={close} />
        </>
      }
    >
      <AppText look="heading" role="heading">
        Estado de referencia
      </AppText>
      <StateSelector value={stateCode} onChange={card.setStateCode} />
      {takesPart ? null : <ConsentRow text={CONSENT} consented={consented} onChange={card.setConsented} />}
    </NoticeDialog>
  );
}
