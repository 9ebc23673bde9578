import { useState } from 'react';
import { AmountField } from '@/components/ui/amount-field';
import { readNumber } from '@/lib/quote/totals';

interface PriceFieldProps {
  label: string;
  /** When the label doesn't say whose price it is. */
  'aria-label'?: string;
  className?: string;
  value: number;
  onChange: (price: number) => void;
}

/** The price of an accessory, read like all prices of a quotation: a handle for 1,250 doesn't cost 1.25. */
export function PriceField({ value, onChange, ...props }: PriceFieldProps) {
  const [typed, setTyped] = useState('');
  // Another finish brings its own price.
  const text = readNumber(typed) === value ? typed : String(value || '');
  return (
    <AmountField
      {...props}
      value={text}
      onChangeText={(amount) => {
        setTyped(amount);
        onChange(readNumber(amount));
      }}
    />
  );
}
