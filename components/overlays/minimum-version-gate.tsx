/*
 * Asks the server whether the installed build is still accepted and, if not, lays a dialog over
 * the app that can't be dismissed. The build's product, channel and version code go out as the
 * query, and the status that comes back feeds the dialog's text and its update button. Without a
 * clear yes from the server the app stays usable.
 */
import { useState } from 'react';
import { GateDialog } from '@/components/account/gate-dialog';
import { useUndisturbedPath } from '@/components/account/use-undisturbed-path';
import { rpc } from '@/components/providers/rpc';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { getBuildDistribution } from '@/lib/account/distribution';
import { installedVersionCode } from '@/lib/account/installed-version';
import { hasServer } from '@/lib/account/server-address';
import type { MinimumVersionQuery, MinimumVersionStatus } from '@/lib/account/types';
import { opener } from '@/lib/platform/open';
import { isWebAddress } from '@/lib/platform/open/web-address';

const FIVE_MINUTES_MS = 300_000;

const thisBuild = (): MinimumVersionQuery => ({
  product: 'erp',
  channel: getBuildDistribution(),
  versionCode: installedVersionCode(),
});

/** Covers the app when the server no longer accepts the installed version. It is asked once, at the start. */
export function MinimumVersionGate() {
  // The function is passed, not called, so the build is read on the first draw and the query keeps
  // the same input through later ones.
  const [build] = useState(thisBuild);
  const { data: status } = rpc.release.minimumVersion.useQuery(build, {
    enabled: hasServer(),
    staleTime: FIVE_MINUTES_MS,
    retry: 1,
  });
  const undisturbed = useUndisturbedPath();
  // While the answer is pending, has failed or wasn't asked for, `status` is undefined and nothing
  // is shown. Paths that `useUndisturbedPath` reports stay uncovered even when an update is
  // required.
  return status?.updateRequired === true && !undisturbed ? <UpdateDialog status={status} /> : null;
}

const stays = () => undefined;

function UpdateDialog({ status }: { status: MinimumVersionStatus }) {
  // An empty message or name counts as missing, as `||` is used: without a name, code 42 reads
  // "código 42".
  const { updateUrl, message, minimumVersionName, minimumVersionCode } = status;
  return (
    <GateDialog
      visible
      icon="system-update-alt"
      eyebrow="ACTUALIZACIÓN NECESARIA"
      title="Actualiza TOLVARINESCA ERP para continuar"
      onClose={stays}
    >
      <AppText tone="muted">
        {message ||
          'Esta versión ya no es compatible con tu cuenta TOLVARINESCA. Actualiza la aplicación para continuar de forma segura.'}
      </AppText>
      <AppText look="label">Versión mínima: {minimumVersionName || `código ${minimumVersionCode}`}</AppText>
      <UpdateButton address={updateUrl && isWebAddress(updateUrl) ? updateUrl : null} />
    </GateDialog>
  );
}

function UpdateButton({ address }: { address: string | null }) {
  if (address === null) return <Button disabled label="Enlace de actualización pendiente" onPress={stays} />;
  // A failed opening is ignored because the dialog remains and the button can be pressed again.
  const open = () => void opener.openWeb(address).catch(stays);
  return <Button role="link" trailingIcon="open-in-new" label="Actualizar ahora" onPress={open} />;
}
