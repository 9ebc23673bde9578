import { useRef, useState } from 'react';
import { Input, type InputProps } from '@/components/ui/input';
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
  const [draft, setDraft] = useState<string | null>(null);
  // Android can hand over the last keystroke and the loss of the focus before the field is drawn again.
  const typed = useRef('');
  const type = (text: string) => {
    typed.current = text;
    setDraft(text);
  };
  return (
    <Input
      returnKeyType="done"
      selectTextOnFocus
      {...props}
      value={draft ?? String(value)}
      onChangeText={type}
      keyboardType="number-pad"
      onFocus={(event) => {
        type(String(value));
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setDraft(null);
        const quantity = normalizeQuantity(typed.current, min);
        if (quantity !== value) onValueChange(quantity);
        onBlur?.(event);
      }}
    />
  );
}
