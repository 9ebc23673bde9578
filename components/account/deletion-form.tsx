/*
 * Lays out the deletion request without keeping any state of its own. What the user ticks and
 * types goes out through `change` and comes back in `draft`, from which `canSubmit` is worked out.
 * When the status asks for a recent Google sign-in, a further card appears and the last button
 * stays disabled until a newly read status no longer asks for it. Completing that sign-in runs
 * `identified`, which refreshes the account and then reads the status again; the last button runs
 * `request`.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ConsentRow } from '@/components/ui/consent-row';
import { TextField } from '@/components/ui/field';
import { DELETION_CONFIRMATION_PHRASE } from '@/lib/account/deletion-draft';
import type { AccountUser } from '@/lib/account/types';
import { accountLines } from './account-lines';
import { AccountNotice } from './account-notice';
import { GoogleAccountButton } from './google-account-button';
import type { AccountDeletion } from './use-account-deletion';

/** Asks for the deletion of the whole account: what it does, what it doesn't, and two confirmations. */
export function DeletionForm({ deletion, user }: { deletion: AccountDeletion; user: AccountUser }) {
  // Until an answer has been read, `status` is an empty object, so any of its fields may be
  // undefined here.
  const { status, draft, change, canSubmit, request, identified } = deletion;
  // These are display texts with fallbacks, not the raw record: an account without a name still
  // shows a line in the warning.
  const { name, email } = accountLines(user);
  // Only an explicit true counts, so a missing field asks for nothing. It blocks the button
  // independently of the draft: with the box ticked and the phrase right, `canSubmit` is true, but
  // the button is still disabled while this holds.
  const mustIdentify = status.requiresRecentGoogleReauthentication === true;
  return (
    <>
      <AccountNotice
        danger
        icon="warning"
        title="Vas a eliminar tu Cuenta TOLVARINESCA completa"
        text="Perderás el acceso ligado a esta cuenta en esta app, en la app de cotización independiente del mismo fabricante y en los demás productos vinculados."
      >
        {/* Google's page may have ended in another account than the one that was open before. */}
        <View className="gap-0.5">
          <AppText look="heading">{name}</AppText>
          <AppText look="label">{email}</AppText>
        </View>
      </AccountNotice>
      <AccountNotice
        title="Lo que esta acción no hace"
        text="No borra las cotizaciones, fotografías, PDF ni configuraciones que sólo están guardadas en este teléfono."
      />
      {mustIdentify ? (
        <AccountNotice
          icon="verified-user"
          title="Confirma nuevamente tu identidad"
          text="Por seguridad, confirma ahora con la misma Cuenta Google. Una sesión que dejaste abierta no basta para solicitar una eliminación que afectará productos vinculados."
        >
          <GoogleAccountButton
            mode="sign-in"
            label="Confirmar con Google"
            onComplete={identified}
            onError={(error) => change({ error })}
          />
        </AccountNotice>
      ) : null}
      <ConsentRow
        text="Entiendo que esta solicitud afecta todos los productos vinculados a mi Cuenta TOLVARINESCA."
        consented={draft.understood}
        onChange={(understood) => change({ understood })}
      />
      <TextField
        label={`Para continuar, escribe: ${DELETION_CONFIRMATION_PHRASE}`}
        aria-label="Frase de confirmación para eliminar Cuenta TOLVARINESCA"
        placeholder={DELETION_CONFIRMATION_PHRASE}
        autoCapitalize="characters"
        autoCorrect={false}
        value={draft.phrase}
        onChangeText={(phrase) => change({ phrase })}
      />
      <Button
        kind="danger"
        icon="delete-forever"
        label="Solicitar eliminación global"
        disabled={!canSubmit || mustIdentify}
        onPress={request}
      />
    </>
  );
}
