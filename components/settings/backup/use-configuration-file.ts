/*
 * Moves the configuration out to a shared JSON file and in from a picked one. An export first
 * saves the draft, because the file is made from what is stored. An import reads the file, asks
 * for consent, replaces the stored settings, drops the drafts and then leaves the screen. Each
 * flow catches its own errors and shows them as an alert.
 */
import { useApp } from '@/components/providers/app-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useGoBack } from '@/components/ui/use-go-back';
import { messageOf } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { documentPicker } from '@/lib/platform/documents';
import { fileStore } from '@/lib/platform/files';
import { exportConfigJson } from '@/lib/settings/config-file';
import { forgetUnfinishedPrices } from '@/lib/settings/unfinished-settings';
import { shareJsonFile } from '@/lib/storage/share-json-file';
import { useSettingsDraft } from '../settings-draft';
import { useSaveSettings } from '../use-save-settings';

/**
 * The workshop's configuration as a file, on its way to another device and back. An import closes the settings, after
 * `askToLeave`.
 */
export function useConfigurationFile(askToLeave: () => boolean) {
  const { importSettings } = useApp();
  const askFirst = useAskFirst();
  const save = useSaveSettings();
  const goBack = useGoBack();
  const draft = useSettingsDraft();

  const handleExportConfig = async () => {
    try {
      // What was typed belongs in the file.
      if (!(await save())) return;
      // The first ten characters of the ISO form are the date in UTC, such as 2024-02-01. In the
      // evening west of Greenwich that is already the next day.
      const day = clock.now().toISOString().slice(0, 10);
      const name = `tolvarinesca_config_${day}.json`;
      // A false result means that sharing isn't possible here and has its own message; thrown
      // errors go to the catch below.
      if (!(await shareJsonFile(await exportConfigJson(), name, uiText('Exportar configuración')))) {
        alerts.show(uiText('Error'), uiText('No se puede compartir en este dispositivo.'));
      }
    } catch (error) {
      alerts.show(uiText('Error'), `${uiText('No se pudo exportar: ')}${messageOf(error, '')}`);
    }
  };

  // Needs its own try: it starts from the dialog's button, when `handleImportConfig` has already
  // returned and can't catch its errors.
  const importText = async (text: string) => {
    try {
      // Comes before the drafts are dropped, so a file that is refused with an error leaves what
      // was typed untouched.
      const fieldsImported = await importSettings(text);
      // What was typed is replaced too. The costs of the workshop's own lines aren't in the file.
      draft.forgetSaved(draft.current());
      await forgetUnfinishedPrices();
      alerts.show(
        uiText('Éxito'),
        `${uiText('Se importaron ')}${fieldsImported}${uiText(' campos de configuración.')}\n${uiText('Reinicia la pantalla para ver los cambios.')}`,
      );
      // True means that `askToLeave` has taken over the leaving; going back as well would
      // interfere with it.
      if (!askToLeave()) goBack();
    } catch (error) {
      alerts.show(uiText('Error'), uiText(messageOf(error, 'No se pudo importar.')));
    }
  };

  const handleImportConfig = async () => {
    try {
      const file = await documentPicker.pick('application/json');
      // Closing the picker without a file ends the import without a message.
      if (!file) return;
      const text = await fileStore.readText(file.uri);
      askFirst({
        title: uiText('Importar configuración'),
        message: uiText('Esto reemplazará todos tus precios, datos del negocio y condiciones actuales. ¿Continuar?'),
        button: uiText('Importar'),
        onAgree: () => void importText(text),
      });
    } catch (error) {
      alerts.show(uiText('Error'), `${uiText('No se pudo importar: ')}${messageOf(error, '')}`);
    }
  };

  return { handleExportConfig, handleImportConfig };
}
