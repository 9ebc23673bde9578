/*
 * Takes a signed-in user through asking for the deletion of the account, or shows the request that
 * already exists. One hook holds the user, the status, the draft and the actions, and DeletionView
 * picks a single view from them. Two kinds of failure appear below that view, apart from each
 * other: a status that could not be read, which offers a retry, and an error of the draft.
 */
import { AccountNotice } from '@/components/account/account-notice';
import { DeletionForm } from '@/components/account/deletion-form';
import { useAccountDeletion, type AccountDeletion } from '@/components/account/use-account-deletion';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { DarkPage } from '@/components/ui/dark-page';
import { LoadingState } from '@/components/ui/loading-state';
import { uiText } from '@/lib/localization/ui-text';

export default function DeleteAccountScreen() {
  useTextsFollowLanguage();
  const deletion = useAccountDeletion();
  const { error } = deletion.draft;
  return (
    <DarkPage eyebrow="CUENTA TOLVARINESCA" title={uiText('Eliminar cuenta')}>
      <DeletionView deletion={deletion} />
      {deletion.statusFailed ? (
        <>
          <AppText tone="error" role="alert" className="text-center">
            No se pudo consultar si ya hay una solicitud.
          </AppText>
          <Button kind="secondary" icon="refresh" label="Reintentar" onPress={deletion.readStatusAgain} />
        </>
      ) : null}
      {error ? (
        <AppText tone="error" role="alert" className="text-center">
          {error}
        </AppText>
      ) : null}
    </DarkPage>
  );
}

function DeletionView({ deletion }: { deletion: AccountDeletion }) {
  const { request } = deletion.status;
  // The order of these checks matters: a missing user means signed out only after loading has
  // ended.
  if (deletion.loading) return <LoadingState text="Comprobando identidad…" />;
  if (!deletion.user) {
    return (
      <AccountNotice
        icon="lock"
        title="Inicia sesión primero"
        text="La solicitud debe iniciarse desde la Cuenta TOLVARINESCA que deseas eliminar."
      />
    );
  }
  // Until the status has been read, a missing request does not mean that there is none. Without
  // this step the form would appear for a moment to someone who has already asked.
  if (deletion.readingStatus) return <LoadingState text="Revisando productos vinculados…" />;
  if (!request) return <DeletionForm deletion={deletion} user={deletion.user} />;
  // From here on a request exists, and the request itself says whether it can still be cancelled.
  return (
    <AccountNotice
      icon="hourglass-top"
      title="Solicitud global preparada"
      text="La Cuenta TOLVARINESCA queda marcada para eliminación coordinada. El acceso a los productos vinculados (esta app, la app de cotización independiente del mismo fabricante y otros) se retira sólo cuando la confirmación central está lista para todos."
    >
      <AppText look="label">Estado: {request.statusLabel}</AppText>
      {request.canCancel ? (
        <Button kind="secondary" icon="undo" label="Cancelar solicitud" onPress={deletion.cancel} />
      ) : null}
    </AccountNotice>
  );
}
