import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { useColors } from '@/components/ui/use-colors';

interface NameRowProps {
  name: string;
  placeholder: string;
  /** Spoken name of the delete button. */
  deleteLabel: string;
  /** Before the name. */
  badge?: ReactNode;
  onRename: (name: string) => void;
  onDelete: () => void;
}

/** One profile or hardware item of the line: its name, and a way to be rid of it. */
export function NameRow({ name, placeholder, deleteLabel, badge, onRename, onDelete }: NameRowProps) {
  return (
    <View className="flex-row items-center gap-1">
      {badge}
      <TextField
        label=""
        aria-label={placeholder}
        placeholder={placeholder}
        value={name}
        onChangeText={onRename}
        returnKeyType="done"
        className="flex-1"
      />
      <IconButton icon="delete-outline" tone="error" label={deleteLabel} onPress={onDelete} />
    </View>
  );
}

interface DeleteStripProps {
  question: string;
  /** Spoken name of the button that deletes. */
  confirmLabel: string;
  onCancel: () => void;
  onConfirm: () => void;
}

/** Asks right under the row: which of many names is meant stays in sight. */
export function DeleteStrip({ question, confirmLabel, onCancel, onConfirm }: DeleteStripProps) {
  const { error } = useColors();
  const { t } = useLocalization();
  return (
    <View className="gap-3 rounded-xl border p-3" style={{ borderColor: error, backgroundColor: `${error}12` }}>
      <AppText look="label" role="alert">
        {question}
      </AppText>
      <View className="flex-row gap-2">
        <Button kind="secondary" label={t('common.cancel')} onPress={onCancel} className="flex-1" />
        <Button
          kind="danger"
          label={t('common.delete')}
          spokenLabel={confirmLabel}
          onPress={onConfirm}
          className="flex-1"
        />
      </View>
    </View>
  );
}
