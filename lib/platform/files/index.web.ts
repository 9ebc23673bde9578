/*
 * Maps the store onto the browser's file helpers. Copy and move have no helper of their own here:
 * they read the source, then write it to the target.
 */
import { toBase64 } from '../browser/base64';
import * as files from '../browser/files';
import type { FileStore } from './types';

export const fileStore = {
  documentsFolder: () => files.DOCUMENTS,
  cacheFolder: () => files.CACHE,
  makeFolder: files.makeFolder,
  exists: files.entryExists,
  copy: async (from, to) => files.writeFile(to, await files.readFile(from)),
  async move(from, to) {
    await files.writeFile(to, await files.readFile(from));
    // Deleted last, so that a failed read or write leaves the source in place.
    await files.deleteEntry(from);
  },
  readText: async (uri) => (await files.readFile(uri)).text(),
  writeText: files.writeFile,
  readBase64: async (uri) => toBase64(await files.readFile(uri)),
  delete: files.deleteEntry,
  contentUri: files.addressOnPage,
} satisfies FileStore;
