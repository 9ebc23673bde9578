import { useState, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from './app-text';
import { DecimalInput, type DecimalInputProps } from './decimal-input';
import { Input, type InputProps } from './input';
import { INPUT_TEXT, InputFrame } from './input-frame';
import { MeasurementInput, type MeasurementInputProps } from './measurement-input';

export interface FieldProps {
  /** Empty where a heading over the column says it: the control then takes an `aria-label`. */
  label: string;
  hint?: string;
  /** What is wrong with the entry; stands in place of the hint. */
  error?: string;
  className?: string;
}

/** A caption over a control, and a hint or an error under it. Fields side by side take `className="flex-1"`. */
export function Field({ label, hint, error, className = '', children }: PropsWithChildren<FieldProps>) {
  const note = error ?? hint;
  return (
    <View className={`gap-1.5 ${className}`}>
      {label ? (
        <AppText look="label" tone="muted">
          {label}
        </AppText>
      ) : null}
      {children}
      {note ? (
        <AppText look="caption" tone={error ? 'error' : 'muted'} role={error ? 'alert' : undefined}>
          {note}
        </AppText>
      ) : null}
    </View>
  );
}

type Framed<Props> = Omit<Props, 'className'> & FieldProps & { suffix?: string };

export function TextField({ label, hint, error, className, suffix, multiline, ...props }: Framed<InputProps>) {
  return (
    <Field label={label} hint={hint} error={error} className={className}>
      <InputFrame suffix={suffix} invalid={error !== undefined}>
        <Input
          aria-label={label}
          multiline={multiline}
          textAlignVertical={multiline ? 'top' : 'center'}
          {...props}
          className={`${INPUT_TEXT} ${multiline ? 'min-h-24 py-3' : ''}`}
        />
      </InputFrame>
    </Field>
  );
}

export function DecimalField({ label, hint, error, className, suffix, ...props }: Framed<DecimalInputProps>) {
  return (
    <Field label={label} hint={hint} error={error} className={className}>
      <InputFrame suffix={suffix} invalid={error !== undefined}>
        <DecimalInput aria-label={label} returnKeyType="done" {...props} className={INPUT_TEXT} />
      </InputFrame>
    </Field>
  );
}

/** Says so itself when it is left with a text that gives no length, unless the caller has something to say. */
export function MeasurementField({ label, hint, error, className, ...props }: MeasurementInputProps & FieldProps) {
  const { t, measurementPreferences } = useLocalization();
  const [unreadable, setUnreadable] = useState(false);
  const unit = t(`unit.${measurementPreferences.unit}Short`);
  const wrong = error ?? (unreadable ? t('unit.invalid', { unit }) : undefined);
  return (
    <Field label={label} hint={hint} error={wrong} className={className}>
      <MeasurementInput aria-label={label} invalid={wrong !== undefined} {...props} onUnreadable={setUnreadable} />
    </Field>
  );
}
