/*
 * Shows a dialog that offers to sign in with Google and can be declined. `isGoogleNoticeDue`
 * decides whether the notice is wanted, while the path and the sign-in state decide whether it may
 * be drawn at the moment. Declining, signing in and going on to the account page all pass through
 * `close`, which hides the dialog and records the notice.
 */
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { GateDialog } from '@/components/account/gate-dialog';
import { GoogleAccountButton } from '@/components/account/google-account-button';
import { useUndisturbedPath } from '@/components/account/use-undisturbed-path';
import { useAuth } from '@/components/providers/use-auth';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { FixedDarkColors, FixedDarkFills } from '@/components/ui/theme';
import { isGooglePlayDistribution } from '@/lib/account/distribution';
import { isGoogleNoticeDue, rememberGoogleNotice } from '@/lib/account/google-notice';
import { hasServer } from '@/lib/account/server-address';

/** Invites a user who is not signed in to do so with Google, once for each version of the notice. */
export function AccountMigrationGate() {
  // The hooks sit in a component of their own because they can't be called conditionally: without
  // a server, neither the sign-in state nor the notice is asked for.
  return hasServer() ? <Invitation /> : null;
}

function Invitation() {
  const router = useRouter();
  const { loading, isAuthenticated, refresh } = useAuth();
  const undisturbed = useUndisturbedPath();
  // True says that the notice is due, not that it is on screen: for a signed-in user it can be
  // true while nothing is drawn.
  const [invitationVisible, setInvitationVisible] = useState(false);
  const [error, setError] = useState('');

  // Runs again whenever `undisturbed` changes, so the question is put anew on leaving such a path.
  // The answer comes later: if the path has changed or the gate is gone by then, `overtaken` drops
  // it.
  useEffect(() => {
    if (undisturbed) return undefined;
    let overtaken = false;
    void isGoogleNoticeDue().then((due) => {
      if (due && !overtaken) setInvitationVisible(true);
    });
    // `void` makes the cleanup return undefined instead of the assigned `true`.
    return () => void (overtaken = true);
  }, [undisturbed]);

  // Hides the dialog first, so it doesn't linger while the notice is recorded. The promise
  // returned is that of the recording.
  const close = () => {
    setInvitationVisible(false);
    return rememberGoogleNotice();
  };
  // Reads the sign-in state again before closing. If `refresh` rejects, `close` is not reached,
  // and the notice isn't recorded.
  const signedIn = async () => {
    await refresh();
    await close();
  };
  // Doesn't wait for the recording: the dialog is told to hide, and the account page opens right
  // away.
  const showAccount = () => {
    void close();
    router.push('/account');
  };

  // Must stay below the hooks, which React needs in the same order at every render.
  // `invitationVisible` survives a null here, so a due notice appears once the path allows it and
  // loading ends with nobody signed in.
  if (undisturbed || loading || isAuthenticated) return null;
  return (
    <GateDialog
      visible={invitationVisible}
      icon="verified-user"
      eyebrow="CUENTA TOLVARINESCA"
      title="Conserva una sola identidad con tu cuenta"
      onClose={() => void close()}
    >
      <AppText tone="muted">
        Si quieres, vincula tu cuenta de Google.{' '}
        {isGooglePlayDistribution()
          ? 'Tus cotizaciones y configuraciones permanecen en este dispositivo.'
          : 'Los datos de trabajo van por separado: esta app guarda los suyos en el dispositivo y la edición web sólo sincroniza entre dispositivos web.'}
      </AppText>
      <View className="flex-row gap-3 rounded-2xl p-3" style={{ backgroundColor: FixedDarkFills.success }}>
        <Icon name="lock" size={20} color={FixedDarkColors.success} />
        <AppText look="caption" className="flex-1">
          No compartimos tu contraseña y no cambia tus cotizaciones ni configuraciones.
        </AppText>
      </View>
      <GoogleAccountButton mode="sign-in" label="Continuar con Google" onComplete={signedIn} onError={setError} />
      {error ? (
        <AppText tone="error" role="alert" className="text-center">
          {error}
        </AppText>
      ) : null}
      <Button kind="secondary" label="Ahora no; continuar sin vincular" onPress={close} />
      <PressArea onPress={showAccount} className="min-h-12 items-center justify-center">
        <AppText look="label" tone="primary" className="underline">
          Ver los detalles de la cuenta
        </AppText>
      </PressArea>
    </GateDialog>
  );
}
