import { download } from '../browser/download';
import { readFile } from '../browser/files';
import type { Sharing } from './types';

/** Whether the browser's share sheet took the data. A sheet that the user closed has taken it, too. */
async function offer(data: ShareData): Promise<boolean> {
  if (!navigator.canShare?.(data)) return false;
  try {
    await navigator.share(data);
    return true;
  } catch (error) {
    return error instanceof DOMException && error.name === 'AbortError';
  }
}

/** The share menu of a Mac has no place to keep a file, as phones and tablets do. A backup is there to be kept. */
const isToKeep = (mimeType: string) => mimeType === 'application/json' && navigator.maxTouchPoints === 0;

export const sharing = {
  isAvailable: async () => true,
  async shareFile(uri, { mimeType, title }) {
    const stored = await readFile(uri);
    const file = new File([stored], stored.name, { type: mimeType });
    if (isToKeep(mimeType) || !(await offer({ files: [file], title }))) download(file, file.name);
  },
  async shareText(text, { title } = {}) {
    if (!(await offer({ text, title }))) download(new Blob([text], { type: 'text/plain' }), `${title ?? 'texto'}.txt`);
  },
} satisfies Sharing;
