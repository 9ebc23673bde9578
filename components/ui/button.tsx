import { ActivityIndicator, Pressable, Text } from 'react-native';
import { Icon, type IconName } from './icon';
import { useColors } from './use-colors';
import { usePress } from './use-press';

const KINDS = {
  primary: { box: 'border-primary bg-primary', text: 'text-background', icon: 'background' },
  secondary: { box: 'border-border bg-surface', text: 'text-foreground', icon: 'primary' },
  success: { box: 'border-success bg-success', text: 'text-background', icon: 'background' },
  danger: { box: 'border-error bg-surface', text: 'text-error', icon: 'error' },
  disabled: { box: 'border-border bg-border', text: 'text-muted', icon: 'muted' },
} as const;

export interface ButtonProps {
  label: string;
  /**
   * While the promise that it gives is pending, the button is busy and takes no press. It tells the user of its own
   * failures: nobody hears a promise that rejects.
   */
  onPress: () => unknown;
  kind?: 'primary' | 'secondary' | 'success' | 'danger';
  /** A fill of its own, dark enough for white text in both themes: one document among others. */
  fill?: string;
  icon?: IconName;
  /** An icon behind the label, as the arrow of "Continuar". */
  trailingIcon?: IconName;
  disabled?: boolean;
  /** A link leads out of the app. */
  role?: 'button' | 'link';
  /** Spoken instead of the label. */
  spokenLabel?: string;
  testID?: string;
  className?: string;
}

export function Button({
  label,
  onPress,
  kind = 'primary',
  fill,
  icon,
  trailingIcon,
  disabled = false,
  role = 'button',
  spokenLabel = label,
  testID,
  className = '',
}: ButtonProps) {
  const colors = useColors();
  const { press, busy } = usePress(onPress);
  const look = KINDS[disabled ? 'disabled' : kind];
  const filled = fill !== undefined && !disabled;
  const color = filled ? '#FFFFFF' : colors[look.icon];
  return (
    <Pressable
      role={role}
      aria-label={spokenLabel}
      aria-busy={busy}
      testID={testID}
      disabled={disabled || busy}
      onPress={press}
      className={`min-h-12 flex-row items-center justify-center gap-2 rounded-xl border px-4 py-2 active:opacity-70 ${look.box} ${className}`}
      style={filled ? { backgroundColor: fill, borderColor: fill } : undefined}
    >
      {busy ? <ActivityIndicator size="small" color={color} /> : null}
      {icon && !busy ? <Icon name={icon} size={20} color={color} /> : null}
      <Text className={`shrink text-center text-base font-bold ${filled ? 'text-white' : look.text}`}>{label}</Text>
      {trailingIcon ? <Icon name={trailingIcon} size={20} color={color} /> : null}
    </Pressable>
  );
}
