/** Addresses begin with "file:" on every platform, in the browser too. */
export interface FileStore {
  /** Address of the app's documents folder, ending in "/"; null when the platform gives none. */
  documentsFolder(): string | null;
  /** Address of the cache folder, which the system may empty; ending in "/", or null. */
  cacheFolder(): string | null;
  /** Makes the folder and every missing parent; an existing folder is fine. */
  makeFolder(uri: string): Promise<void>;
  exists(uri: string): Promise<boolean>;
  /** Replaces a file that already stands at the target. */
  copy(from: string, to: string): Promise<void>;
  /** In one step, also onto a file that already stands there: a full phone keeps the old one whole. */
  move(from: string, to: string): Promise<void>;
  readText(uri: string): Promise<string>;
  writeText(uri: string, text: string): Promise<void>;
  readBase64(uri: string): Promise<string>;
  /** A file that does not exist is fine. */
  delete(uri: string): Promise<void>;
  /** An address under which another app, or a picture on the page, can read a private file. */
  contentUri(uri: string): Promise<string>;
}
