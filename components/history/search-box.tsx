/*
 * Draws a framed search field with a magnifier before the text. It keeps no text of its own: each
 * change goes to onChange and stays visible only when the caller passes it back as `value`.
 */
import { View } from 'react-native';
import { Icon } from '@/components/ui/icon';
import { Input } from '@/components/ui/input';
import { INPUT_TEXT, InputFrame } from '@/components/ui/input-frame';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';

export function SearchBox({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const { muted } = useColors();
  // Also the spoken label, since the placeholder disappears once something is typed.
  const hint = uiText('Buscar cliente, teléfono o folio');
  return (
    <InputFrame>
      <View className="pl-3">
        <Icon name="search" size={22} color={muted} />
      </View>
      <Input
        aria-label={hint}
        placeholder={hint}
        value={value}
        onChangeText={onChange}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        className={INPUT_TEXT}
      />
    </InputFrame>
  );
}
