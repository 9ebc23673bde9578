import { useState } from 'react';
import { AmountField, type AmountFieldProps } from './amount-field';
import { formatDecimalValue, parseDecimalDraft } from './decimal-draft';

interface PriceFieldProps extends Omit<AmountFieldProps, 'value' | 'onChangeText'> {
  value: number | null;
  /** Null while the field holds no number: a missing price isn't 0. */
  onValueChange: (price: number | null) => void;
}

const priceIn = (amount: string) => parseDecimalDraft(amount).value;

/** An `AmountField` for a caller that holds a number: a lock for 1,250 doesn't cost 1.25 there either. */
export function PriceField({ value, onValueChange, onBlur, ...props }: PriceFieldProps) {
  const [typed, setTyped] = useState<string | null>(null);
  // Kept as long as it means the caller's price: "12." is on its way to 12.50, and what is emptied isn't "0" at once.
  const isCurrent = typed !== null && (priceIn(typed) ?? 0) === (value ?? 0);
  return (
    <AmountField
      selectTextOnFocus
      {...props}
      value={isCurrent ? typed : formatDecimalValue(value)}
      onChangeText={(amount) => {
        setTyped(amount);
        onValueChange(priceIn(amount));
      }}
      onBlur={(event) => {
        setTyped(null);
        onBlur?.(event);
      }}
    />
  );
}
