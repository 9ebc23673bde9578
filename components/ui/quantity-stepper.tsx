import { Text, View } from 'react-native';
import { uiText } from '@/lib/localization/ui-text';
import { clampEqualPieces, MAX_EQUAL_PIECES, MIN_EQUAL_PIECES } from '@/lib/quote/equal-pieces';
import { Icon, type IconName } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

interface QuantityStepperProps {
  value?: number;
  onChange: (pieces: number) => void;
  label?: string;
  helperText?: string;
}

/** The counter of equal pieces of one piece line. */
export function QuantityStepper({
  value,
  onChange,
  label = 'Cantidad de piezas iguales',
  helperText = 'Misma serie, modulación y medidas',
}: QuantityStepperProps) {
  const pieces = clampEqualPieces(value);
  return (
    <View className="min-h-[86px] flex-row items-center gap-2 rounded-2xl border border-border bg-surface py-3 pl-4 pr-2">
      <View className="flex-1 gap-0.5">
        <Text className="text-[15px] font-bold text-foreground">{label}</Text>
        <Text className="text-[13px] text-muted">{helperText}</Text>
      </View>
      <View className="flex-row items-center">
        <StepButton
          icon="remove"
          label={uiText('Disminuir cantidad')}
          disabled={pieces <= MIN_EQUAL_PIECES}
          onPress={() => onChange(clampEqualPieces(pieces - 1))}
        />
        <View
          role="status"
          aria-label={`${pieces} piezas iguales`}
          accessible
          className="min-h-[42px] min-w-[52px] items-center justify-center rounded-xl border border-border bg-background px-2"
        >
          <Text className="text-lg font-bold text-foreground">{pieces}</Text>
        </View>
        <StepButton
          icon="add"
          label={uiText('Aumentar cantidad')}
          disabled={pieces >= MAX_EQUAL_PIECES}
          onPress={() => onChange(clampEqualPieces(pieces + 1))}
        />
      </View>
    </View>
  );
}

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
