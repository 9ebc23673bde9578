/*
 * Writes the history to a JSON file for sharing, and reads such a file back in. Both directions go
 * through `run`, which marks the action as busy, waits for its task and hands a thrown error to
 * that action's own alert. An import stores the records first, then brings the app's state up to
 * date, and reports the counts last.
 */
import { useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOneAtATime } from '@/components/ui/use-one-at-a-time';
import { followHistory } from '@/lib/app-state/follow-history';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { clock } from '@/lib/platform/clock';
import { documentPicker } from '@/lib/platform/documents';
import { fileStore } from '@/lib/platform/files';
import { exportHistoryJson, importHistoryJson } from '@/lib/history/history-file';
import { shareJsonFile } from '@/lib/storage/share-json-file';

const JSON_TYPE = 'application/json';

/** The whole history as a file, on its way to another device and back. */
export function useHistoryBackup() {
  const { settings, refreshHistory } = useApp();
  // Names the running action, so a screen can tell which of the two is busy; null when neither is.
  const [backupAction, setBackupAction] = useState<'export' | 'import' | null>(null);
  const oneAtATime = useOneAtATime();

  // The `finally` clears the mark on every way out, including a task that returns early.
  const run = (action: 'export' | 'import', task: () => Promise<void>, showFailure: (error: unknown) => void) =>
    oneAtATime(async () => {
      setBackupAction(action);
      try {
        await task();
      } catch (error) {
        showFailure(error);
      } finally {
        setBackupAction(null);
      }
    });

  const exportHistory = () =>
    run('export', shareHistoryFile, (error) => {
      console.error('No se pudo exportar el historial:', error);
      alerts.show(uiText('Error al exportar'), uiText('No se pudo crear el respaldo del historial.'));
    });

  const importHistory = () =>
    run(
      'import',
      async () => {
        const file = await documentPicker.pick(JSON_TYPE);
        // No file was chosen: the import ends without a message, as nothing has changed.
        if (!file) return;
        const counts = await importHistoryJson(await fileStore.readText(file.uri));
        await followHistory(settings);
        // Must follow the import, or the screen would go on showing the history without the new
        // records.
        await refreshHistory();
        alerts.show(uiText('Importación completada'), importMessage(counts));
      },
      (error) => {
        console.error('No se pudo importar el historial:', error);
        alerts.show(uiText('Error al importar'), uiText('El archivo no es un respaldo válido del historial.'));
      },
    );

  return { backupAction, exportHistory, importHistory };
}

async function shareHistoryFile(): Promise<void> {
  const text = await exportHistoryJson();
  // The first ten characters of an ISO time are year, month and day, which makes the names sort by
  // day.
  const day = clock.now().toISOString().slice(0, 10);
  const name = `tolvarinesca_respaldo_${day}.json`;
  // A false result is no error: it gets its own message here, and the failure alert of `run` stays
  // out of it.
  if (!(await shareJsonFile(text, name, uiText('Exportar respaldo de cotizaciones')))) {
    alerts.show(uiText('No disponible'), uiText('Este dispositivo no permite compartir el archivo de respaldo.'));
  }
}

/**
 * With 3 imported and 2 duplicates the message has two lines, one for each count; with 0
 * duplicates the second line is left out.
 */
function importMessage({ imported, duplicates }: { imported: number; duplicates: number }): string {
  const message = `${uiText('Se importaron ')}${imported}${uiText(' cotización(es).')}`;
  return duplicates > 0 ? `${message}\n${duplicates}${uiText(' ya existían y se omitieron.')}` : message;
}
