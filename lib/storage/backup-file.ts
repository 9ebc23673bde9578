import { fileStore } from '@/lib/platform/files';
import { fileUri } from '@/lib/platform/files/addresses';

/** The text of a backup file in the documents folder, or null when there is none. Rejects when it can't be read. */
export async function readBackupFile(name: string): Promise<string | null> {
  const folder = fileStore.documentsFolder();
  if (folder === null) return null;
  const uri = fileUri(folder, name);
  return (await fileStore.exists(uri)) ? fileStore.readText(uri) : null;
}

/** Where the platform has no documents folder, the copies of the key-value store must do. */
export async function writeBackupFile(name: string, text: string): Promise<void> {
  const folder = fileStore.documentsFolder();
  if (folder !== null) await fileStore.writeText(fileUri(folder, name), text);
}
