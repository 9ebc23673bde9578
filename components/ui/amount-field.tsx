import { createContext, useContext, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { decimalSignOf, keptOfAmount, readAmount, type DecimalSign } from '@/lib/localization/typed-amount';
import { committedDecimalText, parseDecimalDraft } from './decimal-draft';
import { Field, type FieldProps } from './field';
import { Input, type InputProps } from './input';
import { INPUT_TEXT, InputFrame } from './input-frame';

/** For screens with a country of their own: the settings read amounts as the chosen one writes them, saved or not. */
export const AmountSign = createContext<DecimalSign | null>(null);

export interface AmountFieldProps extends Omit<InputProps, 'value' | 'onChangeText' | 'className'>, FieldProps {
  /** The amount as text, with a decimal point in every region. */
  value: string;
  /** `typed` is for a caller whose country can still change. */
  onChangeText: (amount: string, typed: string) => void;
  /** The currency of the settings when not given. */
  suffix?: string;
  /** On screens that write "850,000" in every region a comma groups thousands there, too. */
  commaGroups?: boolean;
}

const numberIn = (amount: string) => parseDecimalDraft(amount).value ?? 0;

/** Shows what was typed until it is left, or until the caller sets another amount. */
export function AmountField({
  label,
  hint,
  error,
  className,
  value,
  onChangeText,
  onBlur,
  suffix,
  commaGroups = false,
  ...props
}: AmountFieldProps) {
  const { regionalConfig } = useApp().settings;
  const ofScreen = useContext(AmountSign);
  const shownSign = ofScreen ?? decimalSignOf(regionalConfig);
  const sign = commaGroups && shownSign === ',' ? null : shownSign;
  const [typed, setTyped] = useState<string | null>(null);
  const isCurrent = typed !== null && numberIn(readAmount(typed, sign)) === numberIn(value);
  return (
    <Field label={label} hint={hint} error={error} className={className}>
      <InputFrame suffix={suffix ?? regionalConfig.currencyCode} invalid={error !== undefined}>
        <Input
          aria-label={label}
          placeholder={`0${shownSign}00`}
          returnKeyType="done"
          {...props}
          keyboardType="decimal-pad"
          className={INPUT_TEXT}
          value={isCurrent ? typed : committedDecimalText(value).replace('.', shownSign)}
          onChangeText={(text) => {
            const kept = keptOfAmount(text, sign);
            setTyped(kept);
            onChangeText(readAmount(kept, sign), kept);
          }}
          onBlur={(event) => {
            setTyped(null);
            onBlur?.(event);
          }}
        />
      </InputFrame>
    </Field>
  );
}
