/*
 * Renders the two kinds of finish in the list: one of the system as plain text with its id, an
 * added one with fields for name and colour and a delete button. The editable row keeps what is
 * being typed apart from the finish and reports a change only when the text really differs.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { useTextOnceLeft } from '@/components/ui/use-text-once-left';
import { uiText } from '@/lib/localization/ui-text';
import { validHex } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';
import { FinishSwatch } from './finish-swatch';

/**
 * Shows the id as well as the name and takes no handlers, which keeps it read-only.
 */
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
  /**
   * Gets only the fields that changed; the receiver has to merge them into the finish.
   */
  onChange: (changes: Partial<AluminumFinish>) => unknown;
  onRemove: () => unknown;
}

/**
 * The swatch follows the colour field while it is being typed in, with the stored colour handed to
 * `validHex` as the alternative. Removal is only requested from here; the parent decides what
 * follows.
 */
export function AddedFinishRow({ finish, onChange, onRemove }: AddedFinishRowProps) {
  const { t } = useLocalization();
  // The comparison comes first, so leaving the field untouched stores nothing. " Bronce " is
  // stored as "Bronce", and a name of only spaces becomes "Acabado", so a finish can't end up
  // nameless.
  const name = useTextOnceLeft(finish.name, (typed) => {
    if (typed !== finish.name) onChange({ name: typed.trim() || 'Acabado' });
  });
  // One field sets both colours, which keeps the swatch and `renderHex` the same after an edit.
  const colour = useTextOnceLeft(finish.swatchHex, (typed) => {
    if (typed !== finish.swatchHex) onChange({ swatchHex: typed, renderHex: typed });
  });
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
