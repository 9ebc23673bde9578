/*
 * Shows a labelled row with a stepper and keeps no count itself: each step goes to the caller
 * through onChange, and the new number appears once it comes back as value.
 */
import { Text, View } from 'react-native';
import { clampEqualPieces, MAX_EQUAL_PIECES, MIN_EQUAL_PIECES } from '@/lib/engine/equal-pieces';
import { Stepper } from './stepper';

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
  // The number shown, the spoken text and the limits of both buttons come from this result, not
  // from the raw prop, which may be undefined. A step is added to it and clamped again before the
  // caller hears of it.
  const pieces = clampEqualPieces(value);
  return (
    <View className="min-h-[86px] flex-row items-center gap-2 rounded-2xl border border-border bg-surface py-3 pl-4 pr-2">
      <View className="flex-1 gap-0.5">
        <Text className="text-[15px] font-bold text-foreground">{label}</Text>
        <Text className="text-[13px] text-muted">{helperText}</Text>
      </View>
      <Stepper
        value={pieces}
        spokenValue={`${pieces} piezas iguales`}
        canDecrease={pieces > MIN_EQUAL_PIECES}
        canIncrease={pieces < MAX_EQUAL_PIECES}
        onStep={(step) => onChange(clampEqualPieces(pieces + step))}
      />
    </View>
  );
}
