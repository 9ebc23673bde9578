// The asynchronous functions: the newer File class writes on the script thread, and a history backup has megabytes.
import * as FileSystem from 'expo-file-system/legacy';
import type { FileStore } from './types';

export const fileStore = {
  documentsFolder: () => FileSystem.documentDirectory,
  cacheFolder: () => FileSystem.cacheDirectory,
  makeFolder: (uri) => FileSystem.makeDirectoryAsync(uri, { intermediates: true }),
  exists: async (uri) => (await FileSystem.getInfoAsync(uri)).exists,
  copy: (from, to) => FileSystem.copyAsync({ from, to }),
  move: (from, to) => FileSystem.moveAsync({ from, to }),
  readText: (uri) => FileSystem.readAsStringAsync(uri),
  writeText: (uri, text) => FileSystem.writeAsStringAsync(uri, text),
  readBase64: (uri) => FileSystem.readAsStringAsync(uri, { encoding: 'base64' }),
  delete: (uri) => FileSystem.deleteAsync(uri, { idempotent: true }),
  contentUri: (uri) => FileSystem.getContentUriAsync(uri),
} satisfies FileStore;
