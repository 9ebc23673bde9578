/*
 * Shows the sheet in which a new project is typed in. It keeps no state of its own: each field
 * reads its text from the entries of the projects hook and sends back just the key it edits. The
 * button leaves checking, storing and opening the survey to that hook.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { BottomSheet } from '@/components/ui/bottom-sheet';
import { Button } from '@/components/ui/button';
import { TextField } from '@/components/ui/field';
import { uiText } from '@/lib/localization/ui-text';
import type { Projects } from './use-projects';

export function NewProjectDialog({ dialog }: { dialog: Projects['dialog'] }) {
  const { t } = useLocalization();
  // Takes a partial entry and merges it, so typing in one field leaves the other three alone. Each
  // key passed must be one of the entries' own.
  const { entries, change } = dialog;
  return (
    <BottomSheet
      visible={dialog.visible}
      title={t('project.new')}
      onClose={dialog.close}
      actions={
        <Button label={uiText('Crear y abrir levantamiento')} onPress={dialog.handleCreate} className="flex-1" />
      }
    >
      <TextField
        label={uiText('Nombre del proyecto *')}
        value={entries.title}
        onChangeText={(title) => change({ title })}
      />
      <TextField
        label={uiText('Cliente *')}
        value={entries.nombre}
        onChangeText={(nombre) => change({ nombre })}
        autoCapitalize="words"
      />
      <TextField
        label={uiText('Teléfono')}
        value={entries.telefono}
        onChangeText={(telefono) => change({ telefono })}
        keyboardType="phone-pad"
      />
      <TextField
        label={uiText('Dirección de obra')}
        value={entries.direccion}
        onChangeText={(direccion) => change({ direccion })}
      />
    </BottomSheet>
  );
}
