import { useEffect, useRef, type Ref } from 'react';
import { Keyboard, TextInput, type TextInputProps } from 'react-native';
import { editingEnded, editingStarted } from './editing';
import { FIELD_SELECTS_TEXT, selectText } from './select-text';
import { useColors } from './use-colors';

export interface InputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

const NUMBER_KEYBOARDS: TextInputProps['keyboardType'][] = ['decimal-pad', 'number-pad', 'numbers-and-punctuation'];

/** The platform's text field, with whose editing the kit's buttons reckon. Every field of the app is made of it. */
export function Input({
  ref,
  onFocus,
  onBlur,
  keyboardType,
  // Who taps a number types another one.
  selectTextOnFocus = NUMBER_KEYBOARDS.includes(keyboardType),
  className = '',
  ...props
}: InputProps) {
  const colors = useColors();
  const field = useRef<TextInput | null>(null);
  useEffect(() => {
    const own = field.current;
    return () => {
      if (own) editingEnded(own);
    };
  }, []);

  // With the first press of its back button Android only hides the keyboard, with the second the screen goes, and the
  // field would go without reporting. So it is left with the keyboard.
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hiding.remove();
  }, []);

  const attach = (input: TextInput | null) => {
    field.current = input;
    if (typeof ref === 'function') ref(input);
    else if (ref) ref.current = input;
  };

  return (
    <TextInput
      placeholderTextColor={colors.muted}
      {...props}
      ref={attach}
      keyboardType={keyboardType}
      selectTextOnFocus={FIELD_SELECTS_TEXT && selectTextOnFocus}
      className={`web:outline-none ${className}`}
      onFocus={(event) => {
        if (field.current) editingStarted(field.current);
        if (selectTextOnFocus) selectText(event.target);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        onBlur?.(event);
        if (field.current) editingEnded(field.current);
      }}
    />
  );
}
