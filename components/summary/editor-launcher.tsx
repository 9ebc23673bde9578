import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';

interface EditorLauncherProps {
  /** Spoken: what the sheet edits. */
  label: string;
  text: string;
  /** In place of an empty text. */
  placeholder?: string;
  /** A smaller line under the text. */
  detail?: string;
  lines?: number;
  onPress: () => void;
  testID?: string;
}

/** Shows what is entered and opens the sheet that edits it. */
export function EditorLauncher({
  label,
  text,
  placeholder = '',
  detail,
  lines = 2,
  onPress,
  testID,
}: EditorLauncherProps) {
  const { primary } = useColors();
  return (
    <PressArea
      aria-label={label}
      testID={testID}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 rounded-xl border border-border bg-background px-3 py-2.5"
    >
      <View className="flex-1 gap-0.5">
        <AppText tone={text ? 'foreground' : 'muted'} numberOfLines={lines}>
          {text || placeholder}
        </AppText>
        {detail ? (
          <AppText look="caption" tone="muted">
            {detail}
          </AppText>
        ) : null}
      </View>
      <Icon name="edit" size={20} color={primary} />
    </PressArea>
  );
}
