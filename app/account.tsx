/*
 * Shows the account of whoever is signed in, or else a card for signing in with Google. The screen
 * holds the account, the error text and the sign-out flag, and AccountView chooses what to draw
 * from them. Errors travel up from the buttons through onError and appear below the view,
 * whichever one is shown.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { GoogleAccountButton } from '@/components/account/google-account-button';
import { SignedInAccount } from '@/components/account/signed-in-account';
import { useAuth, type Auth } from '@/components/providers/use-auth';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { DarkPage } from '@/components/ui/dark-page';
import { IconTile } from '@/components/ui/icon-tile';
import { LoadingState } from '@/components/ui/loading-state';
import { hasServer } from '@/lib/account/server-address';
import { uiText } from '@/lib/localization/ui-text';

export default function AccountScreen() {
  useTextsFollowLanguage();
  const account = useAuth();
  // An empty string stands for no error, so passing one to onError takes the alert away.
  const [error, setError] = useState('');
  const [signingOut, setSigningOut] = useState(false);
  const handleSignOut = async () => {
    setSigningOut(true);
    await account.logout();
    // This waits for the logout to end: a refresh started beside it could still find the session
    // and bring the user back.
    await account.refresh();
    setSigningOut(false);
  };
  return (
    <DarkPage eyebrow={uiText('CUENTA')} title={uiText('Tu cuenta TOLVARINESCA')}>
      <AccountView account={account} onSignOut={handleSignOut} signingOut={signingOut} onError={setError} />
      {error ? (
        <AppText tone="error" role="alert" className="text-center">
          {error}
        </AppText>
      ) : null}
    </DarkPage>
  );
}

interface AccountViewProps {
  account: Auth;
  onSignOut: () => Promise<void>;
  signingOut: boolean;
  onError: (message: string) => void;
}

function AccountView({ account, ...actions }: AccountViewProps) {
  const { user, loading, refresh } = account;
  // Asked before the user, because a missing user means signed out only once loading is over.
  if (loading) return <LoadingState text={uiText('Consultando cuenta…')} />;
  if (user) return <SignedInAccount user={user} refresh={refresh} {...actions} />;
  // Without a server the card stays but explains why there is no button, since the button would
  // have nothing to sign in to.
  return (
    <View className="items-center gap-4 rounded-2xl border border-border bg-surface p-6">
      <IconTile icon="account-circle" />
      <AppText look="title" role="heading" className="text-center">
        Crea o vincula tu Cuenta TOLVARINESCA
      </AppText>
      <AppText tone="muted" className="text-center">
        {hasServer()
          ? 'Entra con Google y tu cuenta te reconocerá en cada dispositivo.'
          : 'Esta versión de la app no tiene un servidor de cuentas: aquí no puedes iniciar sesión.'}
      </AppText>
      {hasServer() ? (
        <View className="w-full">
          <GoogleAccountButton mode="sign-in" onComplete={refresh} onError={actions.onError} />
        </View>
      ) : null}
    </View>
  );
}
