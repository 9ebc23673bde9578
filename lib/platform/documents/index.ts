import { getDocumentAsync } from 'expo-document-picker';
import type { DocumentPicker } from './types';

export const documentPicker = {
  async pick(mimeType) {
    const { assets } = await getDocumentAsync({ type: mimeType, copyToCacheDirectory: true });
    const document = assets?.[0];
    return document ? { uri: document.uri, name: document.name } : null;
  },
} satisfies DocumentPicker;
