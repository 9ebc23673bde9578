/*
 * Draws the button that stores the drafted settings; the answer of the save goes unused here,
 * because the hook itself reports success.
 */
import { Button } from '@/components/ui/button';
import { uiText } from '@/lib/localization/ui-text';
import { useSaveSettings } from './use-save-settings';

export function SaveButton() {
  const save = useSaveSettings();
  return <Button icon="save" label={uiText('Guardar Configuración')} onPress={save} />;
}
