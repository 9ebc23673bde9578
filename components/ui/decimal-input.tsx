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

/** A number field. What is typed in it stays until it is left; then it shows the caller's number again. */
export function DecimalInput({
  value = null,
  onValueChange,
  onDraftChange,
  allowNegative = false,
  maxDecimals,
  integer = false,
  onBlur,
  ...props
}: DecimalInputProps) {
  const [draft, setDraft] = useState<string | null>(null);
  // What leaving the field will report, if something was typed. A ref, as Android can hand over the last keystroke and
  // the loss of the focus before the field is drawn again.
  const entry = useRef<{ text: string; value: number | null } | null>(null);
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
      onBlur={(event) => {
        // A field that was only visited reports what it shows now, which another tab may have changed meanwhile. That isn't
        // read again from its text: it keeps a number that couldn't be typed in it.
        const left = entry.current ?? { text: shown, value: shown === '' ? null : value };
        entry.current = null;
        setDraft(null);
        onDraftChange?.(left.text);
        onValueChange(left.value);
        onBlur?.(event);
      }}
    />
  );
}
