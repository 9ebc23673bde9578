import { useState } from 'react';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { readQuantity } from '@/lib/records/read-quantity';
import { TextField } from './field';

interface QuantityFieldProps {
  value: number;
  onChange: (quantity: number) => void;
  /** When "Cantidad" doesn't say enough. */
  label?: string;
  className?: string;
}

/** Never empty: what is deleted becomes a selected 1, so that the next digit takes its place and 5 isn't 15. */
export function QuantityField({ value, onChange, label, className }: QuantityFieldProps) {
  useTextsFollowLanguage();
  const [refilled, setRefilled] = useState(false);
  return (
    <TextField
      className={className}
      label={label ?? uiText('Cantidad')}
      keyboardType="number-pad"
      returnKeyType="done"
      maxLength={6}
      selectTextOnFocus
      selection={refilled ? { start: 0, end: 1 } : undefined}
      value={String(value)}
      onChangeText={(typed) => {
        setRefilled(parseInt(typed, 10) !== readQuantity(typed));
        onChange(readQuantity(typed));
      }}
      onBlur={() => setRefilled(false)}
    />
  );
}
