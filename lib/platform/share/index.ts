/*
 * Opens the system's share sheet, for files through expo-sharing and for texts through React
 * Native.
 */
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import type { Sharing } from './types';

export const sharing = {
  isAvailable: isAvailableAsync,
  shareFile: (uri, { mimeType, title }) => shareAsync(uri, { mimeType, dialogTitle: title }),
  async shareText(text, { title } = {}) {
    // The result, which can tell of a dismissed sheet, is dropped.
    await Share.share({ message: text, title }, { dialogTitle: title });
  },
} satisfies Sharing;
