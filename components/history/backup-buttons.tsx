/*
 * Puts the ways to take the history out of the app or into it side by side. Export and import both
 * run through useHistoryBackup, which reports the one in progress; the printable list is built
 * apart from them, from the history of the app provider.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { useApp } from '@/components/providers/app-provider';
import { Button } from '@/components/ui/button';
import { buildQuotationsBackupDocument } from '@/lib/documents/backups/quotations-backup';
import { uiText } from '@/lib/localization/ui-text';
import { useHistoryBackup } from './use-history-backup';

/** The history as a file for another device, and as a printed list. */
export const BackupButtons = memo(function BackupButtons() {
  const { history } = useApp();
  const { backupAction, exportHistory, importHistory } = useHistoryBackup();
  // A running action disables the other button and not its own: with backupAction 'export',
  // Importar is disabled and Exportar isn't. With null neither is. The printable list doesn't
  // depend on this flag.
  const busy = backupAction !== null;
  return (
    <>
      <View className="flex-row gap-3">
        <Button
          icon="file-upload"
          label={uiText('Exportar')}
          disabled={busy && backupAction !== 'export'}
          onPress={exportHistory}
          className="flex-1"
        />
        <Button
          kind="secondary"
          icon="file-download"
          label={uiText('Importar')}
          disabled={busy && backupAction !== 'import'}
          onPress={importHistory}
          className="flex-1"
        />
      </View>
      <OperationalBackupButton
        document={() => buildQuotationsBackupDocument(history)}
        fileLabel="Historial_de_Cotizaciones"
        subtitle={uiText('Listado imprimible de cotizaciones guardadas')}
      />
    </>
  );
});
