import { getDocumentAsync } from 'expo-document-picker';
import type { DocumentPicker } from './types';

/** Android 9 and older don't know the ending "json": the picker would show such a file in grey. */
const OTHER_NAMES: Readonly<Record<string, string[]>> = {
  'application/json': ['application/octet-stream', 'text/plain'],
};

export const documentPicker = {
  async pick(mimeType) {
    const type = [mimeType, ...(OTHER_NAMES[mimeType] ?? [])];
    const { assets } = await getDocumentAsync({ type, copyToCacheDirectory: true });
    const document = assets?.[0];
    return document ? { uri: document.uri, name: document.name } : null;
  },
} satisfies DocumentPicker;
