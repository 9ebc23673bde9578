/*
 * Stores the drafted settings, tells the user the outcome and clears from the draft what was
 * stored.
 */
import { useApp } from '@/components/providers/app-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { adjustsMargins, settingsToSave } from '@/lib/settings/settings-draft';
import { useSettingsDraft } from './settings-draft';

/** What "Guardar Configuración" does. Answers whether the settings are stored. */
export function useSaveSettings(): () => Promise<boolean> {
  const { settings, updateSettings } = useApp();
  const draft = useSettingsDraft();
  return async () => {
    // One snapshot serves the whole save, as typing can go on while it is being stored.
    const saved = draft.current();
    if (adjustsMargins(settings, saved)) {
      alerts.show(
        uiText('Aviso'),
        uiText('Los porcentajes de utilidad deben estar entre 35% y 80%. Se ajustaron automáticamente.'),
      );
    }
    // Applied to the latest settings, not to those of this drawing.
    const stored = await updateSettings((latest) => settingsToSave(latest, saved), { tellEachFailure: true });
    // The draft stays whole after a failure, so nothing has to be typed again.
    if (!stored) return false;
    draft.forgetSaved(saved);
    alerts.show(uiText('Guardado'), uiText('Configuración actualizada correctamente.'));
    return true;
  };
}
