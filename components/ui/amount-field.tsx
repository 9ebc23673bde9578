import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { formatMoney } from '@/lib/localization/region';
import { amountReader } from './amount-text';
import { Field, type FieldProps } from './field';
import { Input, type InputProps } from './input';
import { INPUT_TEXT, InputFrame } from './input-frame';

export interface AmountFieldProps extends Omit<InputProps, 'value' | 'onChangeText' | 'className'>, FieldProps {
  /** The amount as text, with a decimal point in every region. */
  value: string;
  onChangeText: (amount: string) => void;
  /** The currency of the settings when not given. */
  suffix?: string;
}

export function AmountField({
  label,
  hint,
  error,
  className,
  value,
  onChangeText,
  onFocus,
  suffix,
  ...props
}: AmountFieldProps) {
  const { regionalConfig } = useApp().settings;
  const hasDecimalComma = formatMoney(1.5, regionalConfig).includes('1,5');
  const [read, setRead] = useState(() => amountReader(hasDecimalComma, value));
  return (
    <Field label={label} hint={hint} error={error} className={className}>
      <InputFrame suffix={suffix ?? regionalConfig.currencyCode} invalid={error !== undefined}>
        <Input
          aria-label={label}
          placeholder="0.00"
          returnKeyType="done"
          {...props}
          keyboardType="decimal-pad"
          className={INPUT_TEXT}
          value={value}
          onChangeText={(typed) => onChangeText(read(typed))}
          onFocus={(event) => {
            setRead(() => amountReader(hasDecimalComma, value));
            onFocus?.(event);
          }}
        />
      </InputFrame>
    </Field>
  );
}
