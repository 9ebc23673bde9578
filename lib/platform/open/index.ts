import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { canOpenURL, openURL } from 'expo-linking';
import type { Opener } from './types';
import { isWebAddress, requireWebAddress } from './web-address';

const GRANT_READ_PERMISSION = 1;

export const opener = {
  async openFile(uri, mimeType) {
    // Another app cannot read a private file, only the content address that stands for it.
    const data = uri.startsWith('file:') ? await getContentUriAsync(uri) : uri;
    await startActivityAsync('android.intent.action.VIEW', { data, type: mimeType, flags: GRANT_READ_PERMISSION });
  },
  async openWeb(url) {
    requireWebAddress(url);
    await openURL(url);
  },
  canOpenWeb: async (url) => isWebAddress(url) && canOpenURL(url),
} satisfies Opener;
