import { useRef, useState } from 'react';
import { committedDecimalText, formatDecimalValue, parseDecimalDraft } from './decimal-draft';
import { Input, type InputProps } from './input';

export interface DecimalInputProps extends Omit<InputProps, 'value' | 'onChangeText' | 'keyboardType'> {
  value?: number | null;
  /** Every new number; null when the field holds none. */
  onValueChange: (value: number | null) => void;
  onDraftChange?: (draft: string) => void;
  allowNegative?: boolean;
  maxDecimals?: number;
  /** Whole numbers only, whatever `maxDecimals` says. */
  integer?: boolean;
}

/** A number field. While it has the focus its text belongs to the user; then it shows the caller's number again. */
export function DecimalInput({
  value = null,
  onValueChange,
  onDraftChange,
  allowNegative = false,
  maxDecimals,
  integer = false,
  onFocus,
  onBlur,
  ...props
}: DecimalInputProps) {
  const [draft, setDraft] = useState<string | null>(null);
  // What leaving the field will report. A ref, as Android can hand over the last keystroke and the loss of the focus
  // before the field is drawn again.
  const entry = useRef<{ text: string; value: number | null }>({ text: '', value: null });
  const options = { allowNegative, maxDecimals: integer ? 0 : maxDecimals };
  const shown = formatDecimalValue(value);

  const edit = (typed: string) => {
    const read = parseDecimalDraft(typed, options);
    if (read.kind === 'invalid') return;
    entry.current = { text: committedDecimalText(typed, options), value: read.value };
    setDraft(read.text);
    onDraftChange?.(read.text);
    if (read.kind !== 'intermediate') onValueChange(read.value);
  };

  return (
    <Input
      {...props}
      value={draft ?? shown}
      onChangeText={edit}
      keyboardType={integer ? 'number-pad' : 'decimal-pad'}
      onFocus={(event) => {
        // Not read again from its text: a field that was only visited keeps a number that couldn't be typed in it.
        entry.current = { text: shown, value: shown === '' ? null : value };
        setDraft(shown);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setDraft(null);
        onDraftChange?.(entry.current.text);
        onValueChange(entry.current.value);
        onBlur?.(event);
      }}
    />
  );
}
