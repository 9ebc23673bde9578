import { clock } from '@/lib/platform/clock';
import { fileStore } from '@/lib/platform/files';
import { safeId } from '@/lib/records/safe-id';
import { signatureDrawing } from './signature';

// Nothing here is ever deleted or rewritten: it is the workshop's proof of what was installed and accepted.

/** Keeps a copy of a photo that was taken or chosen, as the system empties the folder where it lies; gives its address. */
export async function persistInstallationPhoto(photoUri: string, installationId: string): Promise<string> {
  const folder = await installationDirectory(installationId);
  if (folder === null || !photoUri.startsWith('file:')) return photoUri;
  const copy = `${folder}photo-${clock.now().getTime()}.${extensionOf(photoUri)}`;
  await fileStore.copy(photoUri, copy);
  return copy;
}

const extensionOf = (uri: string): string => /\.([a-z0-9]{2,5})(?:\?|$)/i.exec(uri)?.[1] ?? 'jpg';

/** Stores a drawn signature and gives its address. */
export async function persistInstallationSignature(
  strokes: readonly string[],
  installationId: string,
): Promise<string> {
  if (strokes.length === 0) throw new Error('Dibuja la firma antes de guardarla.');
  const drawing = signatureDrawing(strokes);
  const folder = await installationDirectory(installationId);
  if (folder === null) return `data:image/svg+xml;utf8,${encodeURIComponent(drawing)}`;
  const file = `${folder}signature-${clock.now().getTime()}.svg`;
  await fileStore.writeText(file, drawing);
  return file;
}

/** The folder of one installation; null where the platform has none for documents. */
export async function installationDirectory(installationId: string): Promise<string | null> {
  const documents = fileStore.documentsFolder();
  if (documents === null) return null;
  const folder = `${documents}installation-media/${safeId(installationId)}/`;
  await fileStore.makeFolder(folder);
  return folder;
}
