import { fileStore } from '@/lib/platform/files';
import { fileUri } from '@/lib/platform/files/addresses';

/** The text of a backup file in the documents folder; null when it is missing or can't be read. */
export async function readBackupFile(name: string): Promise<string | null> {
  const folder = fileStore.documentsFolder();
  if (folder === null) return null;
  return fileStore.readText(fileUri(folder, name)).catch(() => null);
}

/** Where the platform has no documents folder, the copies of the key-value store must do. */
export async function writeBackupFile(name: string, text: string): Promise<void> {
  const folder = fileStore.documentsFolder();
  if (folder !== null) await fileStore.writeText(fileUri(folder, name), text);
}
