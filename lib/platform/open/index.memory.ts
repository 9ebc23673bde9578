import type { Opener } from './types';
import { isWebAddress, requireWebAddress } from './web-address';

/** What a test sees and steers: the addresses that were opened, and the error of a device without a viewer. */
export const memoryOpener: { opened: string[]; error: Error | null } = { opened: [], error: null };

async function open(uri: string) {
  if (memoryOpener.error) throw memoryOpener.error;
  memoryOpener.opened.push(uri);
}

export const opener = {
  openFile: open,
  async openWeb(url) {
    requireWebAddress(url);
    await open(url);
  },
  canOpenWeb: async (url) => isWebAddress(url) && !memoryOpener.error,
} satisfies Opener;
