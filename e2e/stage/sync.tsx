/*
 * Drives the synchronisation settings hook through plain fields and buttons, without any state of
 * its own. What is typed goes through change into the drafts, the action buttons call functions of
 * the hook, and the organisation, the running action and the error come back as text.
 */
import { useSyncSettings } from '@/components/sync/use-sync-settings';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Segments } from '@/components/ui/choices';
import { TextField } from '@/components/ui/field';
import { ScrollPage } from '@/components/ui/scroll-page';
import { toggled } from '@/lib/records/toggled';

/**
 * With as const the values keep the types 'operator' and 'admin' instead of widening to string.
 */
const ROLES = [
  { value: 'operator', label: 'Operador' },
  { value: 'admin', label: 'Administrador' },
] as const;

/** What the synchronisation settings hold behind their notice. */
export default function SyncStage() {
  const sync = useSyncSettings();
  // change gets an object with just the edited field. For a branch that field is the whole new
  // list, which toggled makes from the current list and the tapped id.
  const { drafts, change, organization } = sync;
  const { organizationId, branchId, branches } = organization;
  // Without a busyAction the second line reads 'listo', and the alert is rendered only for an
  // error that isn't empty.
  return (
    <ScrollPage title="Empresa">
      <AppText>{`Empresa ${organizationId}, sucursal ${branchId}`}</AppText>
      <AppText>{sync.busyAction ?? 'listo'}</AppText>
      {sync.error ? <AppText role="alert">{sync.error}</AppText> : null}
      <TextField
        label="Nombre de la empresa"
        value={drafts.organizationName}
        onChangeText={(organizationName) => change({ organizationName })}
      />
      <Button label="Crear empresa" onPress={sync.createOrganization} />
      <TextField
        label="Nombre de la sucursal"
        value={drafts.branchName}
        onChangeText={(branchName) => change({ branchName })}
      />
      <Button label="Crear sucursal" onPress={sync.createBranch} />
      <TextField label="Correo" value={drafts.memberEmail} onChangeText={(memberEmail) => change({ memberEmail })} />
      <Segments
        label="Papel"
        options={ROLES}
        value={drafts.memberRole}
        onChange={(memberRole) => change({ memberRole })}
      />
      {branches.map((id) => (
        <Button
          key={id}
          label={`Sucursal ${id}`}
          onPress={() => change({ memberBranches: toggled(drafts.memberBranches, id) })}
        />
      ))}
      <Button label="Agregar miembro" onPress={sync.addMember} />
      <Button label="Sincronizar" onPress={sync.syncNow} />
      <Button label="Descargar respaldo" onPress={sync.downloadRecoveryBackup} />
    </ScrollPage>
  );
}
