/*
 * Edits the three minimum sizes as text and saves them as numbers. Each keystroke goes into local
 * state, every render parses all three again, and the button is open only while none of them is 0.
 * A failed save leaves the typed texts in place and shows its message above the button.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { TextField } from '@/components/ui/field';
import { Notice } from '@/components/ui/notice';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { parsePositive } from '@/lib/inventory/positive-number';
import type { InventorySettings } from '@/lib/inventory/types';
import { errorText } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';

interface RemnantSettingsEditorProps {
  settings: InventorySettings;
  /**
   * Has to reject when saving fails: that is the only way a message gets here.
   */
  onSave: (settings: InventorySettings) => Promise<unknown>;
}

/** From which sizes on leftovers go back into stock. */
export function RemnantSettingsEditor({ settings, onSave }: RemnantSettingsEditorProps) {
  useTextsFollowLanguage();
  // The settings are read once, when the editor mounts. Later ones don't overwrite the fields, so
  // nothing typed is lost, but they don't show up either until it mounts again. Text is kept
  // instead of a number so that a half-typed decimal can stand.
  const [aluminum, setAluminum] = useState(String(settings.minimumAluminumRemnantCm));
  const [width, setWidth] = useState(String(settings.minimumGlassRemnantWidthCm));
  const [height, setHeight] = useState(String(settings.minimumGlassRemnantHeightCm));
  const [failure, setFailure] = useState<string>();
  // Made anew on each render, so the button and the save see the same numbers. With 30, 0 and 40
  // the button is disabled, as it looks for a 0 among all the values; a further minimum would be
  // covered without more code.
  const typed: InventorySettings = {
    minimumAluminumRemnantCm: parsePositive(aluminum),
    minimumGlassRemnantWidthCm: parsePositive(width),
    minimumGlassRemnantHeightCm: parsePositive(height),
  };

  const save = async () => {
    // Cleared before the attempt, so that an old message doesn't stand beside a save that is under
    // way or has worked.
    setFailure(undefined);
    try {
      // The await keeps a rejected promise inside this try; returned or left alone, it would pass
      // the catch by.
      await onSave(typed);
    } catch (error) {
      setFailure(errorText(error));
    }
  };
  return (
    <>
      <AppText look="caption" tone="muted">
        {uiText(
          'Un retazo de aluminio reutilizado sólo considera 0.3 cm por corte nuevo. Los valores inferiores se registran como desperdicio.',
        )}
      </AppText>
      <TextField
        label={uiText('Mínimo de aluminio (cm)')}
        keyboardType="decimal-pad"
        value={aluminum}
        onChangeText={setAluminum}
      />
      <View className="flex-row items-end gap-3">
        <TextField
          className="flex-1"
          label={uiText('Vidrio mínimo ancho (cm)')}
          keyboardType="decimal-pad"
          value={width}
          onChangeText={setWidth}
        />
        <TextField
          className="flex-1"
          label={uiText('Vidrio mínimo alto (cm)')}
          keyboardType="decimal-pad"
          value={height}
          onChangeText={setHeight}
        />
      </View>
      {failure ? <Notice tone="error" text={failure} /> : null}
      <Button
        icon="save"
        fill={WORK_BUTTON_FILL}
        label={uiText('Guardar mínimos')}
        disabled={Object.values(typed).includes(0)}
        onPress={save}
      />
    </>
  );
}
