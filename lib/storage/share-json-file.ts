import { fileStore } from '@/lib/platform/files';
import { fileUri } from '@/lib/platform/files/addresses';
import { sharing } from '@/lib/platform/share';

/** Hands a JSON text over as a file of that name. False: the device shares no files, which each screen says its way. */
export async function shareJsonFile(text: string, fileName: string, title: string): Promise<boolean> {
  const uri = fileUri(fileStore.cacheFolder() ?? '', fileName);
  await fileStore.writeText(uri, text);
  if (!(await sharing.isAvailable())) return false;
  await sharing.shareFile(uri, { mimeType: 'application/json', title });
  return true;
}
