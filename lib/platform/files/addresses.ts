import { encodeName } from './encode-name';
import { fileStore } from './index';
import { pathOf } from './path-of';

/**
 * Address of a file or folder inside a folder. The name is encoded whole: unencoded, "Torre #5" and "Torre #7" would
 * both end at the "#" and be one file.
 */
export function fileUri(folder: string, name: string): string {
  if (name === '' || name === '.' || name === '..' || /[/\0]/.test(name)) {
    throw new Error(`Not a file name: ${JSON.stringify(name)}`);
  }
  return `${folder.replace(/\/*$/, '/')}${encodeName(name)}`;
}

/**
 * Whether an address lies in the app's own folders. Records from outside may name any file of the device; only what
 * passes here may be read, shown or deleted.
 */
export function isOwnFile(uri: string): boolean {
  const path = pathOf(uri);
  if (path === null) return false;
  return [fileStore.documentsFolder(), fileStore.cacheFolder()].some((folder) => {
    const root = folder === null ? null : pathOf(folder);
    return root !== null && path.startsWith(`${root}/`);
  });
}
