import { useRef } from 'react';
import { Pressable, View, type TextInput } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { Icon } from './icon';
import { Input } from './input';
import { INPUT_TEXT, InputFrame } from './input-frame';
import { useColors } from './use-colors';

interface SearchBoxProps {
  value: string;
  onChange: (text: string) => void;
  /** What can be searched for; stands in the empty field. */
  hint: string;
  /** Spoken name of the field, when the hint isn't one. */
  label?: string;
  /** The keyboard's search key. */
  onSubmit?: () => void;
}

export function SearchBox({ value, onChange, hint, label = hint, onSubmit }: SearchBoxProps) {
  useTextsFollowLanguage();
  const { muted } = useColors();
  const field = useRef<TextInput>(null);
  // A press of the kit's other buttons closes the keyboard first, but who empties a search types the next one.
  const clear = () => {
    onChange('');
    field.current?.focus();
  };
  return (
    <InputFrame>
      <View className="pl-3">
        <Icon name="search" size={22} color={muted} />
      </View>
      <Input
        ref={field}
        aria-label={label}
        placeholder={hint}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        className={INPUT_TEXT}
      />
      {value === '' ? null : (
        <Pressable
          role="button"
          aria-label={uiText('Limpiar búsqueda')}
          onPress={clear}
          className="h-12 w-12 items-center justify-center active:opacity-70"
        >
          <Icon name="cancel" size={22} color={muted} />
        </Pressable>
      )}
    </InputFrame>
  );
}
