import { download } from '../browser/download';
import { readFile } from '../browser/files';
import type { Opener } from './types';
import { requireWebAddress } from './web-address';

const opensHere = (url: string) => url.startsWith('https://');

export const opener = {
  async openFile(uri, mimeType) {
    // First of all: Safari opens no window once anything was waited for. Where PDFs are only downloaded it would stay empty.
    const viewer = navigator.pdfViewerEnabled ? window.open('', '_blank') : null;
    try {
      const file = await readFile(uri);
      const content = new Blob([file], { type: mimeType });
      // A browser that blocks new windows still lets the user have the file.
      if (viewer) viewer.location.replace(URL.createObjectURL(content));
      else download(content, file.name);
    } catch (error) {
      viewer?.close();
      throw error;
    }
  },
  async openWeb(url) {
    requireWebAddress(url);
    if (!opensHere(url)) throw new Error(`The browser cannot open ${url}`);
    window.open(url, '_blank', 'noopener');
  },
  canOpenWeb: async (url) => opensHere(url),
} satisfies Opener;
