/*
 * Offers the export and import of the configuration as two buttons on a card. Both handlers come
 * from `useConfigurationFile`, which also does the asking and reports failures, so the card holds
 * no state.
 */
import { View } from 'react-native';
import { Button } from '@/components/ui/button';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import { useConfigurationFile } from './use-configuration-file';

/**
 * `askToLeave` is just passed through: the hook calls it after a successful import, and goes back
 * by itself when the answer is false.
 */
export function ConfigurationBackup({ askToLeave }: { askToLeave: () => boolean }) {
  const { handleExportConfig, handleImportConfig } = useConfigurationFile(askToLeave);
  return (
    <SectionCard
      icon="backup"
      title={uiText('Respaldo de Configuración')}
      // The picture of the logo isn't in the file.
      description={uiText(
        'Exporta tus precios, datos del negocio y condiciones para transferirlos a otro dispositivo o como respaldo.',
      )}
    >
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="file-upload"
          label={uiText('Exportar')}
          onPress={handleExportConfig}
          className="flex-1"
        />
        <Button
          kind="secondary"
          icon="file-download"
          label={uiText('Importar')}
          onPress={handleImportConfig}
          className="flex-1"
        />
      </View>
    </SectionCard>
  );
}
