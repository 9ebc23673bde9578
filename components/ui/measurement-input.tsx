import { useEffect, useRef, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import {
  formatMeasurementInputValue,
  measurementInputPlaceholder,
  measurementUnitSymbol,
  parseMeasurementInput,
} from '@/lib/localization/measurement';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import { Input, type InputProps } from './input';
import { INPUT_TEXT, InputFrame } from './input-frame';

export interface MeasurementInputProps extends Omit<
  InputProps,
  'value' | 'onChangeText' | 'keyboardType' | 'style' | 'className'
> {
  /** The caller's length in centimetres, as a number or as the text of one. */
  valueCm?: number | string | null;
  /** Every change of the text, with its length in centimetres or null where it gives no usable one. */
  onValueCmChange: (centimeters: number | null, text: string) => void;
  allowZero?: boolean;
  showUnit?: boolean;
  /** Colours the frame; the caller says beside it what is wrong. */
  invalid?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  suffixStyle?: StyleProp<TextStyle>;
  onEditingChange?: (editing: boolean) => void;
  /** Whether the field was left with a text that gives no usable length. */
  onUnreadable?: (unreadable: boolean) => void;
}

function canonicalNumber(value: number | string | null | undefined): number | null {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : null;
}

function fieldText(length: number | null, preferences: MeasurementPreferences, language: AppLanguage): string {
  return length === null ? '' : formatMeasurementInputValue(length, preferences, language);
}

/** A length field in the user's unit. A text that gives no length stays as typed: the caller says what is wrong. */
export function MeasurementInput({
  valueCm,
  onValueCmChange,
  allowZero = false,
  showUnit = true,
  invalid,
  placeholder,
  containerStyle,
  inputStyle,
  suffixStyle,
  onEditingChange,
  onUnreadable,
  onFocus,
  onBlur,
  ...props
}: MeasurementInputProps) {
  const { language, measurementPreferences } = useLocalization();
  const length = canonicalNumber(valueCm);
  const [draft, setDraft] = useState(() => fieldText(length, measurementPreferences, language));
  // Android can hand over the last keystroke and the loss of the focus before the field is drawn again.
  const newestDraft = useRef(draft);
  const editing = useRef(false);

  useEffect(() => {
    if (editing.current) return;
    newestDraft.current = fieldText(length, measurementPreferences, language);
    setDraft(newestDraft.current);
    onUnreadable?.(false);
  }, [length, measurementPreferences, language, onUnreadable]);

  const lengthOf = (text: string): number | null => {
    const read = parseMeasurementInput(text, measurementPreferences);
    if (!read.ok) return null;
    return read.canonicalCm > 0 || (allowZero && read.canonicalCm === 0) ? read.canonicalCm : null;
  };

  return (
    <InputFrame
      suffix={showUnit ? measurementUnitSymbol(measurementPreferences.unit) : undefined}
      invalid={invalid}
      style={containerStyle}
      suffixStyle={suffixStyle}
    >
      <Input
        returnKeyType="done"
        {...props}
        value={draft}
        // An example in bold would pass for a measure that was entered.
        className={`${INPUT_TEXT} ${draft === '' ? '' : 'font-bold'}`}
        style={inputStyle}
        placeholder={placeholder ?? measurementInputPlaceholder(measurementPreferences)}
        keyboardType={measurementPreferences.unit === 'in' ? 'numbers-and-punctuation' : 'decimal-pad'}
        onChangeText={(text) => {
          newestDraft.current = text;
          setDraft(text);
          const typed = lengthOf(text);
          // What was wrong stays said until it is put right.
          if (typed !== null || text.trim() === '') onUnreadable?.(false);
          onValueCmChange(typed, text);
        }}
        onFocus={(event) => {
          editing.current = true;
          onEditingChange?.(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          editing.current = false;
          const typed = lengthOf(newestDraft.current);
          if (typed !== null) setDraft(fieldText(typed, measurementPreferences, language));
          onUnreadable?.(typed === null && newestDraft.current.trim() !== '');
          onEditingChange?.(false);
          onBlur?.(event);
        }}
      />
    </InputFrame>
  );
}
