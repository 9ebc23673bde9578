/*
 * Draws a setting as one pressable row: a label, an optional description, and a track with a knob
 * made of plain views. It keeps no state of its own: a press hands the opposite of `value` to
 * `onValueChange`, and the knob moves only when the parent passes the new `value` back.
 */
import { Pressable, View } from 'react-native';
import { AppText } from './app-text';
import { usePress } from './use-press';

interface SwitchRowProps {
  label: string;
  description?: string;
  value: boolean;
  onValueChange: (on: boolean) => void;
  disabled?: boolean;
}

/** The whole row switches: the platform's own switch is too small for a gloved thumb. */
export function SwitchRow({ label, description, value, onValueChange, disabled = false }: SwitchRowProps) {
  // The arrow returns what `onValueChange` gives: if that is a promise, `usePress` ignores further
  // presses until it settles.
  const { press } = usePress(() => onValueChange(!value));
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={value}
      disabled={disabled}
      onPress={press}
      // Browsers know "disabled:" of real buttons only.
      className={`min-h-12 flex-row items-center gap-3 active:opacity-70 ${disabled ? 'opacity-50' : ''}`}
    >
      <View className="flex-1 gap-0.5">
        <AppText>{label}</AppText>
        {description ? (
          <AppText look="caption" tone="muted">
            {description}
          </AppText>
        ) : null}
      </View>
      <View
        className={`h-8 w-14 justify-center rounded-full border px-1 ${value ? 'items-end border-primary bg-primary' : 'items-start border-muted bg-border'}`}
      >
        <View className="h-6 w-6 rounded-full bg-surface" />
      </View>
    </Pressable>
  );
}
