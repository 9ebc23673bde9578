import { clock } from '@/lib/platform/clock';
import { fileStore } from '@/lib/platform/files';
import { randomTag } from '@/lib/records/random-tag';
import { safeId } from '@/lib/records/safe-id';

/** Keeps a copy of a photo that was taken or chosen, as the system empties the folder where it lies; gives its address. */
export async function persistProjectPhoto(uri: string, projectId: string): Promise<string> {
  const documents = fileStore.documentsFolder();
  if (documents === null || !uri.startsWith('file:')) return uri;
  const folder = `${documents}project-media/${safeId(projectId)}/`;
  await fileStore.makeFolder(folder);
  const copy = `${folder}${clock.now().getTime()}-${randomTag()}.${extensionFromUri(uri)}`;
  await fileStore.copy(uri, copy);
  return copy;
}

export function extensionFromUri(uri: string): string {
  const [path = ''] = uri.split('?', 1);
  return /\.([a-z0-9]{2,5})$/i.exec(path)?.[1]?.toLowerCase() ?? 'jpg';
}
