import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { uiText } from '@/lib/localization/ui-text';
import { validHex } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';
import { FinishSwatch } from './finish-swatch';

export function SystemFinishRow({ finish }: { finish: AluminumFinish }) {
  return (
    <View className="min-h-12 flex-row items-center gap-3">
      <FinishSwatch colour={finish.swatchHex} />
      <View className="flex-1">
        <AppText look="label">{finish.name}</AppText>
        <AppText look="caption" tone="muted">
          {uiText('Acabado del sistema · ')}
          {finish.id}
        </AppText>
      </View>
    </View>
  );
}

interface AddedFinishRowProps {
  finish: AluminumFinish;
  onChange: (changes: Partial<AluminumFinish>) => unknown;
  onRemove: () => unknown;
}

export function AddedFinishRow({ finish, onChange, onRemove }: AddedFinishRowProps) {
  const { t } = useLocalization();
  const name = useTypedText(finish.name, (typed) => onChange({ name: typed.trim() || 'Acabado' }));
  const colour = useTypedText(finish.swatchHex, (typed) => onChange({ swatchHex: typed, renderHex: typed }));
  return (
    <View className="flex-row items-center gap-3">
      <FinishSwatch colour={validHex(colour.value, finish.swatchHex)} />
      <View className="flex-1 gap-2">
        <TextField
          label=""
          aria-label={uiText('Nombre del acabado')}
          placeholder={uiText('Nombre del acabado')}
          returnKeyType="done"
          {...name}
        />
        <TextField
          label=""
          aria-label={`${t('document.color')} · ${finish.name}`}
          placeholder="#808080"
          autoCapitalize="characters"
          autoCorrect={false}
          returnKeyType="done"
          {...colour}
        />
      </View>
      <IconButton icon="delete-outline" tone="error" label={`Eliminar ${finish.name}`} onPress={onRemove} />
    </View>
  );
}

/** A text that counts once its field is left. */
function useTypedText(stored: string, commit: (typed: string) => void) {
  const [typed, setTyped] = useState<string | null>(null);
  // Android can hand over the last letter and the loss of the focus before the field is drawn again.
  const latest = useRef(stored);
  return {
    value: typed ?? stored,
    onFocus: () => {
      latest.current = stored;
    },
    onChangeText: (text: string) => {
      latest.current = text;
      setTyped(text);
    },
    onBlur: () => {
      setTyped(null);
      if (latest.current !== stored) commit(latest.current);
    },
  };
}
