import { download } from '../browser/download';
import { readFile } from '../browser/files';
import type { Opener } from './types';
import { requireWebAddress } from './web-address';

const opensHere = (url: string) => url.startsWith('https://');

export const opener = {
  async openFile(uri, mimeType) {
    const file = await readFile(uri);
    const content = new Blob([file], { type: mimeType });
    const address = URL.createObjectURL(content);
    // A browser that blocks new windows still lets the user have the file.
    if (!window.open(address, '_blank')) download(content, file.name);
  },
  async openWeb(url) {
    requireWebAddress(url);
    if (!opensHere(url)) throw new Error(`The browser cannot open ${url}`);
    window.open(url, '_blank', 'noopener');
  },
  canOpenWeb: async (url) => opensHere(url),
} satisfies Opener;
