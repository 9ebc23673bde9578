/*
 * Shows the account screen of a signed-in user: the way back to the desk, who is signed in, and
 * what can be done with the account. The user record decides what appears, since the card for
 * linking Google stands there only while `googleSubject` is empty. Signing out, refreshing and
 * showing errors belong to the parent and arrive as callbacks; the parts below pass them on and
 * hold no state.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon, type IconName } from '@/components/ui/icon';
import { IconTile } from '@/components/ui/icon-tile';
import { PressArea } from '@/components/ui/press-area';
import { SectionCard } from '@/components/ui/section-card';
import { FixedDarkFills } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';
import type { AccountUser } from '@/lib/account/types';
import { uiText } from '@/lib/localization/ui-text';
import { accountLines } from './account-lines';
import { GoogleAccountButton } from './google-account-button';

interface SignedInAccountProps {
  user: AccountUser;
  /**
   * The parent must set `signingOut` while this runs, because the rows take their disabled state
   * from that flag and not from the promise.
   */
  onSignOut: () => Promise<void>;
  signingOut: boolean;
  /**
   * Runs after Google has been linked. The card for linking goes away once the parent passes a
   * user with a `googleSubject`.
   */
  refresh: () => Promise<void>;
  onError: (message: string) => void;
}

export function SignedInAccount({ user, onSignOut, signingOut, refresh, onError }: SignedInAccountProps) {
  // `dismissTo` goes back to the desk already in the stack instead of laying a second one over it,
  // while the privacy and deletion pages are pushed, so the back button returns here. During a
  // sign-out both it and the deletion are disabled; the privacy page can still be opened.
  const router = useRouter();
  return (
    <>
      <SectionCard
        title="Tu Cuenta TOLVARINESCA está lista"
        description="Cuando termines, vuelve al escritorio para cotizar."
      >
        <Button kind="success" icon="dashboard" label="Ir al escritorio" onPress={() => router.dismissTo('/')} />
      </SectionCard>
      <AccountCard user={user} />
      {user.googleSubject ? null : <LinkCard refresh={refresh} onError={onError} />}
      <View>
        <ActionRow
          icon="logout"
          label={uiText('Cerrar sesión de esta cuenta')}
          disabled={signingOut}
          onPress={onSignOut}
        />
        <ActionRow icon="privacy-tip" label={uiText('Aviso de privacidad')} onPress={() => router.push('/privacy')} />
        <ActionRow
          danger
          icon="delete-forever"
          label="Eliminar Cuenta TOLVARINESCA"
          disabled={signingOut}
          onPress={() => router.push('/delete-account')}
        />
      </View>
    </>
  );
}

function AccountCard({ user }: { user: AccountUser }) {
  // The fallbacks are already applied, so no line is blank: a user without a name or email still
  // gets the initial C.
  const { initial, name, email, method } = accountLines(user);
  return (
    <View className="flex-row items-center gap-4 rounded-2xl border border-border bg-surface p-4">
      <View
        className="h-16 w-16 items-center justify-center rounded-2xl"
        style={{ backgroundColor: FixedDarkFills.primary }}
      >
        <AppText tone="primary" className="font-extrabold" style={{ fontSize: 28, lineHeight: 34 }}>
          {initial}
        </AppText>
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look="heading">{name}</AppText>
        <AppText look="label" tone="muted" className="font-normal">
          {email}
        </AppText>
        <AppText look="eyebrow" tone="primary">
          {method}
        </AppText>
      </View>
    </View>
  );
}

/**
 * Uses the mode `link`, which adds the identity to this account, where `sign-in` would open a
 * session. Failures go up through `onError`, as the button doesn't display them.
 */
function LinkCard({ refresh, onError }: Pick<SignedInAccountProps, 'refresh' | 'onError'>) {
  return (
    <SectionCard>
      <IconTile icon="link" />
      <AppText look="heading" role="heading">
        Termina de vincular Google
      </AppText>
      <AppText tone="muted">
        Tu cuenta seguirá siendo la misma, con todo lo que ya contiene. Sólo añadiremos el acceso seguro con Google.
      </AppText>
      <GoogleAccountButton mode="link" label="Vincular mi Cuenta Google" onComplete={refresh} onError={onError} />
    </SectionCard>
  );
}

interface ActionRowProps {
  icon: IconName;
  label: string;
  /**
   * The result is of type unknown so that both a plain navigation and the asynchronous sign-out
   * fit.
   */
  onPress: () => unknown;
  disabled?: boolean;
  danger?: boolean;
}

function ActionRow({ icon, label, onPress, disabled = false, danger = false }: ActionRowProps) {
  const tone = danger ? 'error' : 'muted';
  // The tone is also the key in the palette: the icon needs the colour value itself, while the
  // text takes the name of the tone. Both must therefore know `error` and `muted`.
  const color = useColors()[tone];
  return (
    <PressArea
      onPress={onPress}
      disabled={disabled}
      className={`min-h-14 flex-row items-center gap-3 px-2 ${disabled ? 'opacity-50' : ''}`}
    >
      <Icon name={icon} color={color} />
      <AppText tone={tone} className="flex-1 font-semibold">
        {label}
      </AppText>
    </PressArea>
  );
}
