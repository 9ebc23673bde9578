import { useEffect, useRef, type Ref } from 'react';
import { Keyboard, TextInput, type TextInputProps } from 'react-native';
import { editingEnded, editingStarted } from './editing';
import { useColors } from './use-colors';

export interface InputProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The platform's text field, with whose editing the kit's buttons reckon. Every field of the app is made of it. */
export function Input({ ref, onFocus, onBlur, className = '', ...props }: InputProps) {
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
      className={`web:outline-none ${className}`}
      onFocus={(event) => {
        if (field.current) editingStarted(field.current);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        onBlur?.(event);
        if (field.current) editingEnded(field.current);
      }}
    />
  );
}
