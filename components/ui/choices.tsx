import { Text, View } from 'react-native';
import { PressArea } from './press-area';
import { pressedState } from './pressed-state';

interface ChipProps {
  label: string;
  selected: boolean;
  onPress: () => unknown;
  disabled?: boolean;
  /** Spoken instead of the label. */
  spokenLabel?: string;
  /** A colour to see beside its name. */
  swatch?: string;
  /** Its width and the space beside its text. */
  className?: string;
}

export function Chip({
  label,
  selected,
  onPress,
  disabled = false,
  spokenLabel = label,
  swatch,
  className = 'px-4',
}: ChipProps) {
  return (
    <PressArea
      aria-label={spokenLabel}
      {...pressedState(selected)}
      disabled={disabled}
      onPress={onPress}
      className={`min-h-12 min-w-12 max-w-full flex-row items-center justify-center gap-2 rounded-xl border py-2 disabled:opacity-50 ${selected ? 'border-primary bg-primary' : 'border-border bg-surface'} ${className}`}
    >
      {swatch ? (
        <View className="h-5 w-5 rounded-full border border-border" style={{ backgroundColor: swatch }} />
      ) : null}
      <Text
        className={`shrink text-center text-[15px] font-semibold ${selected ? 'text-background' : 'text-foreground'}`}
      >
        {label}
      </Text>
    </PressArea>
  );
}

export interface ChoicesProps<Value> {
  /** Spoken name of the group. */
  label: string;
  options: readonly { value: Value; label: string; spokenLabel?: string; swatch?: string }[];
  value: Value | null | undefined;
  onChange: (value: Value) => unknown;
}

/** One choice out of many short ones, on as many lines as they need. */
export function Chips<Value extends string | number>({ label, options, value, onChange }: ChoicesProps<Value>) {
  return (
    <View role="group" aria-label={label} className="flex-row flex-wrap gap-2">
      {options.map((option) => (
        <Chip
          key={option.value}
          label={option.label}
          spokenLabel={option.spokenLabel}
          swatch={option.swatch}
          selected={option.value === value}
          onPress={() => onChange(option.value)}
        />
      ))}
    </View>
  );
}

/** One choice out of two to four, side by side in equal widths. */
export function Segments<Value extends string | number>({ label, options, value, onChange }: ChoicesProps<Value>) {
  return (
    <View role="group" aria-label={label} className="flex-row gap-1 rounded-2xl border border-border bg-surface p-1">
      {options.map((option) => (
        <Chip
          key={option.value}
          label={option.label}
          spokenLabel={option.spokenLabel}
          swatch={option.swatch}
          selected={option.value === value}
          onPress={() => onChange(option.value)}
          className={`flex-1 px-1 ${option.value === value ? '' : 'border-transparent bg-transparent'}`}
        />
      ))}
    </View>
  );
}
