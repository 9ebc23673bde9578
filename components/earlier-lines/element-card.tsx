import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { useColors } from '@/components/ui/use-colors';

type ElementCardProps = PropsWithChildren<{
  name: string;
  placeholder: string;
  /** Place in the list, from 1, where the cards are numbered. */
  number?: number;
  onRename: (name: string) => void;
  /** Absent: the last one stays. */
  onRemove?: () => void;
}>;

/** One profile or hardware item of a line: its name, a way to be rid of it, and what else there is to say. */
export function ElementCard({ name, placeholder, number, onRename, onRemove, children }: ElementCardProps) {
  const { t } = useLocalization();
  return (
    <View
      role="group"
      aria-label={name || placeholder}
      className="gap-3 rounded-2xl border border-border bg-surface p-3"
    >
      <View className="flex-row items-center gap-2">
        {number === undefined ? null : <NumberBadge number={number} />}
        <TextField
          label=""
          aria-label={placeholder}
          placeholder={placeholder}
          value={name}
          onChangeText={onRename}
          returnKeyType="done"
          className="flex-1"
        />
        {onRemove ? (
          <IconButton icon="close" tone="error" label={`${t('common.delete')} ${name}`.trim()} onPress={onRemove} />
        ) : null}
      </View>
      {children}
    </View>
  );
}

function NumberBadge({ number }: { number: number }) {
  const { primary } = useColors();
  return (
    <View className="h-8 w-8 items-center justify-center rounded-full" style={{ backgroundColor: `${primary}18` }}>
      <AppText look="label" tone="primary">
        {number}
      </AppText>
    </View>
  );
}
