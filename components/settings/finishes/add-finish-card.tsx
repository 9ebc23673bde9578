/*
 * Collects a name and a colour for a new finish and hands them to `onAdd`. Both texts live here
 * until the button is pressed, and then the form is empty again at once, whatever becomes of the
 * save.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { TextField } from '@/components/ui/field';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { UNKNOWN_COLOUR, validHex } from '@/lib/settings/finishes';
import { FinishSwatch } from './finish-swatch';

/**
 * `onAdd` gets both texts as they were typed: the name isn't trimmed and the colour isn't checked
 * on the way. `validHex` is applied only to the swatch beside the field.
 */
export function AddFinishCard({ onAdd }: { onAdd: (name: string, colour: string) => Promise<unknown> }) {
  const { t } = useLocalization();
  const [name, setName] = useState('');
  const [colour, setColour] = useState(UNKNOWN_COLOUR);

  const add = () => {
    // A name of nothing but spaces counts as missing. The form then keeps its contents, so a
    // colour already typed isn't lost.
    if (!name.trim()) {
      alerts.show(uiText('Nombre requerido'), uiText('Escribe el nombre del acabado global.'));
      return;
    }
    // Before the save and not after it: the next name may be typed meanwhile.
    setName('');
    setColour(UNKNOWN_COLOUR);
    // Still passes the typed values: the setters above take effect with the next render, while
    // `name` and `colour` are constants of this one.
    return onAdd(name, colour);
  };

  return (
    <View className="gap-3 rounded-2xl border border-dashed border-muted p-3">
      <AppText look="label">{uiText('Crear nuevo acabado global')}</AppText>
      <TextField
        label=""
        aria-label={uiText('Crear nuevo acabado global')}
        placeholder={uiText('Ej. Anodizado bronce')}
        returnKeyType="done"
        value={name}
        onChangeText={setName}
      />
      <View className="flex-row items-center gap-3">
        <FinishSwatch colour={validHex(colour, UNKNOWN_COLOUR)} />
        <TextField
          label=""
          aria-label={t('document.color')}
          className="flex-1"
          placeholder={UNKNOWN_COLOUR}
          autoCapitalize="characters"
          autoCorrect={false}
          returnKeyType="done"
          value={colour}
          onChangeText={setColour}
        />
        <Button icon="add" label={uiText('Agregar')} onPress={add} />
      </View>
    </View>
  );
}
