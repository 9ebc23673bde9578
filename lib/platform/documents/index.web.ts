/*
 * Turns the first chosen file into a cache file and gives its address with the name it had; an
 * empty choice gives null.
 */
import { chooseFiles } from '../browser/choose-files';
import { newCacheFile } from '../browser/files';
import type { DocumentPicker } from './types';

export const documentPicker = {
  async pick(mimeType) {
    const [file] = await chooseFiles({ accept: mimeType });
    return file ? { uri: await newCacheFile('', file), name: file.name } : null;
  },
} satisfies DocumentPicker;
