import { ActivityIndicator, View } from 'react-native';
import { uiText } from '@/lib/localization/ui-text';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

interface StepperProps {
  value: number;
  /** Spoken instead of the bare number. */
  spokenValue: string;
  canDecrease?: boolean;
  canIncrease?: boolean;
  /** What is counted: spoken with the buttons' names where a screen has several such numbers. */
  counts?: string;
  /** Spoken names of the buttons, where they do more than count. */
  labels?: { decrease: string; increase: string };
  /** A spinner takes the number's place. */
  saving?: boolean;
  onStep: (step: 1 | -1) => void;
}

/** A number between a minus and a plus. */
export function Stepper({
  value,
  spokenValue,
  canDecrease = true,
  canIncrease = true,
  counts,
  labels = {
    decrease: spokenName(uiText('Disminuir cantidad'), counts),
    increase: spokenName(uiText('Aumentar cantidad'), counts),
  },
  saving = false,
  onStep,
}: StepperProps) {
  const { primary } = useColors();
  return (
    <View className="flex-row items-center">
      <StepButton icon="remove" label={labels.decrease} disabled={!canDecrease} onPress={() => onStep(-1)} />
      <View
        role="status"
        aria-live="polite"
        aria-label={spokenValue}
        accessible
        className="min-h-[42px] min-w-[52px] items-center justify-center rounded-xl border border-border bg-background px-2"
      >
        {saving ? (
          <ActivityIndicator size="small" color={primary} />
        ) : (
          <AppText className="text-lg font-bold">{value}</AppText>
        )}
      </View>
      <StepButton icon="add" label={labels.increase} disabled={!canIncrease} onPress={() => onStep(1)} />
    </View>
  );
}

const spokenName = (name: string, counts?: string) => (counts ? `${counts}: ${name}` : name);

interface StepButtonProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/** A circle of 40 inside a touch area of 48. */
function StepButton({ icon, label, disabled, onPress }: StepButtonProps) {
  const colors = useColors();
  return (
    <PressArea
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      className="h-12 w-12 items-center justify-center disabled:opacity-[0.45]"
    >
      <View
        className={`h-10 w-10 items-center justify-center rounded-full border-[1.5px] bg-background ${disabled ? 'border-border' : 'border-primary'}`}
      >
        <Icon name={icon} size={22} color={disabled ? colors.muted : colors.primary} />
      </View>
    </PressArea>
  );
}
