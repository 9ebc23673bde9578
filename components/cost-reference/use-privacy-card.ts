/*
 * Holds what the settings card and its notice share: the open notice, the picked state, the
 * consent and whether a decision is under way. Joining, changing the state and withdrawing all run
 * through `choose`, which passes the decision to the participation hook and reports the outcome in
 * an alert. Withdrawing asks for agreement first.
 */
import { useState } from 'react';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { messageOf } from '@/lib/localization/error-text';
import { alerts } from '@/lib/platform/alert';
import { useCostReferenceParticipation } from './use-cost-reference-participation';

const DONE = {
  accepted: {
    title: 'Participación activada',
    message:
      'Tu aportación voluntaria se tratará de forma agregada. ERP seguirá funcionando igual si cambias esta decisión después.',
  },
  withdrawn: {
    title: 'Participación desactivada',
    message:
      'No se enviarán nuevas aportaciones. Las estadísticas ya agregadas no se alteran ni permiten recuperar datos individuales.',
  },
};

/** The workshop's decision, and what the card on the settings screen changes of it. */
export function usePrivacyCard() {
  const askFirst = useAskFirst();
  const { loading, participation, status, decide } = useCostReferenceParticipation();
  const [noticeOpen, setNoticeOpen] = useState(false);
  const [stateCode, setStateCode] = useState<string | null>(null);
  const [consented, setConsented] = useState(false);
  const [busy, setBusy] = useState(false);
  // Set while rendering, so React renders again at once with the stored state instead of showing
  // an empty selector first. It fills only an empty choice: a state the user has picked isn't
  // overwritten when `status` changes later.
  if (stateCode === null && status?.stateCode) setStateCode(status.stateCode);

  // A rejected decision is caught and shown here, so callers can leave the promise unawaited.
  async function choose(wanted: 'accepted' | 'withdrawn') {
    setBusy(true);
    try {
      await decide(wanted, stateCode);
      // Stands after the `await`: if the decision is rejected, the notice stays open with its
      // picks and the user can try again.
      setNoticeOpen(false);
      alerts.show(DONE[wanted].title, DONE[wanted].message);
    } catch (failure) {
      alerts.show('No se pudo actualizar', messageOf(failure, 'Inténtalo de nuevo.'));
    } finally {
      setBusy(false);
    }
  }

  const askToWithdraw = () =>
    askFirst({
      title: 'Desactivar participación',
      message:
        'Dejarán de enviarse aportaciones nuevas. Las estadísticas ya agregadas no conservan ni revelan tu configuración individual.',
      button: 'Desactivar',
      onAgree: () => void choose('withdrawn'),
    });

  return {
    loading,
    participation,
    takesPart: participation === 'accepted',
    busy,
    askToWithdraw,
    noticeOpen,
    setNoticeOpen,
    stateCode,
    setStateCode,
    consented,
    setConsented,
    accept: () => choose('accepted'),
  };
}

export type PrivacyCard = ReturnType<typeof usePrivacyCard>;
