import { Input, type InputProps } from '@/components/ui/input';
import { useTextOnceLeft } from '@/components/ui/use-text-once-left';
import { normalizeQuantity } from '@/lib/custom-lines/v1/typed-numbers';

interface EditableQuantityInputProps extends Omit<InputProps, 'value' | 'onChangeText' | 'keyboardType'> {
  value: number;
  /** A new whole number, once the field is left. */
  onValueChange: (quantity: number) => void;
  min?: number;
}

/** A count of pieces. Its text belongs to the user until the field is left. */
export function EditableQuantityInput({
  value,
  onValueChange,
  min = 1,
  onFocus,
  onBlur,
  ...props
}: EditableQuantityInputProps) {
  const quantity = useTextOnceLeft(String(value), (typed) => {
    const counted = normalizeQuantity(typed, min);
    if (counted !== value) onValueChange(counted);
  });
  return (
    <Input
      returnKeyType="done"
      {...props}
      {...quantity}
      keyboardType="number-pad"
      onFocus={(event) => {
        // A mere visit also puts right a stored quantity with decimals or below the minimum.
        quantity.onChangeText(String(value));
        onFocus?.(event);
      }}
      onBlur={(event) => {
        quantity.onBlur();
        onBlur?.(event);
      }}
    />
  );
}
