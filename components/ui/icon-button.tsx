import { ActivityIndicator, Pressable } from 'react-native';
import { Icon, type IconName } from './icon';
import type { ThemeToken } from './theme';
import { useColors } from './use-colors';
import { usePress } from './use-press';

interface IconButtonProps {
  icon: IconName;
  /** Spoken: the button shows no text. */
  label: string;
  onPress: () => unknown;
  /** "error" for a button that removes something: a double tap on it doesn't take the next row too. */
  tone?: ThemeToken;
  disabled?: boolean;
}

/** A button without text: close, delete, edit a row. */
export function IconButton({ icon, label, onPress, tone = 'foreground', disabled = false }: IconButtonProps) {
  const colors = useColors();
  const { press, busy } = usePress(onPress, tone === 'error');
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={press}
      className="h-12 w-12 items-center justify-center rounded-xl active:opacity-70 disabled:opacity-40"
    >
      {busy ? (
        <ActivityIndicator size="small" color={colors[tone]} />
      ) : (
        <Icon name={icon} size={24} color={colors[tone]} />
      )}
    </Pressable>
  );
}
