/*
 * Asks a workshop for a yes or no on sharing its prices, in a dialog that lies over the app.
 * `Gate` gathers the settings and the participation state into one condition, and the dialog shows
 * while it holds. The dialog keeps the chosen state and the ticked consent to itself and hands the
 * answer to `decide`. A yes leaves the dialog up until the participation state no longer asks for
 * a decision, while a no hides it at once through `refused`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CONSENT } from '@/components/cost-reference/consent';
import { NoticeDialog } from '@/components/cost-reference/notice-dialog';
import { StateSelector } from '@/components/cost-reference/state-selector';
import {
  useCostReferenceParticipation,
  type CostReferenceParticipationValue,
} from '@/components/cost-reference/use-cost-reference-participation';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ConsentRow } from '@/components/ui/consent-row';
import { hasServer } from '@/lib/account/server-address';
import { isCostReferenceRegion } from '@/lib/cost-reference/notice';
import { messageOf } from '@/lib/localization/error-text';

/** Asks a workshop in Mexico, once for each version of the notice, whether it shares what it pays for materials. */
export function CostReferenceConsentGate() {
  // The check stands outside `Gate` so that the participation hook doesn't run at all without a
  // server.
  return hasServer() ? <Gate /> : null;
}

function Gate() {
  const { settings, isLoading } = useApp();
  const participation = useCostReferenceParticipation();
  // Kept in memory alone, so a refusal that couldn't be stored holds until this component is
  // mounted anew.
  const [refused, setRefused] = useState(false);
  // Settings count once they are loaded: before that the region could be judged on values that
  // aren't the workshop's own.
  const due =
    !refused &&
    !isLoading &&
    isCostReferenceRegion(settings.regionalConfig) &&
    participation.available &&
    participation.needsDecision;
  return due ? <ConsentDialog {...participation} onRefuse={() => setRefused(true)} /> : null;
}

/** Only an answer closes it. */
const stays = () => undefined;

interface ConsentDialogProps extends Pick<CostReferenceParticipationValue, 'decide' | 'deciding'> {
  onRefuse: () => void;
}

function ConsentDialog({ decide, deciding, onRefuse }: ConsentDialogProps) {
  const [stateCode, setStateCode] = useState<string | null>(null);
  const [consented, setConsented] = useState(false);
  const [error, setError] = useState('');

  // Doesn't close anything itself: after a success the dialog goes when `due` turns false. After a
  // failure the state and the consent stay as chosen, so the same button tries again.
  async function accept() {
    setError('');
    try {
      // The button is disabled while `stateCode` is null or the consent is unticked, so an
      // acceptance carries a state.
      await decide('accepted', stateCode);
    } catch (failure) {
      setError(messageOf(failure, 'No se pudo guardar tu elección. Inténtalo de nuevo.'));
    }
  }

  /** Closes the notice even where a full phone can't keep the answer: the next start then asks again. */
  async function refuse() {
    // Comes before the wait, so a slow or failed save can't hold the user here. By then there is
    // no dialog left to show an error in, which is why the failure is dropped.
    onRefuse();
    await decide('declined', null).catch(() => undefined);
  }

  return (
    <NoticeDialog
      visible
      animation="fade"
      eyebrow="PARTICIPACIÓN VOLUNTARIA"
      onClose={stays}
      failure={error}
      actions={
        <>
          <Button
            icon="check-circle"
            label="Participar voluntariamente"
            disabled={stateCode === null || !consented}
            onPress={accept}
          />
          <Button kind="secondary" label="Continuar sin participar" disabled={deciding} onPress={refuse} />
        </>
      }
    >
      <View className="gap-1">
        <AppText look="heading" role="heading">
          Estado de referencia
        </AppText>
        <AppText look="caption" tone="muted">
          Sólo se usa para formar estadísticas agregadas por estado y nacionales.
        </AppText>
      </View>
      <StateSelector value={stateCode} onChange={setStateCode} />
      <ConsentRow text={CONSENT} consented={consented} onChange={setConsented} />
    </NoticeDialog>
  );
}
