import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { IconButton } from '@/components/ui/icon-button';
import { Input } from '@/components/ui/input';
import { INPUT_TEXT, InputFrame } from '@/components/ui/input-frame';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { WORK_BUTTON_FILL, workColors } from '@/components/ui/work-colors';
import {
  addInstallationChecklistItem,
  removeInstallationChecklistItem,
  toggleInstallationChecklistItem,
} from '@/lib/inventory/installations';
import type { Installation, InstallationChecklistItem, InventoryState } from '@/lib/inventory/types';

interface ChecklistProps {
  installation: Installation;
  /** Gives whether the change was stored. */
  onChange: (operation: (state: InventoryState) => InventoryState) => Promise<boolean>;
}

/** What has to be done on site. */
export function Checklist({ installation: { id, checklist }, onChange }: ChecklistProps) {
  return (
    <View className="gap-1">
      <View className="flex-row items-center justify-between">
        <AppText look="heading">Checklist</AppText>
        <AppText tone="muted">{`${checklist.filter(({ completed }) => completed).length}/${checklist.length}`}</AppText>
      </View>
      {checklist.map((task, position) => (
        <TaskRow
          // Tasks that were added at one time share their id.
          key={`${task.id} ${position}`}
          task={task}
          onToggle={() => onChange((state) => toggleInstallationChecklistItem(state, id, task.id))}
          onRemove={() => onChange((state) => removeInstallationChecklistItem(state, id, task.id))}
        />
      ))}
      <NewTask onAdd={(label) => onChange((state) => addInstallationChecklistItem(state, id, label))} />
    </View>
  );
}

interface TaskRowProps {
  task: InstallationChecklistItem;
  onToggle: () => unknown;
  onRemove: () => unknown;
}

function TaskRow({ task: { label, completed }, onToggle, onRemove }: TaskRowProps) {
  const { muted } = useColors();
  return (
    <View className="flex-row items-center">
      <PressArea
        role="checkbox"
        aria-checked={completed}
        aria-label={label}
        onPress={onToggle}
        className="min-h-12 flex-1 flex-row items-center gap-3 py-1"
      >
        <Icon
          name={completed ? 'check-box' : 'check-box-outline-blank'}
          size={26}
          color={completed ? workColors.done : muted}
        />
        <AppText className={`flex-1 ${completed ? 'line-through opacity-60' : ''}`}>{label}</AppText>
      </PressArea>
      <IconButton icon="delete-outline" label={`Eliminar ${label}`} tone="error" onPress={onRemove} />
    </View>
  );
}

function NewTask({ onAdd }: { onAdd: (label: string) => Promise<boolean> }) {
  const [draft, setDraft] = useState('');
  const add = async () => {
    // What couldn't be stored stays in the field.
    if (draft.trim() && (await onAdd(draft))) setDraft('');
  };
  return (
    <View className="mt-1 flex-row items-center gap-2">
      <View className="flex-1">
        <InputFrame>
          <Input
            aria-label="Nueva tarea"
            placeholder="Nueva tarea"
            returnKeyType="done"
            value={draft}
            onChangeText={setDraft}
            className={INPUT_TEXT}
          />
        </InputFrame>
      </View>
      <PressArea
        aria-label="Agregar tarea"
        onPress={add}
        className="h-12 w-12 items-center justify-center rounded-xl"
        style={{ backgroundColor: WORK_BUTTON_FILL }}
      >
        <Icon name="add" color="#FFFFFF" />
      </PressArea>
    </View>
  );
}
